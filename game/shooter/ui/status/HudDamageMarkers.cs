namespace Vantrel.Shooter;

/// <summary>Reddens the screen when the player is hit, and points to the side that it came from. It fades in real time.</summary>
public sealed class HudDamageMarkers : PlayerCharacterHudBase
{
    private const float k_StartUpTime = 1f; // game seconds in which a change of health is no hit
    private const float k_SideShare = 0.5f; // within 60 degrees of a side, so a diagonal shows two

    internal UiGroup m_Fullscreen = null!;
    internal UiGroup m_LeftMarker = null!;
    internal UiGroup m_RightMarker = null!;
    internal UiGroup m_FrontMarker = null!;
    internal UiGroup m_BackMarker = null!;
    internal float m_ShowDuration = 3f;
    internal float m_FadeDuration = 3f;
    internal float m_DamageThreshold = 10f; // a critical hit shows however small it is

    private (UiGroup Group, float Countdown)[] m_Markers = [];
    private IHealthManager? m_HealthManager;
    private Transform? m_CharacterTransform;
    private float m_CreationTime;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_HealthManager?.onHealthChanged -= OnHealthChanged;
        (m_HealthManager, m_CharacterTransform) = (character?.Get<IHealthManager>(), character?.Transform);
        m_HealthManager?.onHealthChanged += OnHealthChanged;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_Markers = [(m_Fullscreen, 0f), (m_LeftMarker, 0f), (m_RightMarker, 0f), (m_FrontMarker, 0f), (m_BackMarker, 0f)];
        m_CreationTime = Clock.Time;
        HideAll();
    }

    protected override void OnFrame(float dt)
    {
        foreach (ref var marker in m_Markers.AsSpan())
        {
            if (marker.Countdown > 0f)
                Set(ref marker, marker.Countdown - Clock.UnscaledFrameTime);
        }
    }

    protected override void OnDisabled() => HideAll();

    private void OnHealthChanged(float from, float to, bool critical, IDamageSource? source)
    {
        var damage = from - to;
        var isHit = (critical && damage > 0f) || damage >= m_DamageThreshold;
        if (!isHit || !IsRunning || Clock.Time < m_CreationTime + k_StartUpTime)
            return;

        Show(m_Fullscreen);
        if (source?.damageSourceTransform.OrNone() is not { } attacker)
            return;

        var way = (m_CharacterTransform!.PointToLocal(attacker.Position) with { Y = 0f }).Normalized;
        if (MathF.Abs(way.Z) > k_SideShare)
            Show(way.Z > 0f ? m_FrontMarker : m_BackMarker);
        if (MathF.Abs(way.X) > k_SideShare)
            Show(way.X > 0f ? m_RightMarker : m_LeftMarker);
    }

    private void Show(UiGroup group)
    {
        foreach (ref var marker in m_Markers.AsSpan())
        {
            if (marker.Group == group)
                Set(ref marker, m_ShowDuration + m_FadeDuration);
        }
    }

    private void HideAll()
    {
        foreach (ref var marker in m_Markers.AsSpan())
            Set(ref marker, 0f);
    }

    private void Set(ref (UiGroup Group, float Countdown) marker, float countdown)
    {
        marker.Countdown = countdown;
        marker.Group.Opacity = Maths.Share(countdown, m_FadeDuration);
        marker.Group.Object.Active = countdown > 0f;
    }
}
