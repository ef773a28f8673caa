namespace Vantrel.Engine;

/// <summary>What a track moves of its object.</summary>
public enum TrackChannel
{
    Position,
    Rotation,
    Scale,
}

/// <summary>The arithmetic of each channel; a value of any of them travels as four numbers.</summary>
internal static class TrackChannelValues
{
    extension(TrackChannel channel)
    {
        public Vector4 Mix(Vector4 from, Vector4 to, float share) => channel == TrackChannel.Rotation
            ? Quaternion.Lerp(from.AsQuaternion(), to.AsQuaternion(), share).AsVector4()
            : Vector4.Lerp(from, to, share);

        /// <summary>Puts a share of the change between two values on top of a third.</summary>
        public Vector4 AddChange(Vector4 value, Vector4 from, Vector4 to, float share)
        {
            if (channel != TrackChannel.Rotation)
                return value + (to - from) * share;
            var change = Quaternion.Conjugate(from.AsQuaternion()) * to.AsQuaternion();
            return (value.AsQuaternion() * Quaternion.Lerp(Quaternion.Identity, change, share)).AsVector4();
        }

        public Vector4 Read(Transform target) => channel switch
        {
            TrackChannel.Position => new Vector4(target.LocalPosition, 0f),
            TrackChannel.Rotation => target.LocalRotation.AsVector4(),
            _ => new Vector4(target.LocalScale, 0f),
        };

        public void Write(Transform target, Vector4 value)
        {
            if (channel == TrackChannel.Position)
                target.LocalPosition = value.AsVector3();
            else if (channel == TrackChannel.Rotation)
                target.LocalRotation = value.AsQuaternion();
            else
                target.LocalScale = value.AsVector3();
        }
    }
}
