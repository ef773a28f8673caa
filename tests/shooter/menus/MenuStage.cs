using Vantrel.Shooter;
using static Vantrel.Shooter.MenuWidgets;

namespace Vantrel.Tests;

/// <summary>A world with a menu of one button and one panel, which is open.</summary>
public abstract class MenuStage : IDisposable
{
    protected TestWorld World { get; } = new();

    protected MainMenu Menu { get; } = new() { m_StartingNavControls = new MenuNavControls(), m_ShowOnStart = true };

    protected MenuPanel Panel { get; } = new();

    protected static string? Selected => Ui.Selected?.Name;

    /// <summary>The menu's sounds since this was last asked, such as "move confirm".</summary>
    protected string Heard
    {
        get
        {
            var heard = string.Join(' ', World.Sounds.Select(sound => sound.Split('-')[^1]));
            World.Sounds.Clear();
            return heard;
        }
    }

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Open(params SceneObject[] rows)
    {
        ShooterStartUp.Run();
        World.Add(Root(Menu,
        [
            Backdrop(Kit.Widgets.Background("main-menu")),
            SideColumn(Menu.m_StartingNavControls, "Side", [SideButton("Open", "gold/play", () => Menu.ShowPanel(Panel))]),
            Page(Panel, "Test", rows),
        ]));
        World.RunFrames();
        Menu.ShowPanel(Panel);
        World.RunFrames(2);
    }
}
