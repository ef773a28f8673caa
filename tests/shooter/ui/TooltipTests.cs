/*
 * Tests the tooltip, the key prompt and the hold bar that appear when the player looks at an
 * interactive object. Facing spawns the player, sets the object in front of the eyes and waits
 * until it is noticed; the tests then rename it, destroy it or hold F and read the widgets.
 */
using Vantrel.App;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class TooltipTests : HudStage
{
    private string Tooltip => string.Join(' ', m_World.Widget("Tooltip").GetAllInChildren<UiText>([]).Select(text => text.Text));

    /// <summary>
    /// An empty action reads as "interact", and a hold duration above zero turns "Press" into
    /// "Hold".
    /// </summary>
    [Theory]
    [InlineData("", 0f, "Door Press interact")]
    [InlineData("open", 2f, "Door Hold open")]
    public void TheTooltipNamesTheThingAndItsNameOutlastsIt(string action, float hold, string text)
    {
        var door = Facing(new() { m_TooltipName = "Door", m_TooltipAction = action, m_HoldDuration = hold });
        Assert.Equal((text, true), (Tooltip, m_World.CanPress("Use")));

        door.Object.Destroy();
        m_World.RunFrames(4);
        // The widgets go with the door, but the game variable keeps the last name.
        Assert.Equal(("", "Door"), (Shown("Tooltip", "Use"), GameVar.interactionObjectName));
    }

    [Fact]
    public void TheTooltipFollowsTheThingsNameAndWidensForALongOne()
    {
        // A nameless object shows nothing, yet it stays the one looked at, so naming it later is
        // enough to bring the tooltip up.
        var thing = Facing(new() { m_TooltipName = "" });
        Assert.Equal("", Shown("Tooltip", "Use"));

        thing.tooltipName = "The door of the vault on the top floor";
        m_World.RunFrames(2);

        var (plate, name) = (m_World.Widget("Tooltip").UiRect.WorldArea, m_World.Widget("Tooltip/Name").UiRect.WorldArea);
        Assert.True(plate.Width > name.Width && name.Width > 260f);
        // The plate must grow away from the key prompt; growing to both sides would cover it.
        Assert.True(plate.Min.X > m_World.Widget("Use").UiRect.WorldArea.Max.X);
    }

    /// <summary>
    /// With 0 the key is let go halfway. With 1.2 it stays down for 2.25 s in all, past the hold of
    /// 2 s, so the bar goes because the hold is complete.
    /// </summary>
    [Theory]
    [InlineData(0f)]
    [InlineData(1.2f)]
    public void TheBarFillsDuringAHoldAndGoesWhenItEnds(float heldOn)
    {
        Facing(new() { m_TooltipName = "Door", m_HoldDuration = 2f });
        InputFeed.KeyDown(Key.F);
        m_World.Run(1f);
        Assert.Equal(50f, m_World.Widget("HoldBar/Full").UiRect.Size.X, 3f);

        if (heldOn == 0f)
            InputFeed.KeyUp(Key.F);
        m_World.Run(heldOn + 0.05f);
        Assert.False(m_World.IsShown("HoldBar"));
    }

    /// <summary>
    /// The object needs the layer for interactive objects and a trigger collider in the line of
    /// sight, 1.5 ahead at a height of 1.6. The four frames let the player notice it before a test
    /// reads the HUD.
    /// </summary>
    private InteractiveObject Facing(InteractiveObject thing)
    {
        Spawn();
        m_World.Add(new SceneObject("Thing", new Vector3(0f, 1.6f, 1.5f),
            components: [new BoxCollider { IsTrigger = true }, thing])
        {
            Layer = PhysicsFilter.LayerIndex.InteractiveObjects,
        });
        m_World.RunFrames(4);
        return thing;
    }
}
