/*
 * Adds the ride, the boost pads, the dash and the jetpack. BuildForCourse calls AddCourseMoves
 * between the constructor, which finds "Ground", "Air" and "Jump", and Complete, so these
 * transitions are tested before those that Complete adds. Ride, boost and jetpack bring their own
 * parameters, named by the class's constants, through which other code starts them or watches
 * them, as JetpackGauge does.
 */
using Vantrel.Shooter;

namespace Vantrel.Player;

// What only the course's player has.
internal sealed partial class LevelMotionGraph
{
    private void AddCourseMoves(bool jetpackOn)
    {
        AddRide();
        AddBoost();
        AddDash();
        AddJetpack(jetpackOn);
    }

    private void AddRide()
    {
        // A transform in here seats him. It is emptied on exit, or "Ground" and "Air" would seat
        // him again.
        var seat = m_Graph.Add(Ride, new TransformParameter());
        var sit = new SetTargetHeightBehaviour
        {
            m_When = SetTargetHeightBehaviour.When.EnterAndExit,
            m_OnEnterValue = 0.8f,
            m_FromPoint = CharacterResizePoint.Bottom,
        };
        var ride = Move("Ride", new MatchTransformState { m_TargetTransform = seat },
            sit, EmptiedOnExit(seat), Sound(BodySounds.SoftLandings));
        FromGroundAndAir(ride, new TransformCondition { m_Property = seat });
        ride.Connect(m_Jump, Triggered("jump"), After(0.1f)); // any sooner, and the leap onto the seat would be his speed
        EndOnTeleport(ride);
    }

    private void AddBoost()
    {
        // The vector is signal and strength in one: once IsSet finds it above 0.01, the state
        // starts and pushes him by it.
        var push = m_Graph.Add(Boost, new VectorParameter());
        var boost = new BoostPadState { m_BoostVector = push, m_BoostMode = BoostPadState.BoostMode.MaintainPerpendicular };
        FromGroundAndAir(Move("Boost", boost, Sound(BodySounds.Boosts)), IsSet(push));
    }

    // Against a wall the distance would take seconds.
    private void AddDash()
    {
        var dash = Move("Dash", new DirectionalDashState { m_DashSpeed = 15f, m_DashDistance = 3f },
            new CameraPulseFoVBehaviour { m_FovMultiplier = 1.12f, m_PulseDuration = 0.6f }, Sound(BodySounds.Dashes));
        m_Ground.Connect(dash, Triggered("ability"), new HeightRestrictionCondition());
        // A free dash covers its 3 metres at 15 a second in 0.2 seconds and ends by completion.
        // This way out is for one that is held up.
        dash.Connect(m_Air, After(0.5f));
    }

    private void AddJetpack(bool on)
    {
        // The states are built even when it starts off, so turning the switch on later is enough.
        m_Graph.Add(Jetpack, new SwitchParameter { m_StartingValue = on });
        var fuel = m_Graph.Add(JetpackFuel, new FloatParameter { m_StartingValue = 1f });
        // At half a unit a second, an empty tank is back at its starting value of 1 after two
        // seconds on the ground. The clamp follows the addition, to catch what runs over.
        m_Ground.behaviours.AddRange(
            new TimeOpsBehaviour { m_Parameter = fuel, m_What = TimeOpsBehaviour.What.AddElapsedTimeScaled, m_Multiplier = 0.5f },
            new ClampFloatParameterBehaviour { m_Parameter = fuel });

        // The burn borrows the fall's speed and acceleration, so he steers alike with and without
        // thrust.
        var fall = Named<FallingState>("Fall");
        var burn = Add(m_Air, "Jetpack", new AdaptiveJetpackState
        {
            m_JetpackFuel = fuel,
            m_MaxVerticalSpeed = 2f,
            m_TopSpeed = fall.m_TopSpeed,
            m_HorizontalAcceleration = fall.m_HorizontalAcceleration,
        }, Loop("jetpack"));
        // To burn, all three must hold; to fall, one opposite is enough. No state of switches and
        // fuel satisfies both ways, so he cannot flicker between the two.
        fall.Connect(burn, Is(Jetpack, true), Is("jumpHold", true), Fuel(ComparisonType.GreaterThan));
        burn.ConnectOnAny(fall, Is(Jetpack, false), Is("jumpHold", false), Fuel(ComparisonType.LessOrEqual));

        FloatCondition Fuel(ComparisonType toNone) => new() { m_Property = fuel, m_ComparisonType = toNone };
    }
}
