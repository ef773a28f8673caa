namespace Vantrel.Shooter;

/// <summary>A tool's module as a component. One that finds it cannot work switches itself off when it is initialised.</summary>
public abstract class BaseWieldableToolModule : Component, IWieldableToolModule
{
    public const WieldableToolActionTiming k_TimingsStartOnly = WieldableToolActionTiming.Start;
    public const WieldableToolActionTiming k_TimingsEndOnly = WieldableToolActionTiming.End;
    public const WieldableToolActionTiming k_TimingsStartAndEnd = k_TimingsStartOnly | k_TimingsEndOnly;
    public const WieldableToolActionTiming k_TimingsContinuousOnly = WieldableToolActionTiming.Continuous;
    public const WieldableToolActionTiming k_TimingsAll = k_TimingsStartAndEnd | k_TimingsContinuousOnly;

    public virtual bool initialised => tool != null;
    public virtual bool blocking => false;
    public abstract bool isValid { get; }
    public abstract WieldableToolActionTiming timing { get; }

    /// <summary>Set once the module is initialised; it is not called before.</summary>
    protected IWieldableTool tool { get; private set; } = null!;

    public virtual void Initialise(IWieldableTool tool) => this.tool = tool;

    public abstract void FireStart();
    public abstract void FireEnd(bool success);
    public abstract bool TickContinuous();

    public virtual void Interrupt()
    {
    }

    /// <summary>What the wielder looks at, past his own body and through triggers.</summary>
    protected bool CastAimRay(float maxDistance, PhysicsFilter layers, out Hit hit)
    {
        hit = default;
        return tool.wielder is { fpCamera: { } eyes } wielder && PhysicsExtensions.RaycastNonAllocSingle(
            eyes.GetAimRay(), out hit, maxDistance, layers, wielder.Transform, TriggerMode.Never);
    }
}
