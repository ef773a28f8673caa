/*
 * Holds a level's scene name and picture, and loads the scene through Press, for a click and a
 * submit alike.
 */
namespace Vantrel.Shooter;

/// <summary>A level with its picture. Pressing it starts the level.</summary>
public sealed class MultiInputLevelSelect : MultiInputWidget
{
    internal UiImage? m_ScreenshotImage;

    /// <summary>The scene's name.</summary>
    public string level { get; set; } = "";

    public Texture? screenshot
    {
        get;
        set
        {
            // Kept here as well, so the picture can be read back even without an image to show it.
            field = value;
            m_ScreenshotImage?.Texture = value;
        }
    }

    protected override bool customHeight => true;

    public void Press()
    {
        PlayAudio(MenuAudio.ClickValid);
        TolvSceneManager.LoadScene(level);
    }

    public override void OnSubmit() => Press();

    protected override void OnPointerClick(UiPointer pointer) => Press();
}
