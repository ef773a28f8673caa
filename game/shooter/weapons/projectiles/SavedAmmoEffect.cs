namespace Vantrel.Shooter;

/// <summary>
/// Saves which effect a projectile carries. A weapon that is dropped takes its effects with it, so a load finds those in a copy
/// of the weapon's template, which never enters a scene.
/// </summary>
internal static class SavedAmmoEffect
{
    private static readonly TolvSerializationKey k_AmmoEffectKey = new("ammoEffect");
    private static readonly TolvSerializationKey k_LostEffectKey = new("lostEffect"); // the template, and which of its effects

    public static void Write(ITolvSerializer writer, IAmmoEffect? effect, TolvSerializedGameObject tsgo)
    {
        if (effect is not Component { Object: var owner } || owner is { IsDestroyed: false, Scene: not null })
            writer.WriteComponentReference(k_AmmoEffectKey, effect, tsgo);
        else if (owner.GetAllInParents<TolvSerializedGameObject>([]).Find(saved => saved.prefabStrongID != 0) is { } weapon)
            writer.WriteValue(k_LostEffectKey, new Int2(weapon.prefabStrongID, EffectsOf(weapon.Object).IndexOf(effect)));
    }

    public static IAmmoEffect? Read(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (reader.TryReadComponentReference(k_AmmoEffectKey, out IAmmoEffect? effect, tsgo))
            return effect;

        return reader.TryReadValue(k_LostEffectKey, out Int2 lost) && TolvSerializedObjectFactory.GetPrefab(lost.X) is { } weapon
            ? EffectsOf(weapon.Object.Copy()).ElementAtOrDefault(lost.Y)
            : null;
    }

    private static List<IAmmoEffect> EffectsOf(SceneObject weapon) =>
        weapon.GetAllInChildren<IAmmoEffect>([], includeInactive: true);
}
