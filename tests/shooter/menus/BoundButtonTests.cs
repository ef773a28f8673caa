/*
 * Checks that a button given a new key acts on that key in the running game. The table s_Rows
 * pairs buttons with a value to watch and, where needed, a preparation; the theory takes one
 * button at a time, rebinds it, holds the new key and waits for the value to change. A second test
 * compares the table with the rows on the bindings page, and the last two cover the key that hides
 * the widgets and the label on a stack.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using static Vantrel.Engine.Key;
using Button = Vantrel.Shooter.FpsInputButton;

namespace Vantrel.Tests;

public sealed class BoundButtonTests : IDisposable
{
    /// <summary>
    /// None of the preparations in the table presses this key, so a change after it goes down comes
    /// from the rebound button.
    /// </summary>
    private const Key k_NewKey = Insert;

    // What is watched must change while the button's new key is held.
    private static readonly Row[] s_Rows =
    [
        new([Button.Forward, Button.Backward, Button.Left, Button.Right], world => Speed(world) > 1f),
        new([Button.Sprint, Button.SprintToggle], world => MathF.Round(Speed(world)), Walk),
        new([Button.Jump, Button.Crouch, Button.CrouchToggle], _ => MathF.Round(Eye.Y, 1)),
        new([Button.LeanLeft, Button.LeanRight], _ => MathF.Round(Eye.X, 1)),
        new([Button.Use], _ => Scenes.Current, world => world.Face(ReloadStation.Name)),
        new([Button.PrimaryFire], world => world.Firearm.reloader!.currentMagazine),
        new([Button.Reload], world => world.Firearm.reloader!.isReloading, world => world.Hold(0.3f, MouseLeft)),
        new([Button.Aim, Button.AimToggle], world => world.Firearm.aimToggleHold!.on),
        new([Button.SecondaryFire], world => InHand(world)!.Require<IMeleeWeapon>().blocking, world => world.Tap(Digit6)),
        new([Button.Flashlight], world => InHand(world)!.RequireInChildren<IWieldableFlashlight>().on,
            world => world.Wield("Torch")),
        new([Button.Ability], _ => Clock.Scale < 1f),
        new([Button.Quickslot2, Button.PrevWeapon, Button.NextWeapon, Button.DropWeapon, Button.Holster], InHand),
        new([Button.Quickslot1, Button.SwitchWeapon], InHand, world => world.Tap(Digit2)),
        new([Button.QuickMenu], world => world.IsShown("Head bob")),
        new([Button.QuickSave], _ => SaveGameManager.hasAvailableSaves),
        new([Button.QuickLoad], _ => Scenes.Current.Name, world => world.Tap(F5)),
    ];

    private readonly TestWorld m_World = new();

    /// <summary>
    /// Hands over names so that a failing case is readable; the test turns the name back into the
    /// button's index.
    /// </summary>
    public static TheoryData<string> Buttons => [.. s_Rows.SelectMany(row => row.Buttons).Select(button => Button.names[button])];

    private static Vector3 Eye => Camera.Main!.Transform.Position;

    public void Dispose() => m_World.Dispose();

    [Theory]
    [MemberData(nameof(Buttons))]
    public void AButtonWithARowActsOnItsNewKey(string name)
    {
        var button = Button.names.ToList().IndexOf(name);
        var row = s_Rows.Single(row => row.Buttons.Contains(button));
        Enter(YardScene.Name);
        m_World.Bind(button, k_NewKey);
        row.Prepare?.Invoke(m_World);
        // Leaves time for the rebinding and the preparation to settle. The value must then hold
        // still for another half second, otherwise a change already under way would pass for the
        // effect of the key.
        m_World.Run(1.5f);
        var before = row.Watched(m_World);
        m_World.Run(0.5f);
        Assert.Equal(before, row.Watched(m_World));

        InputFeed.KeyDown(k_NewKey);
        m_World.RunUntil(() => !Equals(before, row.Watched(m_World)), seconds: 1f);
    }

    [Fact]
    public void NoOtherButtonHasARow()
    {
        m_World.Load(MainMenuScene.Name);
        m_World.Press("Options", "Key bindings");

        // The quick slots are added as a range because the table tries only two of them, and the
        // union drops those two from the count. A new row on the page fails this test until its
        // button is in the table.
        var tried = s_Rows.SelectMany(row => row.Buttons).Union(Enumerable.Range(Button.Quickslot1, 10));
        Assert.Equal(tried.Order(), Scenes.FindAll<MultiInputKeyBinding>([]).Select(row => row.button.value).Order());
    }

    [Fact]
    public void TheHudsKeyLeavesItAloneWhileAButtonHasItAndBringsItBack()
    {
        Enter(YardScene.Name);
        m_World.Tap(Quote);
        Assert.False(m_World.IsShown("Widgets"));

        // Giving Quote to Reload has to show the widgets again, since the key that hid them no
        // longer can. Once Reload is back on R, Quote hides them as before.
        m_World.Bind(Button.Reload, Quote);
        Assert.True(m_World.IsShown("Widgets"));
        m_World.Tap(Quote);
        Assert.True(m_World.IsShown("Widgets"));

        m_World.Bind(Button.Reload, R);
        m_World.Tap(Quote);
        Assert.False(m_World.IsShown("Widgets"));
    }

    [Fact]
    public void AStacksCapShowsItsNewKey()
    {
        Enter("YardStacked");
        m_World.Bind(Button.Quickslot1, K);

        Assert.Equal("K", m_World.TextOf("Stacks"));
    }

    /// <summary>
    /// Null when nothing is selected, which also counts as a change for the rows that watch it.
    /// </summary>
    private static SceneObject? InHand(TestWorld world) => world.Player.quickSlots!.selected?.Object;

    private static float Speed(TestWorld world) => world.Player.motionController!.characterController.velocity.Length();

    private static void Walk(TestWorld world) => InputFeed.KeyDown(W);

    private void Enter(string scene)
    {
        m_World.Enter(scene);
        m_World.Run(1f);
    }

    /// <summary>
    /// Watched values are boxed and compared with Equals, so the table rounds speeds and positions
    /// to keep small movements from counting. Prepare runs after the new key is bound.
    /// </summary>
    private sealed record Row(int[] Buttons, Func<TestWorld, object?> Watched, Action<TestWorld>? Prepare = null);
}
