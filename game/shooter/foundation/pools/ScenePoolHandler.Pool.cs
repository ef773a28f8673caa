namespace Vantrel.Shooter;

public sealed partial class ScenePoolHandler
{
    /// <summary>
    /// The copies of one prototype: those that wait under "Pool", and those in use under "Active", the oldest first.
    /// </summary>
    private sealed class Pool(PooledObject original, Transform poolTransform, Transform activeTransform)
    {
        private const int k_ActiveKey = 1;
        private const int k_PoolKey = -1;
        private const int k_MostCopiesToRestore = 100; // whatever a file says; a larger pool of the scene's list grows again

        public PooledObject prototype => original;
        public int total => poolTransform.Children.Count + activeTransform.Children.Count;
        public bool IsWhole => poolTransform.Exists() && activeTransform.Exists();

        private int PrefabID => prototype.Require<TolvSerializedGameObject>().prefabStrongID;

        public static Pool Plain(PooledObject prototype, SceneObject handler)
        {
            var holder = handler.AddChild(new SceneObject(prototype.Object.Name));
            return new Pool(prototype, holder.AddChild(new("Pool")).Transform, holder.AddChild(new("Active")).Transform);
        }

        public static Pool Saved(PooledObject prototype, int prefabID, TolvSerializedGameObject handler)
        {
            var holder = NamedChild(handler, prototype.Object.Name, prefabID);
            var active = NamedChild(holder, "Active", k_ActiveKey);
            var waiting = NamedChild(holder, "Pool", k_PoolKey);
            waiting.filterChildObjects = TolvSerializationFilter.Include; // and none is listed
            return new Pool(prototype, waiting.Transform, active.Transform);
        }

        /// <summary>
        /// The pool of a loaded holder, filled up to the highest number in use; null when the object is no holder.
        /// </summary>
        public static Pool? Restore(TolvSerializedGameObject holder)
        {
            if (TolvSerializedObjectFactory.GetPrefab(holder.serializationKey)?.Get<PooledObject>() is not { } prototype
                || holder.serializedChildren[k_ActiveKey] is not { } active
                || holder.serializedChildren[k_PoolKey] is not { } waiting)
                return null;

            waiting.filterChildObjects = TolvSerializationFilter.Include;
            var highestKey = 0;
            foreach (var child in active.Transform.Children)
            {
                if (child.Get<PooledObject>() is { poolTransform: null } copy)
                    copy.poolTransform = waiting.Transform;
                highestKey = Math.Max(highestKey, child.Get<TolvSerializedGameObject>()?.serializationKey ?? 0);
            }

            var pool = new Pool(prototype, waiting.Transform, active.Transform);
            pool.GrowTo(Math.Min(highestKey, k_MostCopiesToRestore));
            return pool;
        }

        /// <summary>Each copy is alive for a moment, so that its creation is over before anybody needs it.</summary>
        public void GrowTo(int count)
        {
            var waiting = poolTransform.Get<TolvSerializedGameObject>();
            var key = 0;
            for (var missing = count - total; missing > 0; missing--)
            {
                var copy = waiting == null
                    ? prototype.Object.Spawn(poolTransform).Get<PooledObject>()
                    : waiting.InstantiatePrefab<PooledObject>(PrefabID, key = FreeKeyAfter(key, waiting));
                copy?.Object.Active = false;
                copy?.poolTransform = poolTransform;
            }
        }

        /// <summary>
        /// The next copy, switched off and counted as in use; null, and nothing changes, when it has no such component.
        /// </summary>
        public PooledObject? GetObject<T>() where T : class
        {
            if (total == 0)
            {
                Log.Error("Pooling system attempting to recycle an active pooled object, but none found. "
                    + "This shouldn't be possible");
                return null;
            }

            var next = poolTransform.Children.Count > 0 ? poolTransform.Children[^1] : activeTransform.Children[0];
            var copy = next.Get<T>() == null ? null : next.Get<PooledObject>();
            copy?.PutAwayUnder(activeTransform);
            return copy;
        }

        private static TolvSerializedGameObject NamedChild(TolvSerializedGameObject parent, string name, int key)
        {
            var child = parent.serializedChildren[key] ?? parent.serializedChildren.CreateChildObject(name, key);
            child.saveName = true;
            return child;
        }

        private int FreeKeyAfter(int key, TolvSerializedGameObject waiting)
        {
            var inUse = activeTransform.Require<TolvSerializedGameObject>().serializedChildren;
            do
                key++;
            while (inUse[key] != null || waiting.serializedChildren[key] != null);
            return key;
        }
    }
}
