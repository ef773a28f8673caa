namespace Vantrel.Shooter;

/// <summary>Shows as many shells in the cylinder and on the loader as come out and go in.</summary>
public class CustomRevolverReloader : SimpleReloader
{
    private static readonly TolvSerializationKey k_BulletCountKey = new("bulletCount");

    internal SceneObject[] m_EmptyShells = [];
    internal SceneObject[] m_LoaderShells = []; // at least as many

    private int m_PreviousBulletCount;

    public int bulletCount
    {
        get;
        set
        {
            field = m_PreviousBulletCount = value;
            for (var i = 0; i < m_EmptyShells.Length; i++)
                m_EmptyShells[i].Active = m_LoaderShells[i].Active = i < value;
        }
    }

    public override Waitable Reload()
    {
        bulletCount = m_PreviousBulletCount;
        return base.Reload();
    }

    /// <summary>The spent shells are out: from here on those are seen that the reload will put in.</summary>
    public override void ManualReloadPartial() => bulletCount = Math.Min(m_MagazineSize, Reserve + currentMagazine);

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_BulletCountKey, m_PreviousBulletCount);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        if (reader.TryReadValue(k_BulletCountKey, out int saved))
            bulletCount = saved;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_PreviousBulletCount = m_StartingMagazine;
    }
}
