using Vantrel.Survival;

namespace Vantrel.Mission;

/// <summary>Marks a collider as part of a soldier, for bullets and the aim assist. He fills it in himself.</summary>
public sealed class PlayerHitTarget : Component
{
    public NPC? npc;
    public LootBox? lootBox;
}
