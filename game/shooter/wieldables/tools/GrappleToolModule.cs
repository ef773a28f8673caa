namespace Vantrel.Shooter;

/// <summary>Shoots a rope at what the wielder aims at, and hands that point to his motion graph while it is held.</summary>
[RunOrder(1000)] // the rope is placed after the frame's last pose
public class GrappleToolModule : BaseWieldableToolModule
{
    internal string m_GrapplePointKey = "grapplePoint";
    internal PhysicsFilter m_GrappleLayers = PhysicsFilter.Masks.BulletBlockers;
    internal string[] m_GrappleTags = []; // the hook holds on any of them, and without any on everything
    internal float m_MaxGrappleDistance = 50f;
    internal Transform m_TetherStart = null!; // the module's own when not set

    private LineView? m_LineRenderer;
    private VectorParameter? m_GrapplePointParameter;
    private Vector3 m_Point;
    private bool m_IsGrappling;

    public override bool isValid => m_GrappleLayers != 0;
    public override WieldableToolActionTiming timing => k_TimingsAll;

    public override void Initialise(IWieldableTool tool)
    {
        base.Initialise(tool);
        m_LineRenderer = Get<LineView>();
        SetGrappling(false);
        if (tool.wielder is not { } wielder)
            return;

        m_GrapplePointParameter = wielder.motionController?.motionGraph.GetVectorProperty(m_GrapplePointKey);
        if (m_GrapplePointParameter != null)
            return;

        Log.Error("Failed to get grapple point parameter from the wielder's motion graph.");
        Enabled = false;
    }

    public override void FireStart()
    {
        if (!CastAimRay(m_MaxGrappleDistance, m_GrappleLayers, out var hit) || !Holds(hit.Collider.Object.Tag))
        {
            tool.Interrupt();
            return;
        }

        m_Point = hit.Point;
        m_GrapplePointParameter?.value = m_Point;
        SetGrappling(true);
        PlaceRope();
    }

    // The graph clears the point when the swing ends, and a load has no point either.
    public override bool TickContinuous()
    {
        if (Vector3.Approximately(m_GrapplePointParameter?.value ?? Vector3.Zero, Vector3.Zero))
            tool.Interrupt();
        return true;
    }

    public override void FireEnd(bool success) => Interrupt();

    public override void Interrupt()
    {
        m_GrapplePointParameter?.value = Vector3.Zero;
        SetGrappling(false);
    }

    protected override void Validate()
    {
        m_MaxGrappleDistance = Maths.Clamp(m_MaxGrappleDistance, 1f, 1000f);
        m_TetherStart ??= Transform;
        m_GrappleTags = Array.FindAll(m_GrappleTags, static tag => !string.IsNullOrWhiteSpace(tag));
    }

    protected override void OnLate(float dt)
    {
        if (m_IsGrappling)
            PlaceRope();
    }

    private bool Holds(string tag) => m_GrappleTags.Length == 0 || m_GrappleTags.Contains(tag);

    private void SetGrappling(bool grappling)
    {
        m_IsGrappling = grappling;
        m_LineRenderer?.Enabled = grappling;
    }

    private void PlaceRope() => m_LineRenderer?.SetPoints((tool as IWieldable).AsSeen(m_TetherStart.Position), m_Point);
}
