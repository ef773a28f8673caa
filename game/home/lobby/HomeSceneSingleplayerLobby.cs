/*
 * Shows the card tables in a scrolling grid and starts the one that is chosen. Display opens the
 * lobby and builds the tiles anew, so a level gained since then shows at once. OnEnabled and
 * OnDisabled move the shared balance display aside and back and switch the home screen's front off
 * and on. JoinRoom checks the level, writes the choice into GameVar and loads the table scene,
 * which replaces this one.
 */
using Vantrel.App;
using Vantrel.Table;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

/// <summary>The list of the 38 card tables. It fills the window, and joining a table leaves the home screen.</summary>
public sealed class HomeSceneSingleplayerLobby : HomePanel
{
    private const float k_FadeTime = 0.2f;

    private static readonly string[] s_Felts = ["green", "blue", "burgundy", "violet", "black", "ivory"];
    private static readonly Vector2 s_BalanceShift = new(304f, 0f); // into the corner that the home screen's buttons leave free

    private UiScroll RoomContainer = null!;
    private SceneObject m_HomeFront = null!;
    private UiRect m_Balance = null!;
    /// <summary>
    /// Taken once in Build, while the display is at rest, so the way back has a fixed goal even
    /// when a slide was cut short.
    /// </summary>
    private Vector2 m_BalanceAtHome;
    private Routine? m_Slide;

    public static SceneObject Build(SceneObject homeFront, UiRect balance)
    {
        var lobby = new HomeSceneSingleplayerLobby
        {
            m_HomeFront = homeFront,
            m_Balance = balance,
            m_BalanceAtHome = balance.AnchoredPosition,
        };
        // Five cells of 332 and four gaps of 24 make 1756, which fits the list's width of 1760.
        // The 38 tables give eight rows, the last with three tiles.
        var grid = new UiGrid { Columns = 5, Cell = new(332, 296), Gap = new(24, 24), Padding = new(0, 12) };
        var list = new Place(Anchor.Bottom, Anchor.Top, Anchor.Center, new(-8, -60), new(1760, -120)); // grows with the window
        return Group("Lobby", Fill,
        [
            Background("lobby"),
            Layer(Anchor.TopLeft,
            [
                RoundButton("Close", "white/back", At(40, 36, 64, 64), "Back", lobby.Hide),
                Label("Title", "Card Tables", At(128, 45, 500), Title(), Palette.PaleGold),
            ]),
            ScrollList("Tables", list, wheelStep: 320, layout: grid).Into(out lobby.RoomContainer),
        ]).With(lobby, new PointerBlocker(), new UiFade()).Hidden();
    }

    public override void Display()
    {
        base.Display();
        checkAndSetTAblelock();
    }

    public override void Hide()
    {
        PlayClick();
        base.Hide();
    }

    /// <summary>Lists the tables as the player's level leaves them, with the highest open one in view.</summary>
    public void checkAndSetTAblelock()
    {
        // Must be at least 1, because the highest open table is read at unlocked - 1 below.
        var unlocked = GameVar.TablesUnlockedAt(LocalPlayer.level);
        LocalPlayer.TableSPUnlockNO = unlocked;

        var content = RoomContainer.Content.Object;
        Clear(content);
        SceneObject[] tiles = [.. GameVar.TableLockArray.Select((_, index) => content.AddChild(Tile(index, unlocked)))];
        // The order counts: the second Reveal has the last word, so the highest open table is in
        // view even if both rows do not fit. With 7 open, index 11 is revealed first and then
        // index 6, one row above it; Min keeps the first index inside the list.
        RoomContainer.Reveal(tiles[Math.Min(unlocked + 4, tiles.Length - 1)].UiRect); // the row below shows what comes next
        RoomContainer.Reveal(tiles[unlocked - 1].UiRect);
    }

    /// <summary>
    /// Expects an index within TableLockArray. Locked tiles take clicks too, so the level is
    /// checked here and the player is told what is needed.
    /// </summary>
    public static void JoinRoom(int roomIndex)
    {
        GameVar.LogEventToFirebase($"Table_{roomIndex}_Clicked");
        FX.PlayClip("popup");
        if (LocalPlayer.level < GameVar.TableLockArray[roomIndex])
        {
            Home.Toast($"This table unlocks at level {GameVar.TableLockArray[roomIndex]}");
            return;
        }

        GameVar.joinedRoomIndex = roomIndex;
        GameRewards.Rewardprevious.Roomindex.Add(roomIndex);
        // The first table plays with chips from 10 to 100 and a limit of 10,000; the others use
        // chips a thousand times larger and a limit of 10,000,000. These values are set before the
        // scene is loaded.
        GameVar.SingleplayerChips = roomIndex == 0 ? [10, 20, 50, 100] : [10_000, 20_000, 50_000, 100_000];
        GameVar.joinedUpperLimit = roomIndex == 0 ? 10_000 : 10_000_000;
        GameVar.isBackfromsingleplayer = true;
        FX.StopClip("lobby_sound");
        Scenes.Load(SceneNames.k_Table);
    }

    protected override void OnEnabled()
    {
        SlideBalance(to: m_BalanceAtHome + s_BalanceShift);
        // The front stays on for the length of the fade, or there would be a gap behind the lobby
        // while it is still half transparent.
        After(k_FadeTime, () => m_HomeFront.Active = false); // nothing of it is seen any more
    }

    protected override void OnDisabled()
    {
        SlideBalance(to: m_BalanceAtHome);
        m_HomeFront.Active = true;
    }

    private void SlideBalance(Vector2 to)
    {
        if (!Home.Object.IsActiveInScene) // the scene ends
            return;

        // Starts from wherever the display is now, so closing the lobby in the middle of a slide
        // turns it round without a jump. The old slide is stopped first, or both would write the
        // position.
        var from = m_Balance.AnchoredPosition;
        m_Slide?.Stop();
        // Runs on the home screen, because the lobby is already disabled when the display slides
        // back.
        m_Slide = Home.StartRoutine(
            Tween.Over(k_FadeTime, share => m_Balance.AnchoredPosition = Vector2.Lerp(from, to, share), Ease.Out));
    }

    /// <summary>
    /// Draws the table at a zero-based index. With 7 open, index 6 is the highlighted one and index
    /// 7 is the first locked, named Table 8 with the second felt, blue. GameValues.MaxValue needs
    /// an entry for each table in TableLockArray.
    /// </summary>
    private static SceneObject Tile(int index, int unlocked)
    {
        var (isOpen, isHighest) = (index < unlocked, index == unlocked - 1);
        var felt = s_Felts[index % s_Felts.Length];
        var foot = At(16, 232, 300, 48);
        var needed = $"UNLOCK AT LEVEL {GameVar.TableLockArray[index]}";
        var look = ButtonLooks.Of(isHighest ? Surfaces.ChosenTile : Surfaces.Tile);
        // The handler ignores which button was pressed, so the Play button and the tile around it
        // do the same.
        return Clickable($"Table{index}", Centered(332, 296), look: look, children:
        [
            Picture("Picture", $"pictures/thumb-{felt}{(isOpen ? "" : "-locked")}", At(8, 8, 316, 175.5f)),
            Label("Name", $"Table {index + 1}", At(20, 193, 150), Caps(26), isOpen ? Palette.Ivory : Palette.Dim),
            Label("Limit", $"Max {GameValues.MaxValue[index].ToKMBT()}", At(160, 195, 152), Number(24),
                isOpen ? Palette.Gold : Palette.Dim, Anchor.Right),
            isOpen
                ? Button("Play", "Play", foot, isHighest ? ButtonLooks.Primary : null, size: 26)
                : Box("Lock", foot, Surfaces.Tag, [Label("Text", needed, Fill, Number(22), Palette.Dim, Anchor.Center)]),
        ]).WireButtons(_ => JoinRoom(index));
    }
}
