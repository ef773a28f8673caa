namespace Vantrel.Engine;

/// <summary>
/// Moves the objects below it as its graph says, after the frame hooks and before all late hooks. Every bone that a clip
/// moves is set anew in each frame, so a late hook may turn it further. Parameters and states are named by
/// <see cref="NameHash"/>.
/// </summary>
[RunOrder(int.MinValue)]
public sealed class Animator(AnimatorGraph graph) : Component
{
    public float Speed = 1f;

    /// <summary>
    /// Whether the gaits of the first layer carry the object along, or tell <see cref="RootMoved"/> how far they would.
    /// </summary>
    public bool AppliesRootMotion;

    private readonly AnimatorGraph m_Graph = graph;
    private readonly AnimatorValues m_Values = new(graph);
    private readonly List<Action<Animator>> m_DueEvents = [];

    [Transient]
    private Rig? m_Rig;

    [Transient]
    private LayerPlayback[]? m_Layers;

    /// <summary>
    /// This frame's root motion in the world. With a listener the object is not moved: that is up to the listener.
    /// </summary>
    public event Action<Vector3>? RootMoved;

    public IReadOnlyList<AnimatorParameter> Parameters => m_Graph.Parameters;

    public int LayerCount => m_Graph.Layers.Length;

    // Made at the first use, which may come from another component's creation before this one's.
    private Rig Rig => m_Rig ??= new(Transform);

    private LayerPlayback[] Layers => m_Layers ??= [.. m_Graph.Layers.Select(layer => new LayerPlayback(layer, m_Values, Rig))];

    public float GetFloat(int parameter) => m_Values[parameter];

    public int GetInt(int parameter) => (int)m_Values[parameter];

    public bool GetBool(int parameter) => m_Values[parameter] != 0f;

    public void SetFloat(int parameter, float value) => m_Values[parameter] = value;

    /// <summary>Eases towards the value: it covers about two thirds of the way in <paramref name="dampSeconds"/>.</summary>
    public void SetFloat(int parameter, float value, float dampSeconds, float dt) =>
        m_Values[parameter] = float.Lerp(m_Values[parameter], value, dampSeconds > 0f ? 1f - MathF.Exp(-dt / dampSeconds) : 1f);

    public void SetInt(int parameter, int value) => m_Values[parameter] = value;

    public void SetBool(int parameter, bool value) => m_Values[parameter] = value ? 1f : 0f;

    public void SetTrigger(int parameter) => SetBool(parameter, true);

    public void ResetTrigger(int parameter) => SetBool(parameter, false);

    public float GetLayerWeight(int layer) => Layers[layer].Weight;

    public void SetLayerWeight(int layer, float weight) => Layers[layer].Weight = Maths.Clamp01(weight);

    /// <summary>What a layer plays; during a cross-fade, the state that it is leaving.</summary>
    public PlayingState Current(int layer = 0) => new(Layers[layer].Leaving ?? Layers[layer].Newest);

    /// <summary>The cross-fade that runs on a layer, if any.</summary>
    public RunningFade? Fade(int layer = 0) =>
        Layers[layer] is { Leaving: not null } playing
            ? new(new(playing.Newest), playing.FadeSeconds, playing.FadeProgress)
            : null;

    /// <inheritdoc cref="CrossFade(int, float, int?, float)"/>
    public void Play(string state, int? layer = null, float played = 0f) => CrossFade(NameHash.Of(state), 0f, layer, played);

    /// <inheritdoc cref="CrossFade(int, float, int?, float)"/>
    public void Play(int state, int? layer = null, float played = 0f) => CrossFade(state, 0f, layer, played);

    /// <inheritdoc cref="CrossFade(int, float, int?, float)"/>
    public void CrossFade(string state, float seconds, int? layer = null, float played = 0f) =>
        CrossFade(NameHash.Of(state), seconds, layer, played);

    /// <summary>
    /// Starts a state anew at a share of its length, on the given layer or the first that has it. An unknown state is ignored.
    /// </summary>
    public void CrossFade(int state, float seconds, int? layer = null, float played = 0f)
    {
        for (var i = 0; i < Layers.Length; i++)
        {
            if (i == (layer ?? i) && Layers[i].TryStart(state, seconds, played))
                return;
        }
    }

    protected override void OnCreated() => Pose();

    protected override void OnLate(float dt)
    {
        dt *= Speed;
        foreach (var layer in Layers)
            layer.Advance(dt, m_DueEvents);
        Pose();
        if (AppliesRootMotion)
            MoveRoot(Transform.DirectionToWorld(Layers[0].RootVelocity()) * dt);

        // Last, because a call may start states or switch the object off.
        foreach (var call in m_DueEvents)
            Guarded.Call(call, this, this);
        m_DueEvents.Clear();
    }

    // An object that is put away comes back in its first states. An animator that is only disabled goes on where it stopped.
    protected override void OnDisabled()
    {
        if (Object.IsActiveInScene)
            return;
        m_Values.ResetTriggers();
        foreach (var layer in Layers)
            layer.Rewind();
    }

    private void Pose()
    {
        var layers = Layers;
        Rig.Begin();
        foreach (var layer in layers)
            layer.Mix(Rig);
        Rig.Write();
    }

    private void MoveRoot(Vector3 way)
    {
        if (RootMoved is null)
            Transform.Position += way;
        else
            RootMoved(way);
    }
}
