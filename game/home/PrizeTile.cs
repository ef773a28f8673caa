/*
 * Builds one tile of the prize row and switches it between due and waiting. Build creates the
 * component first, because the widgets hand their picture and label to its fields as they are
 * made, and Show later writes to those fields. The tile keeps no state of its own: the home screen
 * decides what is due and passes it in.
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

/// <summary>A tile of free chips on the home screen. Its words are gold only while something can be taken.</summary>
public sealed class PrizeTile : Component
{
    private UiImage m_Picture = null!;
    private UiText m_State = null!;
    private Texture m_Due = null!;
    private Texture m_Waiting = null!;

    /// <summary>
    /// Places count from 0 and lie 362.4 apart, which leaves a gap of 20 between tiles; place 2
    /// starts at 788.8. Without a waiting picture the due one serves both states.
    /// </summary>
    public static SceneObject Build(string name, int place, string title, string duePicture, string? waitingPicture = null)
    {
        var tile = new PrizeTile
        {
            m_Due = Texture.Load($"pictures/menu/{duePicture}"),
            m_Waiting = Texture.Load($"pictures/menu/{waitingPicture ?? duePicture}"),
        };
        return Clickable(name, At(64 + 362.4f * place, 656, 342.4f, 136), look: ButtonLooks.Of(Surfaces.Tile), children:
        [
            Picture("Picture", tile.m_Due.Name, At(18, 16, 104, 104)).Into(out tile.m_Picture),
            Label("Title", title, At(140, 31, 190), Strong()),
            Label("State", "Ready", At(140, 70, 190), Caps(24), Palette.Gold).Into(out tile.m_State),
        ]).With(tile);
    }

    /// <summary>
    /// Both textures were loaded in Build, so the calls made during each frame only assign and load
    /// nothing.
    /// </summary>
    public void Show(bool isDue, string state)
    {
        m_Picture.Texture = isDue ? m_Due : m_Waiting;
        m_State.Text = state;
        (m_State.Style, m_State.Color) = isDue ? (Caps(24), Palette.Gold) : (Number(24), Palette.Muted);
    }
}
