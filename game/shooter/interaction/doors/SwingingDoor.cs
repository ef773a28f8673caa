namespace Vantrel.Shooter;

/// <summary>A door that nothing can stop: its opening runs evenly from where it is to where it is wanted.</summary>
public abstract class SwingingDoor : AudibleDoor
{
    internal float m_OpenDuration = 1.5f; // seconds from closed to fully open

    private float m_NormalisedOpen;

    public override float normalisedOpen
    {
        get => m_NormalisedOpen;
        protected set => Pose(m_NormalisedOpen = Maths.Clamp(value, reversible ? -1f : 0f, 1f));
    }

    /// <summary>Where the present or the last opening ends.</summary>
    protected virtual float OpenTarget => 1f;

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        Begin(state);
    }

    /// <summary>Puts the moving parts where they are at this opening.</summary>
    protected abstract void Pose(float opening);

    protected virtual void OnClosed() { }

    protected override void OnOpen(bool reverse) => Begin(DoorState.Opening);

    protected override void OnClose() => Begin(DoorState.Closing);

    protected override void OnEnabled() => Begin(state);

    private void Begin(DoorState motion)
    {
        StopRoutines();
        state = motion;
        if (Object.IsActiveInScene && motion is DoorState.Opening or DoorState.Closing)
            StartRoutine(Swing(motion == DoorState.Opening ? OpenTarget : 0f));
    }

    private IEnumerator<Wait> Swing(float target)
    {
        do
        {
            yield return Wait.NextFrame;
            normalisedOpen = Clock.Approach(normalisedOpen, target, m_OpenDuration);
        }
        while (normalisedOpen != target);

        state = target == 0f ? DoorState.Closed : DoorState.Open;
        if (state == DoorState.Closed)
            OnClosed();
    }
}
