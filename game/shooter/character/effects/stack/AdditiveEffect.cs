namespace Vantrel.Shooter;

/// <summary>An effect that is on the stack of the handler beside it for as long as it is enabled.</summary>
public abstract class AdditiveEffect(bool bypassPosition = false, bool bypassRotation = false) : Component, IAdditiveTransform
{
    private const float k_StrengthRate = 5f;

    public IAdditiveTransformHandler transformHandler { get; set; } = null!;

    public bool bypassPositionMultiplier { get; set; } = bypassPosition;
    public bool bypassRotationMultiplier { get; set; } = bypassRotation;

    public Vector3 position { get; set; }
    public Quaternion rotation { get; set; } = Quaternion.Identity;

    public void UpdateTransform() => Advance(Clock.FrameTime);

    /// <summary>The pace at which all effects follow a change of their strength.</summary>
    internal static float Follow(float current, float target, float dt) =>
        Maths.LerpClamped(current, target, k_StrengthRate * dt);

    /// <summary>Sets <see cref="position"/> and <see cref="rotation"/> for this update.</summary>
    protected abstract void Advance(float dt);

    /// <summary>Finds what drives the effect, each time it is enabled. With false it stays off the stack.</summary>
    protected virtual bool Connect() => true;

    protected void Rest() => (position, rotation) = (Vector3.Zero, Quaternion.Identity);

    protected static Quaternion Roll(float degrees) => Quaternion.AroundAxis(Vector3.Forward, degrees);

    protected override void OnCreated() => transformHandler = Require<IAdditiveTransformHandler>();

    protected override void OnEnabled()
    {
        if (Connect())
            transformHandler.ApplyAdditiveEffect(this);
    }

    protected override void OnDisabled() => transformHandler.RemoveAdditiveEffect(this);
}
