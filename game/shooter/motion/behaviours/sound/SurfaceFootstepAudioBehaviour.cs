namespace Vantrel.Shooter;

/// <summary>Tells the character's footstep system how steps sound here. They keep time with the head's bob.</summary>
public sealed class SurfaceFootstepAudioBehaviour : SurfaceProbeBehaviour, ISurfaceFootstepAudio
{
    internal float m_MinimumSpeed = 0.01f;
    internal bool m_Persistent; // stays in force until another state brings its own

    private SurfaceFootstepAudioSystem? m_FootstepSystem;

    public SurfaceAudioData? footstepAudio => m_AudioData;

    public float minimumSpeed => m_MinimumSpeed;

    public float castRange => m_MaxRayDistance;

    public Vector3 castDirection => cast.Direction;

    public CastSpace castSpace => cast.Space;

    protected override CastSpace downSpace => CastSpace.Self;

    public override void Validate() => m_MinimumSpeed = MathF.Max(0f, m_MinimumSpeed);

    public override void Initialise(MotionGraphConnectable o)
    {
        base.Initialise(o);
        m_FootstepSystem = controller.Get<SurfaceFootstepAudioSystem>();
        if (m_FootstepSystem == null)
            enabled = false;
    }

    public override void OnEnter() => m_FootstepSystem?.SetFootstepAudio(this);

    public override void OnExit()
    {
        if (!m_Persistent)
            m_FootstepSystem?.SetFootstepAudio(null);
    }
}
