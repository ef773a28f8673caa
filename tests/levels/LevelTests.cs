using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>What the shell gives to a level.</summary>
public sealed class LevelTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(18f, 3.7f, false)] // on top of the wall
    [InlineData(20f, 3.7f, true)]
    [InlineData(0f, -20f, true)]
    public void WhoeverLeavesTheLevelComesBackUnhurt(float x, float y, bool comesBack)
    {
        m_World.Enter(CourseScene.Name);

        m_World.WalkFrom(new(x, y, -6f), yaw: 0f, seconds: 1.5f);

        Assert.Equal(comesBack, Vector3.Distance(CourseScene.Start, m_World.Player.Transform.Position) < 0.1f);
        Assert.Equal(100f, m_World.Player.healthManager!.health);
    }

    [Theory]
    [InlineData(CourseScene.Name)]
    [InlineData(YardScene.Name)]
    public void WhatTheMissionLeftBehindChangesNothingAndTheProfileStays(string level)
    {
        m_World.EnterMission(floor: 3);
        (GameVar.noOfLives, GameVar.doFire) = (0, true);
        var profile = File.Exists(Profile) ? File.ReadAllText(Profile) : null;

        m_World.Enter(level);
        m_World.AwaitNextLife(m_World.Player.Kill);
        m_World.Run(2f);

        Assert.Equal((true, 30), (m_World.Player.isAlive, m_World.Firearm.reloader!.currentMagazine));
        Assert.Null(Scenes.FindFirst<PointerBlocker>());
        Assert.Equal(profile, File.Exists(Profile) ? File.ReadAllText(Profile) : null);
    }

    [Fact]
    public void AllSlotsFitOnTheScreenAndTheWheelReachesThoseWithoutAKey()
    {
        var inventory = Carrier.InYard(m_World);
        Assert.Equal("1 2 6", string.Join(' ', Slots().Select(slot => slot.m_SlotText.Text)));

        foreach (var free in Enumerable.Range(0, 21).Where(slot => inventory.GetSlotItem(slot) == null))
            inventory.AddItem(Carrier.Weapon(free).Live());
        m_World.Run(1f); // the last of them is drawn
        inventory.SelectSlot(0);
        m_World.Run(1f);
        InputFeed.TurnWheel(-1f);
        m_World.Run(1f);

        Assert.Equal((21, 10), (Slots().Count, Slots().Count(slot => slot.m_SlotText.Object.Active)));
        Assert.Equal(20, Assert.Single(Slots(), slot => slot.selected).slotIndex);
        Assert.True(Slots().Min(slot => slot.UiRect.WorldArea.Min.Y) > m_World.Widget("Joystick").UiRect.WorldArea.Max.Y);
    }

    [Fact]
    public void StackedEverySlotHasAPlaceOfItsOwnInItsStack()
    {
        var yard = new Yard(InventoryKind.Stacked);

        var places = Enumerable.Range(0, 21).Select(slot => ((FpsInventoryWieldable)yard.NewSlotItem(slot)).m_QuickSlot);

        Assert.Equal([.. Enumerable.Range(0, 10), .. Enumerable.Range(10, 8), .. Enumerable.Range(20, 3)], places.Order());
    }

    [Fact]
    public void SignsAndSlotsFollowARebinding()
    {
        m_World.Enter(CourseScene.Name);
        foreach (var (button, key) in new[] { (FpsInputButton.Jump, Key.J), (FpsInputButton.Quickslot1, Key.K) })
        {
            FpsSettings.keyBindings.RebindInput(button, primary: true);
            m_World.RunFrames(2);
            m_World.Tap(key);
        }

        Assert.Contains(Scenes.FindAll<WorldText>([]), sign => sign.Text.Contains("[J] jumps"));
        Assert.Equal("K", Slots()[0].m_SlotText.Text);
    }

    private static string Profile => Path.Combine(DataFolder.Path, "preferences.json");

    private static List<HudQuickSlot> Slots() => [.. Scenes.FindAll<HudQuickSlot>([]).OrderBy(slot => slot.slotIndex)];
}
