namespace Vantrel.Shooter;

/// <summary>The kinds of ammunition that the player carries.</summary>
public static class Ammunition
{
    public static readonly SharedAmmoType Rifle =
        new() { m_InventoryID = FpsInventoryKey.Ammo556mm, m_PrintableName = "Rifle rounds", m_MaxQuantity = 150 };

    public static readonly SharedAmmoType Pistol =
        new() { m_InventoryID = FpsInventoryKey.Ammo9mm, m_PrintableName = "Pistol rounds", m_MaxQuantity = 90 };

    /// <summary>A new template of an inventory item that holds so many rounds.</summary>
    public static FpsInventoryAmmo Rounds(SharedAmmoType type, int count) =>
        new SceneObject(type.printableName, components: [new TolvSerializedGameObject { m_PrefabStrongID = NameHash.Of(type.printableName) }])
            .Add(new FpsInventoryAmmo { m_AmmoType = type, m_Quantity = count });
}
