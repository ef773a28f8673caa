namespace Vantrel.Shooter;

/// <summary>A stance manager that leaves its stance while its rule finds the wieldable in use.</summary>
public abstract class RuledStanceManager : BaseWieldableStanceManager
{
    private protected abstract PoseRule Rules { get; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Rules.Connect(this);
    }

    protected override void OnFrame(float dt) => Rules.Advance(dt);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Rules.Forget();
    }
}
