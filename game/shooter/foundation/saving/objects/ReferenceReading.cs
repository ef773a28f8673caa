/*
 * Turns a stored path of numbers back into a live object or component. Find reads the path, Follow
 * walks it from the scene down through the keys of the save objects, and the public methods take
 * what they need from the save object it reaches. The objects must exist by then, so these calls
 * belong in the property pass of a load, after the hierarchy pass.
 */
using System.Diagnostics.CodeAnalysis;

namespace Vantrel.Shooter;

/// <summary>
/// Follows the paths of <see cref="ReferenceWriting"/>. One that was null, or leads nowhere, gives false and null.
/// </summary>
public static class ReferenceReading
{
    extension(ITolvDeserializer reader)
    {
        /// <summary>The output may be of an interface.</summary>
        public bool TryReadComponentReference<T>(
            TolvSerializationKey key, [NotNullWhen(true)] out T? output, TolvSerializedGameObject? pathFrom) where T : class
        {
            // Splits the component's id off the end: [0, 7, 12, 55] follows [0, 7, 12] and looks
            // for id 55 there, while [55] alone looks on pathFrom's object. An empty path has no
            // id and gives null, as does a component that is not a T.
            output = reader.TryReadValues(key, out int[]? path) && path is [.. var toObject, var id]
                ? Follow(toObject, pathFrom)?.Object.Components.FirstOrDefault(component => ComponentIds.Of(component) == id) as T
                : null;
            return output != null;
        }

        public bool TryReadTransformReference(
            TolvSerializationKey key, [NotNullWhen(true)] out Transform? output, TolvSerializedGameObject? pathFrom) =>
            (output = Find(reader, key, pathFrom)?.Transform) != null;

        public bool TryReadGameObjectReference(
            TolvSerializationKey key, [NotNullWhen(true)] out SceneObject? output, TolvSerializedGameObject? pathFrom) =>
            (output = Find(reader, key, pathFrom)?.Object) != null;

        public bool TryReadTolvSerializedGameObjectReference(
            TolvSerializationKey key, [NotNullWhen(true)] out TolvSerializedGameObject? output,
            TolvSerializedGameObject? pathFrom) =>
            (output = Find(reader, key, pathFrom)) != null;
    }

    private static TolvSerializedGameObject? Find(ITolvDeserializer reader, int key, TolvSerializedGameObject? from) =>
        reader.TryReadValues(key, out int[]? path) && path != null ? Follow(path, from) : null;

    private static TolvSerializedGameObject? Follow(int[] path, TolvSerializedGameObject? from)
    {
        // An empty path means pathFrom itself; a single number is a scene without a key and leads
        // nowhere.
        if (path is not [var sceneHash, var topKey, .. var keysBelow])
            return path.Length == 0 ? from : null;

        // A caller without a save object of its own means the main scene.
        var ownScene = from == null ? SceneSaveInfo.currentActiveScene : from.serializedScene;
        var found = (sceneHash == 0 ? ownScene : TolvSerializedScene.GetByPathHash(sceneHash))?.sceneObjects[topKey];
        foreach (var key in keysBelow)
            found = found?.serializedChildren[key];
        return found;
    }
}
