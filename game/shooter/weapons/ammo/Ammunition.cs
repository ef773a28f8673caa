/*
 * Defines one shared SharedAmmoType for each kind of round, with its inventory key, name and
 * carrying limit, and builds item templates from them. Kind fills the static fields once; Rounds
 * makes a new object at each call, which refers to the shared type.
 */
namespace Vantrel.Shooter;

/// <summary>The kinds of ammunition that the player carries.</summary>
public static class Ammunition
{
    public static readonly SharedAmmoType Rifle = Kind(FpsInventoryKey.Ammo556mm, "Rifle rounds", most: 150);
    public static readonly SharedAmmoType Pistol = Kind(FpsInventoryKey.Ammo9mm, "Pistol rounds", most: 90);
    public static readonly SharedAmmoType Shotgun = Kind(FpsInventoryKey.Ammo12gauge, "Shells", most: 36);
    public static readonly SharedAmmoType Sniper = Kind(FpsInventoryKey.Ammo762mm, "Sniper rounds", most: 25);
    public static readonly SharedAmmoType Launcher = Kind(FpsInventoryKey.AmmoReserved01, "Launcher rounds", most: 40);

    /// <summary>A new template of an inventory item that holds so many rounds.</summary>
    public static FpsInventoryAmmo Rounds(SharedAmmoType type, int count) =>
        new SceneObject(type.printableName)
            .With(new TolvSerializedGameObject { m_PrefabStrongID = NameHash.Of(type.printableName) })
            .Add(new FpsInventoryAmmo { m_AmmoType = type, m_Quantity = count });

    private static SharedAmmoType Kind(int id, string name, int most) =>
        new() { m_InventoryID = id, m_PrintableName = name, m_MaxQuantity = most };
}
