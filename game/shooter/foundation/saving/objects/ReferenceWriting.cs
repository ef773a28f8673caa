/*
 * Turns a reference into a path that ReferenceReading can follow. The public methods share Write,
 * which checks the key and the source, asks FaultOf whether the target can be reached through
 * saved objects, and builds the path with PathTo. A fault is logged and gives false, with nothing
 * stored under the key; a missing value is no fault and is stored as a null path.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Saves a reference as a path of numbers: the scene (0 for that of <c>pathFrom</c>), the keys of the save objects from its
/// top down, and for a component its id. Scene and keys are left out for <c>pathFrom</c>'s own object.
/// </summary>
public static class ReferenceWriting
{
    private const string k_NoSaveObject = "with a TolvSerializedGameObject behaviour on the same object";
    private const string k_NotSaved =
        "because attached TolvSerializedGameObject is not serialized by a parent object or in the root of a serialized scene";

    extension(ITolvSerializer writer)
    {
        /// <summary>The value may be held through an interface.</summary>
        public bool WriteComponentReference(TolvSerializationKey key, object? value, TolvSerializedGameObject? pathFrom) =>
            value is null or Component
                ? Write(writer, key, (Component?)value, pathFrom, isComponent: true)
                : Fail("Parameter is not a component");

        public bool WriteTransformReference(TolvSerializationKey key, Transform? value, TolvSerializedGameObject? pathFrom) =>
            Write(writer, key, value, pathFrom);

        public bool WriteGameObjectReference(TolvSerializationKey key, SceneObject? value, TolvSerializedGameObject? pathFrom) =>
            Write(writer, key, value, pathFrom);

        public bool WriteTolvSerializedGameObjectReference(
            TolvSerializationKey key, TolvSerializedGameObject? value, TolvSerializedGameObject? pathFrom) =>
            Write(writer, key, value, pathFrom);
    }

    private static bool Write(
        ITolvSerializer writer, TolvSerializationKey key, SceneElement? value, TolvSerializedGameObject? from,
        bool isComponent = false)
    {
        if (!key.isValid)
            return Fail("Invalid key when writing component reference (cannot be null or empty)");
        if (!from.Exists())
            return Fail("Invalid parameters when writing component reference");

        List<int>? path = null;
        // A value that is null or no longer exists skips the checks, so path stays null and the
        // call still returns true.
        if (value.Exists())
        {
            var target = value.Get<TolvSerializedGameObject>();
            if (FaultOf(value, target, from, isComponent) is { } fault)
                return Fail(fault);

            path = PathTo(target!, from);
            // Goes last, where the reader splits it off; for a component on pathFrom's own object
            // it is the whole path.
            if (isComponent)
                path.Add(ComponentIds.Of((Component)value));
        }

        writer.WriteValues(key, path);
        return true;
    }

    /// <summary>
    /// Null means no fault. The order of the arms matters: a reference within pathFrom's own object
    /// passes before the scene checks, as its path names no scene, and for other targets both
    /// scenes are known to be set before PathTo uses them.
    /// </summary>
    private static string? FaultOf(
        SceneElement value, TolvSerializedGameObject? target, TolvSerializedGameObject from, bool isComponent) =>
        target switch
        {
            null when isComponent => $"Can only write component references for components {k_NoSaveObject}: {value.Object.Name}",
            null =>
                $"Can only write {(value is Transform ? "transform" : "GameObject")} references for transforms {k_NoSaveObject}",
            _ when target == from => null,
            { serializedScene: null } => "Cannot write reference because the target object is not in a valid serialized scene.",
            _ when from.serializedScene == null =>
                "Cannot write reference because the source object is not in a valid serialized scene.",
            { willBeSerialized: false } when isComponent => $"Cannot write component reference {k_NotSaved}: {value.Object.Name}",
            { willBeSerialized: false } => $"Cannot write reference {k_NotSaved}.",
            _ => null,
        };

    private static List<int> PathTo(TolvSerializedGameObject target, TolvSerializedGameObject from)
    {
        if (target == from)
            return [];

        // Starts with the scene, then puts each key at index 1 while climbing, so the topmost key
        // ends up first. For key 12 below key 7 in the same scene the path grows as [0], [0, 12],
        // [0, 7, 12].
        List<int> path = [target.serializedScene == from.serializedScene ? 0 : target.serializedScene!.hashedPath];
        for (var level = target; level != null; level = level.GetParent())
            path.Insert(1, level.serializationKey);
        return path;
    }

    private static bool Fail(string message)
    {
        Log.Error(message);
        return false;
    }
}
