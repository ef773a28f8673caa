namespace Vantrel.Shooter;

/// <summary>A kinematic body that carries characters. Subclasses only say where it is after the next physics step.</summary>
[RunOrder(StepOrder)]
public abstract class BaseMovingPlatform : Component, IMovingPlatform, ITolvSerializableComponent
{
    /// <summary>Platforms step before characters, which then keep level with them instead of trailing by a step.</summary>
    internal const int StepOrder = -20;

    private static readonly TolvSerializationKey k_FixedPositionKey = new("fixedPosition");
    private static readonly TolvSerializationKey k_FixedRotationKey = new("fixedRotation");

    [Transient] private bool m_Initialised;

    public Vector3 fixedPosition { get; protected set; }
    public Vector3 previousPosition { get; protected set; }
    public Quaternion fixedRotation { get; protected set; } = Quaternion.Identity;
    public Quaternion previousRotation { get; protected set; } = Quaternion.Identity;
    public Transform localTransform => Transform;

    protected Body attachedRigidbody { get; private set; } = null!;

    /// <summary>The pose is saved in every mode.</summary>
    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        EnsureInitialised();
        writer.WriteValue(k_FixedPositionKey, fixedPosition);
        writer.WriteValue(k_FixedRotationKey, fixedRotation);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        EnsureInitialised();
        Place(reader.ValueOr(k_FixedPositionKey, fixedPosition), reader.ValueOr(k_FixedRotationKey, fixedRotation));
    }

    protected override void OnFirstFrame() => EnsureInitialised();

    protected sealed override void OnStep(float dt)
    {
        (previousPosition, previousRotation) = (fixedPosition, fixedRotation);
        PreFixedUpdate();
        fixedPosition = GetNextPosition();
        fixedRotation = GetNextRotation();
        attachedRigidbody.MoveTo(fixedPosition);
        attachedRigidbody.TurnTo(fixedRotation);
        PostFixedUpdate();
    }

    /// <summary>Runs once, before the first frame or before a load, whichever comes first.</summary>
    protected virtual void Initialise()
    {
        attachedRigidbody = Require<Body>();
        attachedRigidbody.IsKinematic = true;
        attachedRigidbody.Interpolates = true;
        Place(GetStartingPosition(), GetStartingRotation());
    }

    protected virtual void PreFixedUpdate() { }

    protected virtual void PostFixedUpdate() { }

    protected virtual Vector3 GetStartingPosition() => Transform.Position;

    protected virtual Quaternion GetStartingRotation() => Transform.Rotation;

    protected abstract Vector3 GetNextPosition();

    protected abstract Quaternion GetNextRotation();

    /// <summary>The share of a duration that one physics step takes; all of it when the duration is 0.</summary>
    protected static float StepShareOf(float seconds) => seconds > 0f ? Clock.StepTime / seconds : 1f;

    protected void EnsureInitialised()
    {
        if (m_Initialised)
            return;
        m_Initialised = true;
        Initialise();
    }

    private void Place(Vector3 position, Quaternion rotation)
    {
        attachedRigidbody.Position = previousPosition = fixedPosition = position;
        attachedRigidbody.Rotation = previousRotation = fixedRotation = rotation;
    }
}
