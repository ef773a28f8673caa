/*
 * Moves the capsule's top along an eased curve from its height at entry to k_EndHeight, both
 * measured from the water's surface. OnEnter records the starting height and the horizontal
 * velocity, and each Update advances m_Lerp and turns the curve into a displacement for that step.
 * The state counts as completed once m_Lerp reaches 1, which also happens at once when there is no
 * water or the character is already deep enough.
 */
namespace Vantrel.Shooter;

/// <summary>Dives from the surface until the head is just under water, keeping the horizontal speed.</summary>
public sealed class SwimSubmergeState : MotionGraphState
{
    private const float k_EndHeight = -0.1f; // of the capsule's top, from the surface
    private static readonly TolvSerializationKey k_EntryVelocityKey = new("entryVelocity");
    private static readonly TolvSerializationKey k_EntryHeightKey = new("entryHeight");
    private static readonly TolvSerializationKey k_LerpKey = new("lerp");

    internal TransformParameter? m_WaterZoneParameter;
    internal float m_SubmergeDistance = 0.5f; // this far under water there is nothing left to do
    internal float m_Duration = 1f;

    private IWaterZone? m_WaterZone;
    private Vector3 m_OutMoveVector;
    private Vector3 m_EntryVelocity;
    private float m_EntryHeight;
    private float m_Lerp;

    public override bool applyGravity => false;
    public override bool applyGroundingForce => false;
    public override bool completed => m_Lerp >= 1f;
    /// <summary>
    /// A displacement for one step, not a velocity.
    /// </summary>
    public override Vector3 moveVector => m_OutMoveVector;

    public override void Validate()
    {
        base.Validate();
        m_SubmergeDistance = Math.Clamp(m_SubmergeDistance, 0.1f, 10f);
        m_Duration = Math.Clamp(m_Duration, 0.1f, 10f);
    }

    public override bool CheckCanEnter() => m_WaterZoneParameter != null;

    public override void OnEnter()
    {
        base.OnEnter();
        CheckWaterZone();
        // Without water the height becomes the lowest float, which passes as deep enough, so the
        // state completes on entry.
        m_EntryHeight = HeightAboveWater() ?? float.MinValue;
        m_EntryVelocity = characterController.velocity with { Y = 0f };
        m_Lerp = m_EntryHeight < -m_SubmergeDistance ? 1f : 0f;
    }

    public override void Update()
    {
        base.Update();
        CheckWaterZone();
        m_OutMoveVector = m_EntryVelocity * Clock.StepTime;
        // Only the vertical part is skipped here: the horizontal move is already set, and its Y is
        // 0.
        if (m_EntryHeight < -m_SubmergeDistance || HeightAboveWater() is not { } height)
        {
            m_Lerp = 1f;
            return;
        }

        m_Lerp = MathF.Min(m_Lerp + Clock.StepTime / m_Duration, 1f);
        // The move is the gap between the curve and the present height, so drift and a moving
        // surface are made up for in each step. From an entry height of 0.3, half the time gives
        // 0.1; with the top at 0.12 the move is -0.02.
        m_OutMoveVector.Y = float.Lerp(m_EntryHeight, k_EndHeight, EasingFunctions.EaseInOutQuadratic(m_Lerp)) - height;
    }

    public override void OnExit()
    {
        base.OnExit();
        m_Lerp = 0f;
        m_OutMoveVector = Vector3.Zero;
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        // The move vector is left out, because the next Update works it out from these three
        // values.
        writer.WriteValue(k_EntryVelocityKey, m_EntryVelocity);
        writer.WriteValue(k_EntryHeightKey, m_EntryHeight);
        writer.WriteValue(k_LerpKey, m_Lerp);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_EntryVelocityKey, ref m_EntryVelocity);
        reader.Read(k_EntryHeightKey, ref m_EntryHeight);
        reader.Read(k_LerpKey, ref m_Lerp);
    }

    /// <summary>The dive goes on in the last zone when the parameter is emptied, but not in one that was destroyed.</summary>
    private void CheckWaterZone() => m_WaterZone = WaterZoneHelpers.ZoneIn(m_WaterZoneParameter) ?? m_WaterZone;

    private float? HeightAboveWater() =>
        m_WaterZone.Exists() ? WaterZoneHelpers.CompareHighestToSurface(controller, m_WaterZone) : null;
}
