namespace Vantrel.Shooter;

public sealed partial class TolvSerializedGameObject
{
    /// <summary>
    /// Settings that take the place of the object's own while it is written in another mode. Null keeps its own.
    /// </summary>
    public sealed class Override(int mode = SaveMode.Persistence)
    {
        internal TransformSerialization? m_Position;
        internal TransformSerialization? m_Rotation;
        internal bool? m_LocalScale;
        internal TolvSerializationFilter? m_FilterChildObjects;
        internal TolvSerializedGameObject[] m_ChildObjects = [];
        internal TolvSerializationFilter? m_FilterTolvComponents;
        internal Component[] m_TolvComponents = [];
        internal Component[]? m_OtherComponents;

        public SaveMode saveMode => mode;

        internal void ApplyLimiter(ITolvSerializedGameObjectLimiter limiter)
        {
            if (limiter.restrictChildObjects)
                m_FilterChildObjects = null;
            if (limiter.restrictTolvComponents)
                m_FilterTolvComponents = null;
            if (limiter.restrictOtherComponents)
                m_OtherComponents = null;
        }
    }
}
