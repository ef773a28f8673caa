using static Vantrel.Engine.AnimatorCondition;

namespace Vantrel.Workbench;

/// <summary>The arms with the rifle. The left mouse button shows every kind of effect, and R the reload.</summary>
internal sealed class HallRifle : Component
{
    private const string k_Effects = "mission/hud/effects/";

    internal SceneObject m_Flash = null!;
    internal LineView m_Tracer = null!;
    internal ParticleEmitter m_Holes = null!;

    public static SceneObject Create()
    {
        var hands = ModelFile.Load("mission/characters/hands");
        var rifle = new HallRifle();
        var gun = ModelFile.Load("mission/weapons/rifle").Create();
        gun.RequireChild("muzzle").AddChild(Flash().Hidden().Into(out rifle.m_Flash));
        var arms = hands.Create();
        arms.RequireChild("weapon").AddChild(gun);

        AnimatorState Once(string name, string clip) => new(name, hands.Clip(clip)) { Transitions = [new("Hold", 0.05f)] };
        var states = new AnimatorLayer(
            new("Hold", hands.Clip("hold_rifle")), Once("Fire", "fire_rifle"), Once("Reload", "reload_rifle"))
        {
            FromAnyState = [new("Fire", 0f, Triggered("Fire")), new("Reload", 0.1f, Triggered("Reload"))],
        };
        arms.Add(new Animator(new([AnimatorParameter.Trigger("Fire"), AnimatorParameter.Trigger("Reload")], [states])));

        return new("Rifle", new Vector3(0.19f, -0.23f, 0.5f), components: [new InHand(), rifle], children:
        [
            arms,
            new SceneObject("Tracer", components: [new LineView { Texture = Texture.Load(k_Effects + "tracer"), Width = 0.04f }])
                .Into(out rifle.m_Tracer),
            Impact().Into(out rifle.m_Holes),
        ]);
    }

    protected override void OnFrame(float dt)
    {
        if (Input.WentDown(Key.R))
            RequireInChildren<Animator>().SetTrigger(NameHash.Of("Reload"));
        if (Input.WentDown(Key.MouseLeft))
            StartRoutine(Fire(RequireInParents<Camera>()));
    }

    private static SceneObject Flash() =>
        new("Flash", components:
        [
            new QuadView { Texture = Texture.Load(k_Effects + "muzzle-flash-1"), Size = new(0.2f) },
            new PointLight { Color = Color.Hex(0xFFC880), Intensity = 1.2f },
        ]);

    private static SceneObject Impact() =>
        new("Impact", components:
        [
            new ParticleEmitter
            {
                Texture = Texture.Load(k_Effects + "bullet-hole-stone"), Burst = 1, Facing = ParticleFacing.Angles,
                Lifetime = (20f, 20f), Speed = (0f, 0f), Size = (0.14f, 0.14f), Roll = (0f, 360f), Fade = 0.1f,
            },
        ], children:
        [
            new("Dust", components:
            [
                new ParticleEmitter
                {
                    Texture = Texture.Load(k_Effects + "smoke-puff-1"), Burst = 5, Color = Color.Hex(0xBFB29B, 0.7f),
                    Lifetime = (0.4f, 0.8f), Speed = (0.5f, 2f), Roll = (0f, 360f), Drag = 4f, Growth = 5f, Fade = 0.8f,
                },
            ]),
            new("Sparks", components:
            [
                new ParticleEmitter
                {
                    Texture = Texture.Load(k_Effects + "spark"), Burst = 10, Facing = ParticleFacing.Motion, Spread = 60f,
                    Lifetime = (0.2f, 0.5f), Speed = (2f, 6f), Size = (0.04f, 0.07f), Gravity = 9.81f,
                },
            ]),
        ]);

    private IEnumerator<Wait> Fire(Camera camera)
    {
        RequireInChildren<Animator>().SetTrigger(NameHash.Of("Fire"));
        var (eye, aim) = camera.ViewportRay(new(0.5f));
        if (Physics.CastRay(eye, aim, out var hit, triggers: TriggerMode.Never, ignore: Transform.Root))
        {
            hit.Body?.AddForceAt(aim * 30f, hit.Point, ForceKind.Impulse);
            m_Tracer.SetPoints(camera.HandToWorld(m_Flash.Transform.Position), hit.Point);
            m_Holes.Transform.SetPose(hit.Point, Quaternion.Looking(hit.Normal));
            m_Holes.Angles = m_Holes.Transform.Angles;
            m_Holes.Play();
        }

        m_Flash.Active = true;
        yield return Wait.Seconds(0.06f);
        m_Flash.Active = false;
        m_Tracer.SetPoints();
    }
}
