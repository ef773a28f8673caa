/*
 * Stores the move and rotate multipliers for its subclasses and carries them through a save. After
 * a load they go through ApplyLoadedMultipliers to SetRecoilMultiplier, so that the springs get
 * them back too.
 */
namespace Vantrel.Shooter;

/// <summary>A recoil handler that moves things, and remembers for a save by how much aiming has scaled that.</summary>
public abstract class MovingRecoilHandler : BaseRecoilHandlerBehaviour
{
    private static readonly TolvSerializationKey k_MoveKey = new("move");
    private static readonly TolvSerializationKey k_RotateKey = new("rotate");

    private protected float m_MoveMultiplier = 1f;
    private protected float m_RotateMultiplier = 1f;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        // The accuracy multiplier is written in any mode, these two only in a default save.
        if (saveMode != SaveMode.Default)
            return;

        writer.WriteValue(k_MoveKey, m_MoveMultiplier);
        writer.WriteValue(k_RotateKey, m_RotateMultiplier);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        // The single bar is needed: a double one would skip the second read once the first had
        // succeeded.
        if (reader.Read(k_MoveKey, ref m_MoveMultiplier) | reader.Read(k_RotateKey, ref m_RotateMultiplier))
            ApplyLoadedMultipliers();
    }

    protected static void ScaleSprings(IAdditiveTransformHandler? handler, float move, float rotation)
    {
        handler?.springPositionMultiplier = move;
        handler?.springRotationMultiplier = rotation;
    }

    /// <summary>
    /// Override this where the stored number is not the one that was passed in. SpringRecoilHandler
    /// may store 2 for a move of 0.5, and has to invert it again first.
    /// </summary>
    protected virtual void ApplyLoadedMultipliers() => SetRecoilMultiplier(m_MoveMultiplier, m_RotateMultiplier);
}
