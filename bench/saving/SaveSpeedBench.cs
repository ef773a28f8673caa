/*
 * Times a scene of 5,000 objects as it is written to memory and read back, and then the taking and
 * returning of pooled objects. SaveAndRead runs twice with one writer, so that the second round
 * shows the cost once writer and code have been used. TakeAndReturn compares a plain prototype
 * with one that carries a TolvSerializedGameObject. The scene must be loaded first, because
 * SaveAndRead works on the current active scene.
 */
using System.Diagnostics;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>How long a large scene takes to be collected and read, and what pools cost.</summary>
internal static class SaveSpeedBench
{
    private const int k_Objects = 5_000;
    private const int k_Takes = 100_000;

    public static void Run()
    {
        using var world = new Driver();
        // Serves twice: the Info object lists it among the scene's prefabs, and it is the
        // prototype of the "saved" pool at the end.
        var shell =
            new SceneObject("Shell", components: [new TolvSerializedGameObject { m_PrefabStrongID = 1 }]).Add(new PooledObject());
        Scenes.Define(new("Crowd", () =>
        [
            new("Info", components: [new SceneSaveInfo { m_Prefabs = [shell.Require<TolvSerializedGameObject>()] }]),
            .. Enumerable.Range(0, k_Objects).Select(_ =>
                new SceneObject("Thing").With(new TolvSerializedGameObject(), new Figures(), new Figures(), new Figures())),
        ]));
        world.Load("Crowd");

        var writer = new BinarySerializer();
        SaveAndRead("first time", writer);
        SaveAndRead("second time", writer);
        TakeAndReturn("plain", new SceneObject("Spark").Add(new PooledObject()));
        TakeAndReturn("saved", shell);
    }

    private static void SaveAndRead(string round, BinarySerializer writer)
    {
        // The reader is new in each round, unlike the writer. Tuple items are evaluated from left
        // to right, so the watch starts after the reader is made.
        var (scene, reader, watch) = (SceneSaveInfo.currentActiveScene!, new BinaryDeserializer(), Stopwatch.StartNew());
        using var file = new MemoryStream();
        writer.BeginSerialization();
        scene.WriteData(writer);
        writer.EndSerialization();
        writer.WriteToStream(file);
        var collected = watch.ElapsedMilliseconds;

        watch.Restart();
        // Writing left the stream at its end, where the reader would find nothing.
        file.Position = 0;
        reader.ReadFromStream(file);
        reader.BeginDeserialization();
        scene.ReadData(reader);
        Console.WriteLine($"{k_Objects:N0} objects with three components, {round}: collected in {collected} ms, "
            + $"read in {watch.ElapsedMilliseconds} ms, {file.Length / 1024} KB");
    }

    private static void TakeAndReturn(string kind, PooledObject prototype)
    {
        // One take and return before the counters start keeps the first object's creation out of
        // the figures.
        PoolManager.GetPooledObject<PooledObject>(prototype)!.ReturnToPool();
        var (bytes, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
        // Each object goes back before the next is taken, so this loop never has more than one
        // out.
        for (var i = 0; i < k_Takes; i++)
            PoolManager.GetPooledObject<PooledObject>(prototype, Vector3.One, Quaternion.Identity)!.ReturnToPool();
        // Until here the variable held the count at the start; now it becomes the difference.
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Console.WriteLine($"{k_Takes:N0} takes and returns, {kind} pool: {milliseconds:F0} ms, {bytes} bytes");
    }

    /// <summary>
    /// A small load of three value types. Each object carries three of these, 15,000 in all, and
    /// they share the static keys. Writing and reading must use the same key for the same field.
    /// </summary>
    private sealed class Figures : Component, ITolvSerializableComponent
    {
        private static readonly TolvSerializationKey k_HealthKey = new("health");
        private static readonly TolvSerializationKey k_CountKey = new("count");
        private static readonly TolvSerializationKey k_TargetKey = new("target");

        private float m_Health;
        private int m_Count;
        private Vector3 m_Target;

        public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
        {
            writer.WriteValue(k_HealthKey, m_Health);
            writer.WriteValue(k_CountKey, m_Count);
            writer.WriteValue(k_TargetKey, m_Target);
        }

        public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
        {
            reader.Read(k_HealthKey, ref m_Health);
            reader.Read(k_CountKey, ref m_Count);
            reader.Read(k_TargetKey, ref m_Target);
        }
    }
}
