namespace Vantrel.Mission;

/// <summary>
/// A soldier's stock of what a hit shows: a burst of particles and a pool of bullet holes for each kind of surface.
/// </summary>
public sealed class HitFXManager : Component
{
    private const string k_Holder = "GamePrefab";

    /// <summary>Keeps the bursts on its own object.</summary>
    public bool usedByNPC;

    public SoundClip[] ricochetSounds = [];
    public SceneObject? concreteHitFX, woodHitFX, dirtHitFX, metalHitFX, bloodHitFX;
    public SceneObject? concreteDecal, woodDecal, dirtDecal, metalDecal;
    public int decalsPoolSizeForEachType;

    public ParticleEmitter? objConcreteHitFX, objWoodHitFX, objDirtHitFX, objMetalHitFX, objBloodHitFX;
    public SceneObject[] concreteDecal_pool = [], woodDecal_pool = [], dirtDecal_pool = [], metalDecal_pool = [];

    [Transient] private readonly List<SceneObject> m_Stock = [];

    public ParticleEmitter? BurstFor(string? tag) => tag switch
    {
        "Wood" => objWoodHitFX,
        "Dirt" => objDirtHitFX,
        "Metal" => objMetalHitFX,
        "Flesh" or "Player" => objBloodHitFX,
        _ => objConcreteHitFX,
    };

    protected override void OnFirstFrame()
    {
        var holder = Scenes.FindByName(k_Holder) ?? Scenes.Add(new SceneObject(k_Holder), Object.Scene);
        concreteDecal_pool = Pool("concrete", concreteDecal);
        woodDecal_pool = Pool("wood", woodDecal);
        dirtDecal_pool = Pool("dirt", dirtDecal);
        metalDecal_pool = Pool("metal", metalDecal);

        objConcreteHitFX = Burst(concreteHitFX);
        objWoodHitFX = Burst(woodHitFX);
        objDirtHitFX = Burst(dirtHitFX);
        objMetalHitFX = Burst(metalHitFX);
        objBloodHitFX = Burst(bloodHitFX);

        SceneObject[] Pool(string surface, SceneObject? decal)
        {
            SceneObject[] pool = decal is null
                ? []
                : [.. Enumerable.Range(0, decalsPoolSizeForEachType).Select(_ => decal.Copy().Hidden())];
            m_Stock.AddRange([holder.AddChild(new SceneObject($"decalsPool_{surface}", children: pool)), .. pool]);
            return pool;
        }

        ParticleEmitter? Burst(SceneObject? template)
        {
            if (template == null)
                return null;

            m_Stock.Add(template.Spawn(usedByNPC ? Transform : holder.Transform));
            return m_Stock[^1].Require<ParticleEmitter>();
        }
    }

    // The holder may outlive the scene, and would gather the stock of every soldier there ever was.
    protected override void OnDestroyed() => m_Stock.ForEach(thing => thing.OrNone()?.Destroy());
}
