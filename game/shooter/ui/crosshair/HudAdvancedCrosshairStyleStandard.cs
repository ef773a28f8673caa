/*
 * Runs the hit marker from one number, hitMarkerLerp, whose setter derives the marker's
 * visibility, its size and the colour of the centre. ShowHitMarker sets it to 0, OnFrame moves it
 * on to 1, and creation and disabling put it at 1 directly. The square's size depends on accuracy
 * alone.
 */
namespace Vantrel.Shooter;

/// <summary>A square that grows with the spread round a dot, and a marker that springs up at a hit.</summary>
public sealed class HudAdvancedCrosshairStyleStandard : HudAdvancedCrosshairStyleBase
{
    public UiImage? centerImage;

    internal UiRect? m_CrosshairRect;
    /// <summary>
    /// The size at accuracy 1, and m_MinAccuracySize the size at accuracy 0, so the better the aim,
    /// the smaller the square: 0.5 gives 160.
    /// </summary>
    internal float m_MaxAccuracySize = 64f;
    internal float m_MinAccuracySize = 256f;
    internal bool m_OnlyShowCriticals;
    internal Color m_CritColour = Color.Hex(0xFF0000);
    internal float m_HitmarkerDuration = 0.25f; // game seconds
    internal HitMarkerAnimation m_Animation = HitMarkerAnimation.Bounce;
    internal UiRect m_HitMarkerRect = null!;
    internal float m_HitStartSize = 48f;
    internal float m_HitEndSize = 64f;
    internal SoundClip[] m_HitSounds = [];

    private readonly List<UiGraphic> m_HitMarkerGraphics = [];
    private Color m_BaseColour = Color.White;
    /// <summary>
    /// Tells which colour the marker's graphics were last given, so that they are repainted only
    /// when the sort of hit changes.
    /// </summary>
    private bool m_WasCrit;

    public enum HitMarkerAnimation { Lerp, EaseIn, EaseOut, EaseInOut, Spring, Bounce }

    /// <summary>From 0 at a hit to 1, where the marker is gone.</summary>
    public float hitMarkerLerp
    {
        get;
        set
        {
            field = Maths.Clamp01(value);
            m_HitMarkerRect.Object.Active = field < 1f;
            // With sizes 48 and 64, an eased value of 0.5 gives 56. float.Lerp does not clamp, so
            // an easing that leaves 0 to 1 also takes the size past its ends.
            m_HitMarkerRect.Size = new Vector2(float.Lerp(m_HitStartSize, m_HitEndSize, Eased(field)));
            centerImage?.Color = field < 1f ? m_CritColour : m_BaseColour; // at every hit, critical or not
        }
    }

    public override void SetAccuracy(float accuracy) =>
        m_CrosshairRect?.Size = new Vector2(Maths.LerpClamped(m_MinAccuracySize, m_MaxAccuracySize, accuracy));

    public override void ShowHitMarker(bool critical)
    {
        if (m_OnlyShowCriticals && !critical)
            return;

        if (!m_OnlyShowCriticals && critical != m_WasCrit)
        {
            foreach (var graphic in m_HitMarkerGraphics)
                graphic.Color = critical ? m_CritColour : m_BaseColour;
        }

        (hitMarkerLerp, m_WasCrit) = (0f, critical);
        Audio.Play(SurfaceAudioData.GetClipFromArray(m_HitSounds), volume: 0.65f);
    }

    public override void SetColour(Color colour)
    {
        m_BaseColour = colour;
        GetAllInChildren<UiGraphic>([]).ForEach(graphic => graphic.Color = colour);
        centerImage?.Color = colour;
    }

    /// <summary>
    /// The lower bound keeps the division in OnFrame away from zero.
    /// </summary>
    protected override void Validate() => m_HitmarkerDuration = Maths.Clamp(m_HitmarkerDuration, 0.01f, 2f);

    protected override void OnCreated()
    {
        // Inactive ones are included, because the marker may be hidden when its graphics are
        // collected.
        m_HitMarkerRect.GetAllInChildren(m_HitMarkerGraphics, includeInactive: true);
        // The number starts at 0, which means a fresh hit, and would otherwise play a marker that
        // nobody earned.
        hitMarkerLerp = 1f;
    }

    protected override void OnFrame(float dt)
    {
        if (hitMarkerLerp < 1f)
            hitMarkerLerp += dt / m_HitmarkerDuration;
    }

    /// <summary>
    /// Ends a marker in progress, so that it does not resume when this style is shown again.
    /// </summary>
    protected override void OnDisabled() => hitMarkerLerp = 1f;

    private float Eased(float lerp) => m_Animation switch
    {
        HitMarkerAnimation.EaseIn => EasingFunctions.EaseInQuadratic(lerp),
        HitMarkerAnimation.EaseOut => EasingFunctions.EaseOutQuadratic(lerp),
        HitMarkerAnimation.EaseInOut => EasingFunctions.EaseInOutQuadratic(lerp),
        HitMarkerAnimation.Spring => EasingFunctions.EaseInSpring(lerp, damping: 0f),
        HitMarkerAnimation.Bounce => EasingFunctions.EaseInBounce(lerp, damping: 0f),
        _ => lerp,
    };
}
