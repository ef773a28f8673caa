using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Three targets, plain, armoured and shielded, each with a plate that tells how it is doing.</summary>
internal static class DummyStation
{
    public const string Help = """
        {PrimaryFire} fires, {Aim} aims
        {Reload} reloads
        They heal unless you finish them
        """;

    private const float k_Spacing = 2.6f;
    private const float k_Distance = 5f;
    private const string k_LongestCondition = "health 100 · shield 50";

    public static IEnumerable<SceneObject> Build(Yard yard)
    {
        var pockets = new FpsInventoryQuickSwitch { m_StartingItems = [LevelItems.Armour(yard)] };
        var armoured = Dummy("Armoured", new(0f, 0f, k_Distance), pockets,
            new ArmouredDamageHandler { m_InventoryKey = FpsInventoryKey.ArmourBody });
        pockets.m_WieldableRoot = armoured.AddChild(new("Pockets", components: [new TolvSerializedGameObject()])).Transform;
        return
        [
            Dummy("Plain", new(-k_Spacing, 0f, k_Distance), new BasicDamageHandler()),
            armoured,
            Dummy("Shielded", new(k_Spacing, 0f, k_Distance), new ShieldManager { m_Shield = 50f, m_StepCapacity = 50f },
                new ShieldedDamageHandler()),
        ];
    }

    /// <summary>It faces whoever looks along z, and recovers from whatever it survives.</summary>
    public static SceneObject Dummy(string name, Vector3 at, params Component[] protection)
    {
        var plate = Signs.Stand($"{name}\n{k_LongestCondition}", new(0f, 2.25f, 0.35f));
        return new(name, at, components:
        [
            new TolvSerializedGameObject(),
            new CapsuleCollider { Radius = 0.27f, Height = 1.82f, Center = Vector3.Up * 0.91f },
            new SimpleSurface { m_Surface = FpsSurfaceMaterial.Wood },
            new RechargingHealthManager(),
            .. protection,
            new ConditionPlate { m_Text = plate.RequireInChildren<WorldText>() },
        ], children: [new("Figure", angles: Vector3.Up * 180f, children: [LevelProps.Look("props/dummy")]), plate])
        { Layer = PhysicsFilter.LayerIndex.DynamicProps };
    }

    private sealed class ConditionPlate : Component
    {
        internal WorldText m_Text = null!;

        private (int Health, int? Shield, int? Armour)? m_Shown;

        protected override void OnLate(float dt)
        {
            var now = (Health: (int)Require<IHealthManager>().health, Shield: (int?)Get<IShieldManager>()?.shield,
                Armour: Get<IInventory>() is { } bag ? bag.GetItem(FpsInventoryKey.ArmourBody)?.quantity ?? 0 : (int?)null);
            if (now == m_Shown)
                return;
            m_Shown = now;
            m_Text.Text = $"{Object.Name}\nhealth {now.Health}"
                + (now.Shield is { } shield ? $" · shield {shield}" : "")
                + (now.Armour is { } armour ? $" · armour {armour}" : "");
        }
    }
}
