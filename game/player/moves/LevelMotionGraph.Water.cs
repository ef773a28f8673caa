/*
 * Builds "Swim", a graph of its own beside "Ground" and "Air", and returns it so that ladders and
 * the mantle can be reached from the water. Inside, holding crouch leads from "Surface" to
 * "Submerge", its completion to "Under", and rising to the water line back to "Surface". Swimming
 * makes "Surface" and "Under" graphs of two states each, glide and strokes. States and depth
 * checks share the parameter "waterZone", and when it is empty he falls to "Air".
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.WaterCondition.CheckType;

namespace Vantrel.Player;

// Swimming and diving.
internal sealed partial class LevelMotionGraph
{
    private const float k_SwimSpeed = 3f;
    private const float k_StrokeSpeed = 7f;

    private TransformParameter Water => Named<TransformParameter>("waterZone");

    private MotionGraph AddSwimming()
    {
        // At the usual quarter of his speed, a pool's ramp takes him longer than swimming its length.
        Named<WadingMovementState>("Wade").m_MinSpeedMultiplier = 0.5f;

        // These belong to the whole graph, so passing between surface and depth does not start or
        // end them.
        var swim = Add(m_Graph.rootNode, "Swim", new MotionGraph(),
        [
            .. HandsBusy(),
            new EndCrouchToggleBehaviour { m_While = Named<SwitchParameter>("jumpHold") }, // or it would hold him under
            Sound(BodySounds.Splashes),
            new SurfaceAudioBehaviour { m_AudioData = BodySounds.LeavingWater, m_When = EnterExitBehaviour.When.OnExit },
        ]);
        var surface = Swimming(swim, "Surface", BodySounds.Strokes,
            new SwimSmoothSurfaceState { m_SwimSpeed = k_SwimSpeed },
            new SwimStrokeSurfaceState { m_StrokeSpeed = k_StrokeSpeed });
        var submerge = swim.Add("Submerge", new SwimSubmergeState { m_WaterZoneParameter = Water, m_Duration = 0.5f });
        // Diving wraps both states because those under water also need the jump and crouch
        // switches, to rise and sink.
        var under = Swimming(swim, "Under", BodySounds.StrokesUnderWater,
            Diving(new SwimSmoothUnderwaterState { m_SwimSpeed = k_SwimSpeed }),
            Diving(new SwimStrokeUnderwaterState { m_StrokeSpeed = k_StrokeSpeed }));

        // The time is counted on "Under" alone, so neither the surface nor the half second of
        // submerging uses up breath.
        var breathless = Named<FloatParameter>("underwaterTime");
        under.behaviours.AddRange(
            new TimeOpsBehaviour { m_Parameter = breathless },
            new ModifyFloatParameterBehaviour { m_Parameter = breathless, m_When = EnterExitBehaviour.When.OnExit },
            new LoopingAudioBehaviour { m_Clip = MissionSounds.Clip("underwater") });

        // He swims from a depth of 1.5 and stands only below 1.4, with ground under him. At 1.45
        // he stays as he is, so small waves or steps do not switch him back and forth.
        FromGroundAndAir(swim, InWater(BelowWaterGreaterThan, 1.5f));
        swim.Connect(m_Ground, Grounded(), InWater(BelowWaterLessThan, 1.4f));
        // Leaving the zone altogether has no depth to compare, so the empty parameter is the sign.
        swim.Connect(m_Air, new TransformCondition { m_Property = Water, m_IsNull = true });
        surface.Connect(submerge, Is("crouchHold", true));
        submerge.Connect(under, new CompletedCondition());
        // The height is negative: he counts as surfaced from 5 centimetres below the line, and
        // need not break through it.
        under.Connect(surface, InWater(AboveWaterGreaterThan, -0.05f));
        return swim;
    }

    /// <summary>A graph of two states: he glides, or swims in strokes while he holds the sprint.</summary>
    private MotionGraph Swimming(MotionGraph swim, string name, SurfaceAudioData sound, SwimState glide, SwimState strokes)
    {
        // Drifting in a current makes no sound.
        var graph = Add(swim, name, new MotionGraph(),
            new FootstepAudioBehaviour { m_AudioData = sound, m_StepInterval = 2.5f, m_MinimumSpeed = 0.8f });
        // Both states need the zone, as either can be the active one.
        glide.m_WaterZoneParameter = strokes.m_WaterZoneParameter = Water;
        // This and the next line ask for opposite values of one switch, so only one of them can
        // hold and the search cannot run in a circle.
        graph.Add(name + "Glide", glide).Connect(strokes, Is("sprintHold", true));
        graph.Add(name + "Strokes", strokes).Connect(glide, Is("sprintHold", false));
        return graph;
    }

    /// <summary>
    /// Changes the state it is given and hands the same one back, so that the call fits among the
    /// arguments of Swimming.
    /// </summary>
    private SwimUnderwaterState Diving(SwimUnderwaterState state)
    {
        (state.m_JumpHold, state.m_CrouchHold) = (Named<SwitchParameter>("jumpHold"), Named<SwitchParameter>("crouchHold"));
        state.m_UpDownSpeed = 2f;
        return state;
    }

    private WaterCondition InWater(WaterCondition.CheckType check, float metres) =>
        new() { m_WaterZoneTransform = Water, m_CheckType = check, m_CheckValue = metres };
}
