using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Three targets, plain, armoured and shielded, each with a sign that tells how it is doing.</summary>
internal static class DummyStation
{
    private const float k_Spacing = 2.4f;

    public static SceneObject Build(Yard yard)
    {
        var pockets = new FpsInventoryQuickSwitch { m_StartingItems = [YardItems.Armour(yard)] };
        var armoured =
            Dummy("Armoured", Vector3.Zero, pockets, new ArmouredDamageHandler { m_InventoryKey = FpsInventoryKey.ArmourBody });
        pockets.m_WieldableRoot = armoured.AddChild(new("Pockets", components: [new TolvSerializedGameObject()])).Transform;
        return new("Dummies", children:
        [
            Dummy("Plain", Vector3.Left * k_Spacing, new BasicDamageHandler()),
            armoured,
            Dummy("Shielded", Vector3.Right * k_Spacing, new ShieldManager { m_Shield = 50f, m_StepCapacity = 50f },
                new ShieldedDamageHandler()),
        ]);
    }

    /// <summary>It recovers from whatever it survives.</summary>
    public static SceneObject Dummy(string name, Vector3 at, params Component[] protection) =>
        new(name, at, angles: Vector3.Up * 180f, components:
        [
            new TolvSerializedGameObject(),
            new BoxCollider { Size = new(0.6f, 1.54f, 0.1f), Center = Vector3.Up * 0.77f },
            new SimpleSurface { m_Surface = FpsSurfaceMaterial.Wood },
            new RechargingHealthManager(),
            .. protection,
        ], children:
        [
            YardProps.Look("props/practice-target", tint: Color.Hex(0x7F9CD8)),
            YardProps.Sign(name, Vector3.Up * 2.1f, 0.28f),
            YardProps.Sign("", Vector3.Up * 1.8f).With(new ConditionSign()),
        ])
        { Layer = PhysicsFilter.LayerIndex.DynamicProps };

    private sealed class ConditionSign : Component
    {
        protected override void OnLate(float dt) => Require<WorldText>().Text = Condition(Transform.Parent!);

        private static string Condition(Transform target) =>
            $"health {target.Get<IHealthManager>()?.health:F0}"
            + (target.Get<IShieldManager>() is { } shield ? $"  ·  shield {shield.shield:F0}" : "")
            + (target.Get<IInventory>() is { } bag
                ? $"  ·  armour {bag.GetItem(FpsInventoryKey.ArmourBody)?.quantity ?? 0}"
                : "");
    }
}
