/*
 * Builds the rating dialog and handles its buttons. Build creates the component before the
 * widgets, because their click handlers and star images refer to it, and then attaches it to the
 * object that Modal returns. Every answer ends in Close, which needs the Popup on that same
 * object.
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.App;

/// <summary>Asks the player to rate the game. The stars only light up; the rating itself is given in the store.</summary>
public sealed class RatingPop : Component
{
    private const string emojiSpriteset = "pictures/star-lit";
    private const string emojiSpriteoff = "pictures/star-unlit";

    private readonly UiImage[] emojiObject = new UiImage[5];

    public static SceneObject Build()
    {
        var prompt = new RatingPop();
        // Five stars of 98, 108 apart, run from 115 to 645 and so leave 115 free on both sides of
        // the 760 panel.
        SceneObject Star(int index) => Clickable($"Star{index}", At(115 + 108 * index, 136, 98, 98),
            [Picture("Picture", emojiSpriteoff, Fill).Into(out prompt.emojiObject[index])],
            onClick: () => prompt.onEmojiClick(index));

        return Popups.Modal("Rating", new(760, 470),
        [
            Heading("Enjoying Vantrel?"),
            .. Enumerable.Range(0, prompt.emojiObject.Length).Select(Star),
            Button("No", "No", At(48, 272, 322, 76), onClick: prompt.onNoClick),
            Button("Yes", "Yes", At(390, 272, 322, 76), ButtonLooks.Primary, prompt.onYesClick),
            Clickable("DontAskAgain", At(200, 376, 360, 44),
                [Label("Text", "Don't ask again", Fill, Plain(22), Palette.Muted, Anchor.Center)],
                onClick: prompt.onDontAskAgain),
        ]).With(prompt, new EscapeKey(prompt.onNoClick));
    }

    public void onNoClick() => Close();

    public void onYesClick()
    {
        Store.OpenPage();
        Close();
    }

    /// <summary>
    /// The flag is saved at once, together with the rest of the profile.
    /// </summary>
    public void onDontAskAgain()
    {
        LocalPlayer.WillNotRateApp = true;
        LocalPlayer.SaveLocalPlayer();
        Close();
    }

    /// <summary>
    /// The index counts from 0: a click on 2 lights stars 0 to 2 and darkens 3 and 4. The choice is
    /// not kept.
    /// </summary>
    public void onEmojiClick(int EmojiIndex)
    {
        GeneralFX.instance.PlayClip("buttonclick");
        foreach (var (index, star) in emojiObject.Index())
            star.Texture = Texture.Load(index <= EmojiIndex ? emojiSpriteset : emojiSpriteoff);
    }

    private void Close()
    {
        GeneralFX.instance.PlayClip("buttonclick");
        Require<Popup>().Close();
    }
}
