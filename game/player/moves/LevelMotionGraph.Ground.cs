/*
 * Adds the dodges, the ski out of a sprint and the slide down steep slopes. Dodges and steep slide
 * stand beside "Ground" and are entered from it. The ski stands inside "Ground" and takes over the
 * way that led from "Sprint" to "Crouch", so AddSki needs a gait in which both states are already
 * connected.
 */
using Vantrel.Shooter;

namespace Vantrel.Player;

// Dodges and slides.
internal sealed partial class LevelMotionGraph
{
    private const float k_SlideAngle = 46f; // just past what he can walk up

    private void AddDodge(string name, string trigger, DodgeState.DodgeDirection way)
    {
        var direction = Named<IntParameter>("dodgeDirection");
        // Both dodges share the direction parameter, so each has to write its own way into it.
        var dodge = Move(name, new DodgeState { m_DodgeDirectionParameter = direction, m_HorizontalSpeed = 6f },
            new ModifyIntParameterBehaviour { m_Parameter = direction, m_Value = (int)way },
            new ModifyStaminaBehaviour { m_What = ModifyStaminaBehaviour.What.Decrement, m_Amount = 15f },
            Sound(BodySounds.Dashes));
        m_Ground.Connect(dodge, Triggered(trigger), Is("exhausted", false), new HeightRestrictionCondition());
    }

    // He is as low as in a crouch, and holds his weapon so, but takes no steps.
    private void AddSki()
    {
        var (sprint, crouch) = (Named<MotionGraphState>("Sprint"), Named<MotionGraphState>("Crouch"));
        var posture = crouch.behaviours.Where(behaviour => behaviour is not (TrackStepsBehaviour or SurfaceProbeBehaviour));
        // Copies, so that the ski and the crouch do not share behaviours and whatever these keep
        // while running.
        var ski = Add(m_Ground, "Ski", new SkiState { m_Deceleration = 3f },
            [.. posture.Select(behaviour => (MotionGraphBehaviour)behaviour.Copy()), Sliding()]);
        // Only the target changes; the conditions stay. Single throws unless there is exactly one
        // such connection, so a changed gait fails while the graph is built and not in play.
        sprint.connections.Single(connection => connection.destination == crouch).m_Destination = ski;
        // Either way he lands in the crouch, and the crouch's own transitions decide how he gets
        // up.
        ski.ConnectOnAny(crouch, new CompletedCondition(), Is("crouch", false));
    }

    private void AddSteepSlide()
    {
        var slide = Add(m_Graph.rootNode, "SteepSlide", new SteepSlideState
        {
            m_SlideAngle = k_SlideAngle,
            m_SpeedMinimum = 8f,
            m_SpeedMaximum = 9f,
            m_AccelerationMinimum = 1f,
            m_AccelerationMaximum = 1f,
        }, Sliding());
        m_Ground.Connect(slide, new GroundSurfaceNormalCondition { m_SlopeAngle = k_SlideAngle });
        // He slides from 46 degrees and stops below 44. At 45 he stays in whichever state he is
        // in, so an uneven slope does not toss him to and fro.
        slide.Connect(m_Ground,
            new GroundSurfaceNormalCondition { m_SlopeAngle = k_SlideAngle - 2f, m_Comparison = ComparisonType.LessThan });
        // A short hop over a bump, under 0.06 seconds, does not end the slide.
        slide.Connect(m_Air, new AirTimeCondition { m_CompareValue = 0.06f });
        slide.Connect(m_Jump, After(1.5f), Triggered("jump")); // wedged between two steep things, he would slide for ever
    }

    private static SlidingAudioBehaviour Sliding() =>
        new() { m_AudioData = BodySounds.Sliding, m_MinimumSpeed = 1f, m_MaximumSpeed = 7f, m_MinimumPitch = 0.7f };
}
