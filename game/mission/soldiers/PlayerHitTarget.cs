namespace Vantrel.Mission;

/// <summary>Marks a collider as part of a soldier, for bullets, the aim assist and his friends. He fills it in himself.</summary>
public sealed class PlayerHitTarget : Component
{
    public NPC? npc;
    public LootBox? lootBox;
}
