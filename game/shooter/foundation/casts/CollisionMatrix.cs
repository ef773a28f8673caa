/*
 * Fills the engine's collision table from a short list of layer groups. Apply visits each pair of
 * layers once and asks IsListed in both directions, so an entry in k_Pairs needs to be written
 * only one way round.
 */
using static Vantrel.Shooter.PhysicsFilter.LayerIndex;

namespace Vantrel.Shooter;

/// <summary>Which layers bump into each other or set off each other's triggers. All others are only found by casts.</summary>
public static class CollisionMatrix
{
    private const int k_LayerCount = 32;

    private static readonly PhysicsFilter k_Building = PhysicsFilter.Of(Default, EnvironmentRough, MovingPlatforms, Doors);
    private static readonly PhysicsFilter k_LooseThings = PhysicsFilter.Of(DynamicProps, CharacterRagdoll, SmallDynamicObjects);

    private static readonly (PhysicsFilter These, PhysicsFilter Meet)[] k_Pairs =
    [
        (PhysicsFilter.Of(CharacterControllers),
            k_Building | PhysicsFilter.Of(Water, DynamicProps, CharacterControllers, TriggerZones)),
        (k_LooseThings, k_Building | k_LooseThings),
        (PhysicsFilter.Of(Effects), k_Building),
        (PhysicsFilter.Of(Default), k_Building),
    ];

    public static void Apply()
    {
        for (var layer = 0; layer < k_LayerCount; layer++)
        {
            // Ending at other == layer includes a layer against itself and makes 528 visits
            // instead of 1024. A pair that is not listed is set to false, so Apply also clears
            // what was set before.
            for (var other = 0; other <= layer; other++)
                Physics.SetLayersMeet(layer, other, IsListed(layer, other) || IsListed(other, layer));
        }
    }

    private static bool IsListed(int layer, int other) =>
        k_Pairs.Any(pair => pair.These.ContainsLayer(layer) && pair.Meet.ContainsLayer(other));
}
