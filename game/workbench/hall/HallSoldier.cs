/*
 * Animates a soldier whose clips carry him forward, while OnFrame only sets his speed, turns him
 * and triggers shots. Create loads the model, hangs a rifle on its weapon child and adds the
 * Animator that OnCreated looks up. The parameter names in the graph must match the two hashed
 * ones.
 */
using static Vantrel.Engine.AnimatorCondition;

namespace Vantrel.Workbench;

/// <summary>
/// A soldier who goes round in a circle on his own steps, from standing to running and back, and fires now and then.
/// </summary>
internal sealed class HallSoldier : Component
{
    public const string Model = "mission/characters/soldier";

    private const float k_WalkSpeed = 1.3f, k_RunSpeed = 3.6f;

    private static readonly int s_Speed = NameHash.Of("Speed");
    private static readonly int s_Fire = NameHash.Of("Fire");

    internal (float Least, float Most) m_Speed;
    internal float m_Radius = 3f;

    private Animator m_Animator = null!;

    public static SceneObject Create(string look, Vector3 at, float yaw, (float Least, float Most) speed, bool aims = false)
    {
        var soldier = ModelFile.Load(Model).Create(look);
        soldier.Transform.SetLocalPose(at, Quaternion.FromAngles(0f, yaw, 0f));
        soldier.RequireChild("weapon").AddChild(ModelFile.Load("mission/weapons/rifle").Create());
        return soldier.With(new Animator(Graph(aims)) { AppliesRootMotion = true }, new HallSoldier { m_Speed = speed });
    }

    protected override void OnCreated() => m_Animator = Require<Animator>();

    protected override void OnFrame(float dt)
    {
        // PingPong climbs from 0 to 1 in 4 seconds and falls back in the next 4; equal limits give
        // a steady pace.
        var speed = float.Lerp(m_Speed.Least, m_Speed.Most, Maths.PingPong(Clock.TimeSinceSceneLoad / 4f, 1f));
        m_Animator.SetFloat(s_Speed, speed, dampSeconds: 0.1f, dt);
        // Angular speed is speed over radius: 1.3 / 3 is 0.43 radians, or about 25 degrees, a
        // second. At speed 0 he does not turn.
        Transform.Rotation *= Quaternion.FromAngles(0f, speed / m_Radius * Maths.RadiansToDegrees * dt, 0f);
        // A chance of dt per frame averages about one shot a second, whatever the frame rate.
        if (Chance.Value() < dt)
            m_Animator.SetTrigger(s_Fire);
    }

    private static AnimatorGraph Graph(bool aims)
    {
        var model = ModelFile.Load(Model);
        var gait = new LineBlend("Speed",
            (0f, model.Clip("idle")),
            (k_WalkSpeed, model.Clip("walk").Travelling(Vector3.Forward * k_WalkSpeed)),
            (k_RunSpeed, model.Clip("run").Travelling(Vector3.Forward * k_RunSpeed)));
        // Without aiming, both arm layers weigh nothing, so a Fire trigger changes no pose.
        var armsWeight = aims ? 1f : 0f;
        return new([AnimatorParameter.Float("Speed"), AnimatorParameter.Trigger("Fire")],
        [
            new(new AnimatorState("Move", gait) { Loops = true }),
            new(new AnimatorState("Aim", model.Clip("aim")) { Loops = true }) { Weight = armsWeight },
            new(new("Calm"), new("Kick", model.Clip("fire")) { Transitions = [new("Calm", 0.05f)] })
            {
                Additive = true,
                Weight = armsWeight,
                FromAnyState = [new("Kick", 0f, Triggered("Fire"))],
            },
        ]);
    }
}
