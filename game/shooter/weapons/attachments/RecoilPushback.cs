/*
 * Turns each shot that a ShotWatch reports into one impulse on the wielder's body, against the
 * direction of aim. The watch is made in the first frame and stopped on destruction. The wielder
 * is looked up anew at every shot, and without a body or an aim controller the shot pushes nobody.
 */
namespace Vantrel.Shooter;

/// <summary>Shoves the wielder of the firearm that it sits on backwards with every shot.</summary>
public class RecoilPushback : Component
{
    internal float m_Force = 20f; // an impulse
    internal PitchMode m_PitchMode = PitchMode.ScaleForce;
    internal bool m_AirborneOnly;

    private IModularFirearm? m_ModularFirearm;
    private ShotWatch? m_Shots;

    /// <summary>What looking up or down does to the push.</summary>
    public enum PitchMode
    {
        Ignore,
        ScaleForce,
        Full3D,
    }

    protected override void OnFirstFrame()
    {
        m_ModularFirearm = Get<IModularFirearm>();
        if (m_ModularFirearm != null)
            m_Shots = new(m_ModularFirearm, Push);
        else
            Log.Error("RecoilPushback component must be attached to an object with a component that implements IModularFirearm");
    }

    protected override void OnDestroyed() => m_Shots?.Stop();

    private void Push()
    {
        if (m_ModularFirearm?.wielder is not { motionController.characterController: { } body, aimController: { } aim }
            || (m_AirborneOnly && body.isGrounded))
            return;

        // At a pitch of 60 degrees ScaleForce halves the push, as the cosine is 0.5, but keeps it
        // along the heading; Full3D tilts it instead.
        var ahead = m_PitchMode switch
        {
            PitchMode.Ignore => aim.heading,
            PitchMode.ScaleForce => aim.heading * Maths.Cos(aim.pitch),
            PitchMode.Full3D => aim.forward,
            _ => Vector3.Zero,
        };
        // Aimed downwards, Full3D also lifts the body, which snapping to the ground would work
        // against.
        body.AddForce(ahead * -m_Force, ForceKind.Impulse, disableGroundSnapping: m_PitchMode == PitchMode.Full3D);
    }
}
