/*
 * Gives the HUD tests a world with a floor, ways to build a screen and a player, and short
 * readings of the widgets. The test runner makes a new instance for each test, so no two share a
 * world. A test that needs its own screen calls Screen first, then Spawn or SpawnWith, which
 * builds the player from a template and the parts it is given.
 */
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>A floor and the player's screen, for the tests of its widgets.</summary>
public abstract class HudStage : IDisposable
{
    private protected readonly TestWorld m_World = new();

    protected HudStage()
    {
        ShooterStartUp.Run();
        Ground.Floor();
    }

    /// <summary>
    /// Looked up at each use, so after a respawn it is the inventory of the new character.
    /// </summary>
    private protected FpsInventoryBase Inventory => m_World.Player.Require<FpsInventoryBase>();

    private protected IHealthManager Health => m_World.Player.healthManager!;

    public void Dispose()
    {
        m_World.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Comes before the player, where the mission's screen is not enough.</summary>
    private protected void Screen(SceneObject[]? more = null, SceneObject? crosshair = null, SceneObject? slots = null) =>
        m_World.Add(Widgets.Canvas("Screen", [PlayerScreen.Create(more, crosshair, slots)]));

    private protected void Spawn(params Component[] parts)
    {
        // An inventory among the parts takes the place of the default one. It goes into the
        // template by itself and is left out of the other parts, or it would be added twice.
        var inventory = parts.OfType<FpsInventoryBase>().FirstOrDefault() ?? new FpsInventoryQuickSwitch();
        m_World.SpawnPlayer(template: PlayerTemplate.Build(inventory).With([.. parts.Where(part => part != inventory)]));
    }

    private protected void SpawnWith(params FpsInventoryItemBase[] items) =>
        Spawn(new FpsInventoryQuickSwitch { m_StartingItems = items });

    private protected static FpsInventoryWieldable Weapon(int slot, params Component[] parts)
    {
        var weapon = Carrier.Weapon(slot);
        weapon.m_DisplayImage = Texture.Load("mission/hud/weapons/rifle");
        weapon.Object.With(parts);
        return weapon;
    }

    private protected static T Find<T>() where T : Component => Scenes.FindFirst<T>(includeInactive: true)!;

    /// <summary>How full a meter is.</summary>
    private protected float Share(string meter) => m_World.Widget($"{meter}/Bar").Transform.LocalScale.X;

    /// <summary>Those of the widgets that are on the screen.</summary>
    private protected string Shown(params string[] names) => string.Join(' ', names.Where(m_World.IsShown));
}
