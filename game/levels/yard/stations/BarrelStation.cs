using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A row of barrels, each within reach of the next, and a switch that sets the first one off.</summary>
internal static class BarrelStation
{
    public const string Help = """
        Shoot one, or press the
        detonator with {Use}
        Keep 4 m away
        """;

    private const int k_Barrels = 5;
    private const float k_Spacing = 1.6f;

    public static IEnumerable<SceneObject> Build(Yard yard)
    {
        var blast = Fireball.Create();
        yard.Pools.Add(new(blast.Require<PooledObject>(), k_Barrels));

        SceneObject[] barrels =
            [.. Enumerable.Range(0, k_Barrels).Select(i => Barrel(new((i - 2) * k_Spacing, 0f, 8f), blast))];
        var first = barrels[0].Require<ExplosiveObject>();
        void BlowUp() => first.OrNone()?.AddDamage(100f);

        return [.. barrels, LevelProps.Switch("Detonator", "to blow them up", new(0f, 0f, 2f), BlowUp)];
    }

    public static SceneObject Barrel(Vector3 at, PooledExplosion blast) =>
        new("Barrel", at, children: [LevelProps.Look("props/barrel", tint: Color.Hex(0xFF4838))], components:
        [
            new TolvSerializedGameObject(),
            new BoxCollider { Size = new(0.55f, 0.95f, 0.55f), Center = Vector3.Up * 0.475f },
            new SimpleSurface { m_Surface = FpsSurfaceMaterial.MetalHollowHeavy },
            new ExplosiveObject
            {
                m_Explosion = blast, m_Offset = Vector3.Up * 0.7f, m_Health = 15f,
                m_ExplosionDamage = 40f, m_ExplosionForce = 80f,
            },
        ])
        { Layer = PhysicsFilter.LayerIndex.DynamicProps };
}
