/*
 * Builds one row of a room list and fills it in afterwards. Build makes the component, creates
 * four labels and a button with empty texts, and attaches the component to the box that holds
 * them. Until setRoomBarInfo is called, the row is blank and has the plain look.
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

/// <summary>A row of the list of multiplayer rooms, which no screen shows yet.</summary>
public sealed class MultiplayerRoomBar : Component
{
    private const int k_Joinable = 1;

    /// <summary>
    /// Indexed by the status given to setRoomBarInfo, so a status must be 0, 1 or 2; the middle
    /// look belongs to k_Joinable.
    /// </summary>
    private static readonly BoxLook[] s_LooksByStatus = [Surfaces.Row, Surfaces.ReadyRow, Surfaces.Well];

    private UiText m_Number = null!;
    private UiText m_Room = null!;
    private UiText m_Limit = null!;
    private UiText m_Players = null!;
    private UiButton m_Join = null!;

    public static SceneObject Build()
    {
        var bar = new MultiplayerRoomBar();
        return Box("Room", Centered(1220, 90), Surfaces.Row,
        [
            Label("Number", "", At(28, 0, 80, 90), Number(30)).Into(out bar.m_Number),
            Label("Name", "", At(120, 0, 460, 90), Strong()).Into(out bar.m_Room),
            Label("Limit", "", At(600, 0, 180, 90), Number(30), Palette.Gold).Into(out bar.m_Limit),
            Label("Players", "", At(800, 0, 160, 90), Number(24), Palette.Muted).Into(out bar.m_Players),
            Button("Join", "", At(990, 14, 206, 62)).Into(out bar.m_Join),
        ]).With(bar);
    }

    public void setRoomBarInfo(string tableno, string roomname, string maxlimit, string activeplayers, string btntext, int status,
        bool isconnected)
    {
        // A status outside 0 to 2 throws here, before any text of the row has changed.
        Require<UiBox>().Look = s_LooksByStatus[status];
        // The look and this caption follow status alone, while isconnected decides about the four
        // labels.
        m_Join.Text = status == k_Joinable ? btntext : "";
        (m_Number.Text, m_Room.Text, m_Limit.Text, m_Players.Text) =
            isconnected ? ($"#{tableno}.", roomname, maxlimit, activeplayers) : ("-", "Waiting for connection...", "-", "-/-");
    }
}
