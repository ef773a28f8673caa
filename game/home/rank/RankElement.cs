/*
 * Makes and fills one line of a leaderboard. rankingElement builds a clickable list row and OwnRow
 * the fixed row below; both get their labels from Cells, and the panel then fills them through
 * SetBlockInfo or SetSocialBlockInfo. Both setters end in Show, which also starts the picture's
 * routine on the HomeSceneRank above it, so a row must be in the panel's tree before it is filled.
 */
using Vantrel.App;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

/// <summary>One row of a leaderboard, or the player's own row below the list.</summary>
public sealed class RankElement : Component
{
    private const int k_Medals = 3;

    private static readonly Color s_OwnEntry = new(1f, 1f, 0f);

    private UiImage playerimg = null!;
    private UiText playerrank = null!;
    private UiText playername = null!;
    private UiText playerlevel = null!;
    private UiText playerbalance = null!;
    private SceneObject Selfselect = null!; // only in a list row

    public int Rank { get; private set; }

    public static string ChipsText(long chips) => "$ " + chips.ToKMB();

    /// <summary>A row of a list. All of it opens its player's details, as its info button does.</summary>
    public static SceneObject rankingElement(int rank, Action showDetails)
    {
        var row = new RankElement();
        // Ranks 1 to 3 have pictures of their own; after them 4 takes the even ground and 5 the
        // odd one.
        var ground = rank <= k_Medals ? $"rank-{rank}" : rank % 2 == 1 ? "odd" : "even";
        var root = Clickable($"Place{rank}", Centered(1100, 66), look: ButtonLooks.Of(BoxLook.Flat(12, Color.Clear)), children:
        [
            Picture("Ground", $"pictures/row-{ground}", Inset(1), slices: new(160, 0, 40, 0, Scale: 0.4f)),
            .. row.Cells(Palette.Ivory, Palette.Muted),
            Label("Medal", rank <= k_Medals ? $"{rank}" : "", At(0, 0, 72, 66), Heavy(26), Palette.InkOnGold, Anchor.Center),
            Box("Selfselect", Fill, BoxLook.Flat(12, Color.Clear, Palette.Gold, 2)).Into(out row.Selfselect).Hidden(),
            RoundButton("Info", "white/info", At(1038, 9, 48, 48), tooltip: null),
        ]);
        // The medal label already shows ranks 1 to 3, so the plain one would print the number
        // twice.
        row.playerrank.Object.Active = rank > k_Medals;
        return root.With(row).WireButtons(_ => showDetails());
    }

    public static SceneObject OwnRow(string name, Place at)
    {
        var row = new RankElement();
        return Box(name, at, Surfaces.ReadyRow, row.Cells(Palette.Gold, Palette.Gold)).With(row);
    }

    /// <summary>
    /// Rank 0 stands for a place that is not known.
    /// </summary>
    public void SetBlockInfo(RankedPlayer player) => Show(player, player.rank == 0 ? "#--" : $"#{player.rank}", "LEVEL : ");

    public void SetSocialBlockInfo(RankedPlayer player) => Show(player, $"{player.rank}", "LEVEL ");

    /// <summary>
    /// Nothing here turns the colours back; a list row loses them when ShowEntries builds the list
    /// anew.
    /// </summary>
    public void HighLightLocalPlayer() =>
        playername.Color = playerlevel.Color = playerbalance.Color = playerrank.Color = s_OwnEntry;

    /// <summary>
    /// Only for rows from rankingElement, as OwnRow makes no Selfselect and the field stays null
    /// there.
    /// </summary>
    public void Mark(bool isChosen) => Selfselect.Active = isChosen;

    /// <summary>The first word, or the second when the first has fewer than three letters, even if there is none.</summary>
    internal static string FirstName(string name)
    {
        // The added space makes sure there is a second word to take, and a null name counts as an
        // empty one: "Mr Fox" gives "Fox", "Anna Lee" gives "Anna", and "Al" gives an empty text.
        var words = (name + " ").Split(' ');
        return words[0].Length < 3 ? words[1] : words[0];
    }

    private void Show(RankedPlayer player, string rankText, string levelTitle)
    {
        Log.Info($"rank check{player.balance} name:{player.name}");
        // OnPlayerInfoClick compares this with the chosen rank to mark the row.
        Rank = player.rank;
        playerrank.Text = rankText;
        playername.Text = FirstName(player.name);
        playerlevel.Text = levelTitle + player.level;
        playerbalance.Text = ChipsText(player.balance);
        if (player.serverid?.ToText() == LocalPlayer.serverID)
            HighLightLocalPlayer();

        // The panel runs it, because a row on a page that is not in view can run no routine.
        RequireInParents<HomeSceneRank>().StartRoutine(LoadProfilePicture(player.fbID, player.avatarID));
    }

    private IEnumerator<Wait> LoadProfilePicture(string fbID, int avatarid)
    {
        // There is no yield in this method, so this line runs at the call, and the routine itself
        // is the one that PlayerPicture.Show returns.
        Log.Info($"rank  fbid:  {fbID}");
        return PlayerPicture.Show(playerimg, avatarid, fbID);
    }

    private SceneObject[] Cells(Color ink, Color levelInk) =>
    [
        Label("Rank", "", At(16, 0, 70, 66), Number(30), ink, Anchor.Center).Into(out playerrank),
        HomeWidgets.Portrait(At(100, 7, 52, 52), out playerimg),
        Label("Name", "", At(172, 0, 270, 66), Strong(), ink).Into(out playername),
        Label("Level", "", At(460, 0, 200, 66), Number(24), levelInk).Into(out playerlevel),
        Label("Chips", "", At(760, 0, 250, 66), Number(30), ink, Anchor.Right).Into(out playerbalance),
    ];
}
