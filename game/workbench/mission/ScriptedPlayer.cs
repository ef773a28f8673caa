using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>
/// Plays the mission with nothing but keys and mouse. He knows where the soldiers are and the way to them, takes a moment to
/// react, and otherwise walks straight in and shoots.
/// </summary>
internal class ScriptedPlayer(Driver driver)
{
    private const float k_PixelsPerDegree = 4f;
    private const float k_OnTarget = 2.5f; // degrees

    private readonly HashSet<Key> m_Held = [];
    private float m_InSight; // seconds

    /// <summary>Metres within which he stops and shoots.</summary>
    public float FiringRange { get; init; } = 22f;

    /// <summary>How many he has watched, for a life or for ammunition.</summary>
    public int Videos { get; private set; }

    /// <summary>Seconds from seeing a soldier to turning on him.</summary>
    protected float ReactionTime { get; init; } = 0.4f;

    /// <summary>Pixels a second.</summary>
    protected float FastestMouse { get; init; } = 6000f;

    protected static Transform Eye => Camera.Main!.Transform;

    protected static FpsSoloCharacter Character => FpsSoloCharacter.localPlayerCharacter!;

    protected static Vector3 Feet => Character.Transform.Position;

    /// <summary>On the stairs it is still the one below.</summary>
    protected static FloorPlan Floor => FloorPlan.Of((int)((Feet.Y + 0.1f) / FloorPlan.StoreyHeight));

    /// <summary>Plays until the condition holds, and lets go of all keys.</summary>
    public void PlayUntil(Func<bool> condition, float seconds = 600f)
    {
        driver.RunUntil(() =>
        {
            if (condition())
                return true;
            Act();
            return false;
        }, seconds);
        LetGo();
    }

    protected virtual bool Notices(Vector3 point) => true;

    protected virtual void Shoot(Vector3 point) => Hold(TurnTo(point) < k_OnTarget ? [Key.MouseLeft] : []);

    /// <summary>What he does in a frame without a target. The floor's soldiers come nearest first.</summary>
    protected virtual void Roam(List<NPC> enemies)
    {
        if (Floor.Floor < GameVar.floorNo && Floor.Stairs?.Ramp is [var foot, var top])
            Climb(foot, top);
        else if (enemies.Count > 0)
            WalkTo(enemies[0].Transform.Position);
        else
            LetGo();
    }

    /// <summary>Takes one step of the way.</summary>
    protected void WalkTo(Vector3 place)
    {
        var corners = Navigation.Way(Feet, place);
        Head(corners.FirstOrDefault(corner => Vector3.Distance(corner, Feet) > 0.35f, place));
    }

    /// <summary>Moves the mouse towards a point, and gives the degrees that it is still off.</summary>
    protected float TurnTo(Vector3 point)
    {
        var (wanted, present) = (Quaternion.Looking(point - Eye.Position).Angles, Eye.Angles);
        var error = new Vector2(Maths.DeltaAngle(present.Y, wanted.Y), -Maths.DeltaAngle(present.X, wanted.X));
        InputFeed.MoveMouseBy(Vector2.ClampLength(error * k_PixelsPerDegree, FastestMouse * driver.FrameTime));
        return error.Length();
    }

    protected void LetGo() => Hold();

    /// <summary>Decides what to press in the coming frame.</summary>
    private void Act()
    {
        if (AnswersPanel() || !GameVar.isPlayerAlive || Camera.Main is null)
            return;

        var enemies = CoverList.sceneActiveNPC.Where(soldier => MathF.Abs(soldier.Transform.Position.Y - Feet.Y) < 1f)
            .OrderBy(soldier => Vector3.DistanceSquared(soldier.Transform.Position, Feet)).ToList();
        var target = enemies.Select(ExposedPart).FirstOrDefault(part => part is { } point && Notices(point));
        m_InSight = target is null ? 0f : m_InSight + driver.FrameTime;

        if (target is { } point && m_InSight > ReactionTime)
            Shoot(point);
        else
            Roam(enemies);
    }

    private Vector3? ExposedPart(NPC soldier)
    {
        foreach (var bone in (ReadOnlySpan<string>)["chest", "head"])
        {
            var point = soldier.RequireChild(bone).Require<Collider>().Bounds.Center;
            if (Physics.CastRay(Eye.Position, point - Eye.Position, out var hit, FiringRange, PhysicsFilter.Masks.BulletBlockers,
                TriggerMode.Never, Character.Transform) && hit.Collider.Transform.IsWithin(soldier.Transform))
                return point;
        }
        return null;
    }

    private bool AnswersPanel()
    {
        if (Scenes.FindFirst<PointerBlocker>() is null)
            return false;
        LetGo();
        driver.RunFrames(2);
        if (driver.IsShown("CloseAd"))
        {
            driver.WatchVideo();
            Videos++;
        }
        else if (Array.Find(["CloseReceived", "Continue", "WatchVideo"], driver.CanPress) is { } button)
        {
            driver.Press(button);
        }
        return true;
    }

    private void Climb(Vector3 foot, Vector3 top)
    {
        var upwards = (top - foot with { Y = top.Y }).Normalized;
        var gate = foot - upwards;
        var isOnTheWay = MathF.Abs(Feet.X - foot.X) < 1f && Vector3.Dot(Feet - gate, upwards) is > -0.5f and < 3f;
        if (isOnTheWay || Feet.Y > foot.Y + 0.3f)
            Head(top + upwards);
        else
            WalkTo(gate);
    }

    private void Head(Vector3 place) => Hold(TurnTo(place with { Y = Eye.Position.Y }) < 25f ? [Key.W] : []);

    private void Hold(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in m_Held)
        {
            if (!keys.Contains(key) && m_Held.Remove(key))
                InputFeed.KeyUp(key);
        }
        foreach (var key in keys)
        {
            if (m_Held.Add(key))
                InputFeed.KeyDown(key);
        }
    }
}
