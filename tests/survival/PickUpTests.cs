/*
 * Checks how loose items reach the backpack by key, trigger, tap and on-screen button, and what
 * the cursor and hint say on the way. Each test stands the player up with Stand or StandWithTouch,
 * lays items out, turns the view and feeds input, then lets frames run before it reads the result.
 * Carried lists what the backpack and weapon panels hold, Loose what still lies about, both as
 * strings. Face and Touch aim and tap for the touch-screen tests.
 */
using Vantrel.Survival;
using static Vantrel.Kit.Widgets;
using static Vantrel.Levels.DepotItems;

namespace Vantrel.Tests;

public sealed class PickUpTests : KitTest
{
    private static readonly Vector3 s_Ahead = new(0f, 0f, 1.4f);

    [Fact]
    public void TheKeyTakesWhatTheCursorNamesThroughAZoneAndNotTheBoxBehindIt()
    {
        Stand(emptyHanded: true);
        AddBox(Create(Scrap));
        // The zone stands at z 0.8, nearer than the water at z 1.6, so the look has to pass
        // through it to find the item.
        World.Add(Levels.DepotProps.Zone("Zone", Vector3.Up + Vector3.Forward * 0.8f, new(2f, 2f, 0.2f)));
        var water = World.Add(Lying(Water, new(0f, 0f, 1.6f))).Require<Item>();
        var pickUps = 0;
        water.onPickupEvent.Add(() => pickUps++);

        Me.LookAt(water.Transform.Position + Vector3.Up * 0.1f);
        Assert.Equal((Water, true), (World.TextOf("UseCursor/Text"), UseObjects.useState));
        World.Tap(Key.F);

        // One pickup event and a closed inventory show that the key went to the water and did not
        // open the box as well.
        Assert.Equal(("Water at 0,0", 1, false), (Carried(), pickUps, InventoryManager.showInventory));
        // With the water gone, the same line of sight ends at the box.
        Assert.Equal(("Inspect", false), (World.TextOf("UseCursor/Text"), UseObjects.useState));
        Me.LookAt(Vector3.Right * 10f);
        Assert.False(World.IsShown("UseCursor"));
    }

    [Fact]
    public void WithAFullGridAnItemStaysAndAMessageSaysWhyButAWeaponGoesIntoItsPanel()
    {
        Stand();
        // AddItem returns false once nothing more fits, which ends the loop with a full grid.
        while (Bag.AddItem(Create(Scrap)))
            World.RunFrames();

        Me.Use(World.Add(Lying(Food, s_Ahead)));
        Assert.Equal(("Food", "No room in the backpack"), (Loose(), Me.Message));
        // The wait lets the first message fade, so the empty message below proves that the rifle
        // brought up none of its own.
        World.Run(5f);
        Me.Use(World.Add(Lying(Rifle, s_Ahead + Vector3.Right)));

        Assert.Equal(("Food", ""), (Loose(), Me.Message));
        Assert.EndsWith("Rifle at 100,100; Pistol at 200,200", Carried());
        AssertCellsMatchItems();
    }

    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    [InlineData(240)]
    public void APressForTheTriggerCountsOnceAtAnyFrameRate(int framesASecond)
    {
        // The trigger sphere has radius 2: the food, 1 to the left, is inside it and the water, 5
        // to the left, is not.
        Stand(emptyHanded: true, change: player =>
        {
            player.RequireInChildren<PickupItem>().interactionType = InteractionType.triggerPickup;
            var reach = player.RequireChild("Player").AddChild(new("Reach"));
            reach.With(new SphereCollider { Radius = 2f, IsTrigger = true }).Layer = Create(Food).Object.Layer;
        });
        World.Add(Lying(Food, Vector3.Left));
        World.Add(Lying(Water, Vector3.Left * 5f));
        World.FrameTime = 1f / framesASecond;
        World.Run(0.3f);

        InputFeed.Tap(Key.F);
        World.Run(0.3f);

        Assert.Equal(("Food at 0,0", "Water"), (Carried(), Loose()));
        // Single with a value demands exactly one equal entry, so handling the press twice would
        // show here.
        Assert.Single(World.Logged, "Other item equal null"); // the floor
        Assert.Single(World.Logged, "Other item has item component");
    }

    [Theory]
    [InlineData(InteractionType.clickToPickup, "Medkit at 0,0")]
    [InlineData(InteractionType.raycastFromCamera, "")]
    public void ATapOnAnItemTakesItInItsMode(InteractionType mode, string carried)
    {
        StandWithTouch();
        Scenes.FindFirst<PickupItem>()!.interactionType = mode;
        // The view faces s_Ahead and the medkit lies 0.6 to its right, so the place of the tap
        // must find it, not the centre of the screen.
        var medkit = World.Add(Lying(Medkit, s_Ahead + Vector3.Right * 0.6f));
        Face(s_Ahead);

        Touch(Camera.Main!.WorldToScreen(medkit.Transform.Position).XY);

        Assert.Equal(carried, Carried());
    }

    [Fact]
    public void OnATouchScreenAButtonTakesAndSearchesAndTheJoystickWalks()
    {
        StandWithTouch();
        AddBox(Create(Scrap));
        Face(World.Add(Lying(Medkit, Vector3.Forward)).Transform.Position);

        World.Tap(Key.F);
        // With touch input on, the key does nothing.
        Assert.Equal("", Carried());
        World.Press("UseButton");
        // This point is at the box behind the medkit, so the same button now searches instead of
        // taking.
        Face(new(0f, 0.3f, 2f));
        World.Press("UseButton");
        World.RunFrames(2);
        Assert.Equal("Medkit at 0,0; Scrap at 9000,9000", Carried());
        Assert.Equal((false, false), (World.IsShown("UseButton"), World.IsShown("LookPanel")));

        Bag.inventoryManager!.MobileToggle();
        InputManager.joystickInputVector = -Vector2.UnitX;
        World.Run(1f);
        Assert.Equal((true, true, false), (Me.Controller.CheckMovement(), World.IsShown("LookPanel"), Input.CursorCaptured));
        Assert.True(Me.Position.X < -2f);
    }

    [Fact]
    public void TheHintSaysSearchOnlyAtABox()
    {
        Stand();
        var (box, pickup) = (AddBox(), Scenes.FindFirst<PickupItem>()!);
        pickup.itemNameTooltip = Label("Hint", "", Fill).Require<UiText>();
        pickup.interactionType = InteractionType.clickToPickup;
        // An interval of zero keeps the hint up to date while the view turns.
        pickup.Every(0f, pickup.InspectLootBoxWithRaycast);

        Me.LookAt(box.Transform.Position + Vector3.Up * 0.3f);
        Assert.Equal("Search", pickup.itemNameTooltip.Text);
        World.Tap(Key.F);

        Assert.Equal((box, ""), (Bag.activeLootBox, pickup.itemNameTooltip.Text));
    }

    private void StandWithTouch() => Stand(emptyHanded: true, change: player =>
    {
        player.Require<InputManager>()._useMobileInput = true;
        var panel = Group("LookPanel", Fill).With(new TouchPickupInventoryItem());
        player.AddChild(Canvas("Touch", [panel, Button("UseButton", "Use", At(0f, 0f, 100f, 100f))]));
        // The manager gets the same panel that is on the canvas, so IsShown("LookPanel") reads
        // what the manager switches.
        player.RequireInChildren<InventoryManager>().mobileLookPanel = panel;
    });

    private void Face(Vector3 point)
    {
        // Only the pitch is set, so the point should lie straight ahead, at x 0, to end up in the
        // centre.
        Me.Controller.targetDirection.X = Quaternion.Looking(point - Camera.Main!.Transform.Position).Angles.X;
        World.RunFrames(2);
    }

    private void Touch(Vector2 pixel)
    {
        InputFeed.FingerDown(1, pixel);
        // The finger goes down and up before a frame runs, which makes this the shortest possible
        // tap.
        InputFeed.FingerUp(1, pixel);
        World.RunFrames(2);
    }
}
