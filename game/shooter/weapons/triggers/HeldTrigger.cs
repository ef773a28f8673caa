namespace Vantrel.Shooter;

/// <summary>A trigger that is pressed from a press to the next release, and can show that in the animation.</summary>
public abstract class HeldTrigger : LatchedTrigger
{
    internal string m_TriggerHoldAnimKey = "";

    public override void Press()
    {
        base.Press();
        Hold(true);
    }

    public override void Release()
    {
        base.Release();
        Hold(false);
    }

    protected override void OnEnabled()
    {
        m_Triggered = false; // before registering, which may hand it the press of the trigger that it replaces
        base.OnEnabled();
    }

    private void Hold(bool held)
    {
        m_Triggered = held;
        firearm?.animator?.SetBool(m_TriggerHoldAnimKey, held);
    }
}
