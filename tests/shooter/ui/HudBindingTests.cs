/*
 * Checks that widgets follow the living character and let go of what is gone, and that the HUD
 * shows only when it may. The respawn test reads fields by reflection to find references in both
 * directions: widgets that hold destroyed objects, and dead characters whose events still lead to
 * widgets. The other tests cover a missing watcher, hiding by menu, camera or key, and the order
 * in which a wieldable widget is attached and detached.
 */
using System.Reflection;
using Vantrel.Levels;
using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class HudBindingTests : HudStage
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterAHundredRespawnsEveryWidgetFollowsTheLivingCharacterAndNoneHoldsADeadOne(bool stacked)
    {
        Carrier.InYard(m_World, stacked ? InventoryKind.Stacked : InventoryKind.QuickSwitch);
        var hud = m_World.Widget("Hud");
        // Inactive components are counted too, so a widget that were added at each respawn would
        // be noticed even while hidden.
        var widgetCount = hud.GetAllInChildren<Component>([], includeInactive: true).Count;
        List<Component> dead = [];
        for (var life = 0; life < 100; life++)
        {
            // Collected before the kill, because afterwards m_World.Player leads to the next
            // character and the old parts could no longer be reached.
            dead.AddRange(m_World.Player.GetAllInChildren<Component>([], includeInactive: true));
            m_World.MovePlayer(new(3f, 0f, -6f));
            m_World.KillPlayer();
            Assert.True(m_World.IsShown("DeathNotice"));
            GameSceneController.fsm!.SpawnPlayer();
            m_World.RunFrames(3);
        }

        var widgets = hud.GetAllInChildren<Component>([], includeInactive: true);
        Assert.Equal(widgetCount, widgets.Count);
        // Looks at values held directly in a field. A destroyed object inside a list or an array
        // would not be found this way.
        Assert.DoesNotContain(widgets.SelectMany(FieldsOf), held => held is SceneElement { IsDestroyed: true });
        // An event keeps its subscribers in a delegate field, so the targets of those delegates
        // are the objects that a dead component would still call. A handler that captures locals
        // has a closure as its target and is not matched with its widget.
        Assert.Empty(dead.SelectMany(FieldsOf).OfType<Delegate>().SelectMany(handlers => handlers.GetInvocationList())
            .Select(handler => handler.Target).Intersect(widgets));

        // After the last respawn the values are set on the living character, and each has to reach
        // its widget. Stamina of 25 fills a quarter of its bar.
        Health.health = 37f;
        m_World.Player.Require<IStaminaSystem>().SetStamina(25f);
        m_World.Player.Require<ISlowMoSystem>().charge = 0.5f;
        Inventory.GetItem(FpsInventoryKey.Ammo556mm)!.quantity = 12;
        Assert.Equal(("37", 0.25f, 0.5f, "12"),
            (m_World.TextOf("Health"), Share("Stamina"), Share("SlowMotion"), m_World.TextOf("Rounds")));
        Assert.False(m_World.IsShown("DeathNotice"));
    }

    [Theory]
    [InlineData(true, "NOT the object with the HUD component")]
    [InlineData(false, "in the parent heirarchy")]
    public void AWidgetWithoutAWatcherAboveItComplainsAndStaysUnbound(bool watcherBesideIt, string complaint)
    {
        var health = HudWidgets.Health();
        // A watcher on the widget's own object does not count, it has to sit on one above. The two
        // cases differ in the complaint, and in both the text stays empty though a character
        // spawns.
        if (watcherBesideIt)
            health.Add(new SoloPlayerCharacterEventWatcher());
        m_World.Add(Widgets.Canvas("Stray", [health]));
        Spawn();

        Assert.EndsWith(complaint, Assert.Single(m_World.TakeErrors()));
        Assert.Equal("", m_World.TextOf("Stray/Health"));
    }

    [Fact]
    public void TheHudNeedsACameraAndNoMenuThatHidesIt()
    {
        HudHider.HideHUD(); // there is none yet
        Screen();
        Assert.False(m_World.IsShown("Hud"));
        Spawn();
        Assert.True(m_World.IsShown("Health"));

        HudHider.HideHUD();
        Assert.False(m_World.IsShown("Hud"));
        // Two conditions now hide the HUD. ShowHUD lifts only the menu's, so it must stay hidden
        // until the camera is looked through again.
        m_World.Player.fpCamera!.LookThrough(false);
        HudHider.ShowHUD();
        Assert.False(m_World.IsShown("Hud"));
        m_World.Player.fpCamera.LookThrough(true);
        Assert.True(m_World.IsShown("Health"));
    }

    [Fact]
    public void OnePressOfTheKeyFlipsEveryToggleAndLaterOnesFollow()
    {
        SceneObject Toggled()
        {
            var hud = new SceneObject("Hud");
            m_World.Add(new SceneObject("Toggle", components: [new HudToggle { m_HudObject = hud }], children: [hud]));
            m_World.RunFrames();
            return hud;
        }

        SceneObject first = Toggled(), second = Toggled();
        m_World.Tap(Key.Quote);
        // The third toggle is created after the key was pressed and must start out hidden like the
        // others, so the state is shared and not kept by each toggle.
        Assert.Equal((false, false, false), (first.Active, second.Active, Toggled().Active));
        m_World.Tap(Key.Quote);
        Assert.Equal((true, true), (first.Active, second.Active));
    }

    [Fact]
    public void AWieldableWidgetIsDetachedBeforeItIsAttachedAgain()
    {
        var widget = new NotingWidget();
        Screen([Widgets.Group("Noting", Widgets.Fill).With(widget)]);
        SpawnWith(Weapon(0), Weapon(1));
        // Drops the notes made while the player spawned, so the list holds only what the next
        // steps cause.
        widget.Notes.Clear();

        Inventory.SelectSlot(1);
        // Destroying the widget has to detach it from weapon 1 and reset it. The selection after
        // that must add no note, which shows that it has stopped listening.
        widget.Object.DestroyNow();
        Inventory.SelectSlot(0);

        Assert.Equal(["detach 0", "attach 1", "reset", "detach 1", "reset"], widget.Notes);
    }

    /// <summary>
    /// Walks up the base types one by one, because GetFields leaves out the private fields of a
    /// base type. Inherited fields that are not private come up more than once, which does no harm
    /// to the checks. The walk stops before Component, whose own private fields are not read.
    /// </summary>
    private static IEnumerable<object?> FieldsOf(Component component)
    {
        for (var type = component.GetType(); type != typeof(Component); type = type.BaseType!)
        {
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public))
                yield return field.GetValue(component);
        }
    }

    private sealed class NotingWidget : WieldableHudBase
    {
        public List<string> Notes { get; } = [];

        protected override void AttachToSelection(FpsInventoryWieldable wieldable) => Notes.Add($"attach {wieldable.quickSlot}");

        protected override void DetachFromSelection(FpsInventoryWieldable wieldable) =>
            Notes.Add($"detach {wieldable.quickSlot}");

        protected override void ResetUI() => Notes.Add("reset");
    }
}
