namespace Vantrel.Shooter;

/// <summary>
/// A short teleport. While it is held it marks where the wielder could stand, along his aim; when it is let go, it hands that
/// place to his motion graph.
/// </summary>
[RunOrder(1000)] // the markers are placed after the frame's last pose
public partial class BlinkToolModule : BaseWieldableToolModule
{
    internal string m_BlinkTargetKey = "blinkTarget";
    internal string m_BlinkTriggerKey = "blink";
    internal PhysicsFilter m_CollisionLayers = PhysicsFilter.Masks.CharacterBlockers;
    internal float m_MaxDistance = 25f;
    internal float m_CoyoteTime = 0.25f; // seconds for which a target is kept without being found again
    internal float m_MaxGroundSlope = 45f;
    internal float m_MaxClimbHeight = 0.25f; // how far a ledge may lie above the point that is aimed at
    internal float m_LedgeOvershoot = 0.05f;
    internal float m_MaxWallAngle = 5f; // from upright
    internal float m_YawLimit = 90f; // a wall must face the wielder within half of this
    internal Transform? m_GroundMarker;
    internal Transform? m_LedgeMarker;

    private VectorParameter? m_BlinkTargetParameter;
    private TriggerParameter? m_BlinkTriggerParameter;
    private Target m_Target;
    private float m_Timeout;
    private bool m_Checking;

    public enum TargetState
    {
        None,
        Floor,
        Wall,
    }

    public override bool isValid => m_CollisionLayers != 0;
    public override WieldableToolActionTiming timing => k_TimingsAll;

    public float maxDistance { get => m_MaxDistance; set => m_MaxDistance = value; }
    public float maxClimbHeight { get => m_MaxClimbHeight; set => m_MaxClimbHeight = value; }

    public override void Initialise(IWieldableTool tool)
    {
        base.Initialise(tool);
        m_GroundMarker?.LocalScale *= 2f;
        m_LedgeMarker?.LocalScale *= 2f;
        Hold(default);
        if (tool.wielder is not { } wielder)
            return;

        var graph = wielder.motionController?.motionGraph;
        m_BlinkTargetParameter = graph?.GetVectorProperty(m_BlinkTargetKey);
        m_BlinkTriggerParameter = graph?.GetTriggerProperty(m_BlinkTriggerKey);
        if (m_BlinkTargetParameter != null)
            return;

        Log.Error("Failed to get blink target vector parameter from the wielder's motion graph.");
        Enabled = false;
    }

    public override void FireStart()
    {
        Hold(default);
        m_Checking = true;
    }

    public override bool TickContinuous()
    {
        m_Checking = true; // a loaded action has had no start
        if (!Search() && (m_Timeout -= Clock.StepTime) < 0f)
            Hold(default);
        return m_Target.State != TargetState.None;
    }

    public override void FireEnd(bool success)
    {
        if (success && m_Target.State != TargetState.None)
        {
            m_BlinkTargetParameter?.value = m_Target.GroundPoint;
            m_BlinkTriggerParameter?.Trigger();
        }
        Interrupt();
    }

    public override void Interrupt()
    {
        m_Checking = false;
        Hold(default);
    }

    protected override void Validate()
    {
        m_MaxDistance = Maths.Clamp(m_MaxDistance, 1f, 1000f);
        m_MaxWallAngle = Maths.Clamp(m_MaxWallAngle, 0.1f, 30f);
        m_YawLimit = Maths.Clamp(m_YawLimit, 10f, 180f);
    }

    protected override void OnLate(float dt)
    {
        if (m_Checking && !Search())
            PlaceMarkers(); // they may hang below the tool, which has moved
    }

    protected override void OnDisabled() => Interrupt();

    protected override void OnDestroyed()
    {
        m_GroundMarker.OrNone()?.Object.Destroy();
        m_LedgeMarker.OrNone()?.Object.Destroy();
    }

    /// <summary>Tells whether a target has been found anew.</summary>
    private bool Search()
    {
        if (tool.wielder is not { motionController: not null, fpCamera: not null })
            return false;

        var found = FindTarget();
        if (found.State == TargetState.None)
        {
            if (m_Target.State != TargetState.None && !IsWayClear(m_Target.GroundPoint))
                Hold(default);
            return false;
        }
        if (!IsWayClear(found.GroundPoint))
            return false;

        Hold(found);
        m_Timeout = m_CoyoteTime;
        return true;
    }

    private void Hold(Target target)
    {
        (m_Target, m_Timeout) = (target, 0f);
        m_GroundMarker.OrNone()?.Object.Active = target.State != TargetState.None;
        m_LedgeMarker.OrNone()?.Object.Active = target.State == TargetState.Wall;
        PlaceMarkers();
    }

    private void PlaceMarkers()
    {
        if (m_Target.State != TargetState.None)
            m_GroundMarker?.SetPose(m_Target.GroundPoint, Quaternion.Between(Vector3.Up, m_Target.GroundNormal));
        if (m_Target.State == TargetState.Wall)
            m_LedgeMarker?.SetPose(m_Target.WallPoint, Quaternion.Looking(m_Target.WallNormal, m_Target.GroundNormal));
    }

    /// <summary>Where the feet would be and, for a ledge, the point on the wall's face that is nearest to that.</summary>
    private readonly record struct Target(
        TargetState State, Vector3 GroundPoint, Vector3 GroundNormal, Vector3 WallPoint = default, Vector3 WallNormal = default);
}
