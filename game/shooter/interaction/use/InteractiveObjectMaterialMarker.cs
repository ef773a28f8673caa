/*
 * Fades a highlight value on one material up or down as the cursor enters or leaves the object.
 * The events only set highlighted; OnFrame then moves m_Highlight towards the target it implies. A
 * fade reversed halfway goes on from the level it has reached.
 */
namespace Vantrel.Shooter;

/// <summary>Lets one material of a usable thing shine while the player looks at it.</summary>
public class InteractiveObjectMaterialMarker : Component
{
    private const float k_ShortestFade = 0.0001f;

    internal MeshView m_MeshRenderer = null!; // none: the first on or below the object
    internal int m_MaterialIndex;
    internal float m_TransitionDuration = 0.25f;

    private float m_Highlight;

    public bool highlighted
    {
        get;
        set
        {
            field = value;
            // For such short times the level jumps here, and OnFrame finds nothing left to do.
            if (m_TransitionDuration < k_ShortestFade)
                SetHighlightLevel(Target);
        }
    }

    private float Target => highlighted ? 1f : 0f;

    public void Show() => highlighted = true;

    public void Hide() => highlighted = false;

    /// <summary>
    /// Writes the clamped level to the material and to m_Highlight together, so the next fade step
    /// starts from what is shown.
    /// </summary>
    protected void SetHighlightLevel(float h) =>
        m_MeshRenderer.Values(m_MaterialIndex).Highlight = m_Highlight = Maths.Clamp01(h);

    protected override void Validate() => m_MeshRenderer ??= RequireInChildren<MeshView>();

    protected override void OnFirstFrame()
    {
        var usable = Require<InteractiveObject>();
        usable.onCursorEnter += Show;
        usable.onCursorExit += Hide;
    }

    protected override void OnFrame(float dt)
    {
        if (m_Highlight != Target)
            SetHighlightLevel(Maths.MoveTowards(m_Highlight, Target, Maths.Share(dt, m_TransitionDuration)));
    }
}
