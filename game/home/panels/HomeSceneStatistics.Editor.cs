/*
 * Lets the player change name and picture beside the statistics. Opening fills the widgets from
 * LocalPlayer, and Choose then keeps the picked avatar in AvatarIndex and previews it.
 * SaveEditChanges checks the name, writes both values, saves and redraws, while closing in another
 * way leaves the profile as it was. The social picture needs a login, which a routine waits for.
 */
using Vantrel.App;

namespace Vantrel.Home;

// The profile editor. What is chosen in it reaches the profile only through Save.
public sealed partial class HomeSceneStatistics
{
    /// <summary>
    /// The text field takes up to 24 characters, so this limit is enforced by FaultOf on saving,
    /// not while typing.
    /// </summary>
    private const int k_LongestName = 10;

    /// <summary>The avatar that each place of the grid stands for.</summary>
    private static readonly int[] s_Choices = [0, 1, 2, 3, 4, LocalPlayer.k_NoAvatar, LocalPlayer.k_SocialAvatar];

    private SceneObject EditBox = null!;
    private UiRect m_Figures = null!;
    private UiTextField NameInput = null!;
    private UiText PlayernameEditbox = null!;
    private SceneObject NameEditBtn = null!;
    private UiImage previewImage = null!;
    private Transform ImageGridParent = null!;
    private Transform ImageSelector = null!;

    /// <summary>
    /// The avatar's value, not its place in the grid; Choose converts between the two through
    /// s_Choices.
    /// </summary>
    private int AvatarIndex;
    /// <summary>
    /// Kept so that the next choice can stop a preview that is still loading.
    /// </summary>
    private Routine? m_Preview;

    public void onEditBoxDIsplay()
    {
        PlayClick();
        ShowEditor(true);
        ShowNameInput(false);
        PlayernameEditbox.Text = NameInput.Text = LocalPlayer.name;
        // Choose needs a value from s_Choices. For another one IndexOf would give -1 and the
        // lookup of the grid child would fail, so such a profile starts at k_NoAvatar.
        Choose(s_Choices.Contains(LocalPlayer.AvatarIndex) ? LocalPlayer.AvatarIndex : LocalPlayer.k_NoAvatar);
    }

    public void HideEditBox()
    {
        PlayClick();
        ShowEditor(false);
    }

    public void OnNameEditClick()
    {
        PlayClick();
        ShowNameInput(true);
        Ui.Selected = NameInput.Object;
    }

    /// <summary>
    /// Takes a place in the grid, 0 to 6, not an avatar value. Place 6 is the social picture, which
    /// a logged-out player reaches only through the login.
    /// </summary>
    public void onAvatarClick(int Sibligindex)
    {
        PlayClick();
        if (s_Choices[Sibligindex] == LocalPlayer.k_SocialAvatar && !LocalPlayer.isLoggedIn)
            StartRoutine(FacbookLoginInStats(Sibligindex));
        else
            Choose(s_Choices[Sibligindex]);
    }

    public void SaveEditChanges()
    {
        PlayClick();
        var name = NameInput.Text;
        if (FaultOf(name) is { } fault)
        {
            Home.Toast(fault, 1.5f);
            return;
        }

        (LocalPlayer.name, LocalPlayer.AvatarIndex) = (name, AvatarIndex);
        HomeSceneUIHandler.SaveAndSync();
        ShowEditor(false);
        Display();
        Home.updateUI();
    }

    /// <summary>
    /// Returns null for a usable name, otherwise the text for the toast. "Anna Maria" has ten
    /// characters and is still refused for its space.
    /// </summary>
    private string? FaultOf(string name)
    {
        if (name.Length is 0 or > k_LongestName || name.Any(char.IsWhiteSpace))
            return "Name must be between 1-10 characters and no spaces";
        var isShown = name == LocalPlayer.name || Playername.Style.Font.CanShow(name); // his old name is no reason to refuse
        return isShown ? null : "The game can only show Latin, Greek and Cyrillic letters";
    }

    /// <summary>
    /// Looks once, five seconds after asking. If the login is done by then, the click is repeated
    /// and now reaches Choose; after a slower login the player has to click again.
    /// </summary>
    private IEnumerator<Wait> FacbookLoginInStats(int index)
    {
        Home.AskToLogIn();
        yield return Wait.Seconds(5f);
        if (LocalPlayer.isLoggedIn)
            onAvatarClick(index);
    }

    private void Choose(int avatar)
    {
        AvatarIndex = avatar;
        ImageSelector.Position = ImageGridParent.Children[Array.IndexOf(s_Choices, avatar)].Position;
        // The old routine is stopped first, or a picture that arrives late could replace the newer
        // choice.
        m_Preview?.Stop();
        m_Preview = StartRoutine(PlayerPicture.Show(previewImage, avatar, PlayerPicture.OwnSocialId));
    }

    private void ShowEditor(bool isShown)
    {
        EditBox.Active = isShown;
        m_Figures.AnchoredPosition = new(isShown ? 0f : k_ShiftToMiddle, 0f);
    }

    /// <summary>
    /// The input takes the place of the name and its edit button, so one or the other is visible.
    /// </summary>
    private void ShowNameInput(bool isShown)
    {
        NameInput.Object.Active = isShown;
        PlayernameEditbox.Object.Active = NameEditBtn.Active = !isShown;
    }
}
