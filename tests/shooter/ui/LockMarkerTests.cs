/*
 * Drives the lock markers of the HUD through a fake lock source and reads back which markers
 * exist, where they lie and how large their rings are. Start puts the widget on screen and spawns
 * a player whose weapon or body carries a Locks component; its methods raise the events the widget
 * listens to. Source finds that component under the player, so Start has to run before it is used.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.HudTargetLockMarkers;

namespace Vantrel.Tests;

/// <summary>The markers on locked targets, before a player who looks along z.</summary>
public sealed class LockMarkerTests : HudStage
{
    private static List<HudTargetLock> Markers => Scenes.FindAll<HudTargetLock>([]);
    private Locks Source => m_World.Player.RequireInChildren<Locks>();

    /// <summary>
    /// The ring does not shrink evenly: halfway between 256 and 96 would be 176, but a strength of
    /// 0.5 gives 192. A strength below zero gives the widest ring.
    /// </summary>
    [Theory]
    [InlineData(TargetLockSource.Weapon, -1f, 256f)]
    [InlineData(TargetLockSource.Character, 0.5f, 192f)]
    [InlineData(TargetLockSource.CharacterChildren, 1f, 96f)]
    public void AMarkerLiesOnItsTargetWhileThatIsInViewAndItsRingClosesIn(TargetLockSource source, float strength, float ring)
    {
        Start(source);
        var target = Enemy(x: 3f);
        Source.Lock(target, partial: true);
        Source.Strengthen(target, strength);
        // A strength change without a target must leave the marker alone; if it reset the ring,
        // the cases with 192 and 96 would fail.
        Source.Strengthen(null, 0f);
        m_World.RunFrames();

        var (marker, area) = (Markers.Single(), Find<HudTargetLockMarkers>().UiRect.WorldArea);
        // The collider's centre lies one unit above its object, so a marker placed by the object's
        // own position would miss this point.
        var seen = Camera.Main!.WorldToViewport(target.Bounds.Center).XY;
        Assert.InRange(Vector2.Distance(area.At(seen), marker.Transform.Position.XY), 0f, 0.5f);
        Assert.Equal(new(ring), marker.m_ProgressTransform!.Size);

        // Negating (3, 0, 10) puts the target behind the player. Its lock is not broken, so the
        // marker must return without a new lock event once the target is back.
        target.Transform.Position *= -1f;
        m_World.RunFrames();
        Assert.Empty(Markers);
        target.Transform.Position *= -1f;
        m_World.RunFrames();
        Assert.Single(Markers);
    }

    /// <summary>
    /// Eight markers are ready at first. The ninth lock adds eight more when expanding is allowed,
    /// making 16 with 9 shown; with an amount of 0 it gets no marker.
    /// </summary>
    [Theory]
    [InlineData(8, 9, 16)]
    [InlineData(0, 8, 8)]
    public void ANinthLockMakesMoreMarkersIfItMay(int more, int shown, int made)
    {
        Start(TargetLockSource.Weapon).m_ExpandAmount = more;
        for (var i = 0; i < 9; i++)
            Source.Lock(Enemy(i - 4f), partial: false);
        m_World.RunFrames();

        Assert.Equal((shown, made), (Markers.Count, Scenes.FindAll<HudTargetLock>([], includeInactive: true).Count));
        Assert.DoesNotContain(Markers, marker => marker.m_ProgressTransform!.Object.Active);
    }

    [Theory]
    [InlineData("broken")]
    [InlineData("destroyed")]
    [InlineData("other weapon")]
    public void ATargetHasOneMarkerUntilItsLockEnds(string end)
    {
        Start(TargetLockSource.Weapon);
        var target = Enemy(x: 0f);
        Source.Lock(target, partial: true);
        // The partial lock becomes a full one on the same target, which must reuse the marker.
        Source.Lock(target, partial: false);
        Assert.Single(Markers);

        // Slot 0 holds the weapon that carries Locks, so selecting slot 1 takes the source away
        // without a broken event.
        if (end == "broken")
            Source.Break(target);
        else if (end == "destroyed")
            target.Object.Destroy();
        else
            Inventory.SelectSlot(1);
        m_World.Run(0.1f);
        m_World.Player.Transform.Position += Vector3.Back * 10f; // from where a marker at the world's origin would be seen
        m_World.Run(0.1f);
        Assert.Empty(Markers);
    }

    [Fact]
    public void WithoutAMarkerTheWidgetSaysSoAndHides()
    {
        Screen([Kit.Widgets.Group("Bare", Kit.Widgets.Fill).With(new HudTargetLockMarkers())]);
        Spawn();

        Assert.Equal(["No marker item found in world space HUD markers setup: Bare"], m_World.TakeErrors());
        Assert.False(Find<HudTargetLockMarkers>().Object.Active);
    }

    /// <summary>
    /// Returns the widget so that a test can still change it before the first lock. The weapon
    /// source gets a second weapon to switch to.
    /// </summary>
    private HudTargetLockMarkers Start(TargetLockSource source)
    {
        var markers = HudWidgets.LockMarkers().Require<HudTargetLockMarkers>();
        markers.m_Source = source;
        Screen([markers.Object]);
        if (source == TargetLockSource.Weapon)
            SpawnWith(Weapon(0, new Locks()), Weapon(1));
        else
            Spawn(new Locks());
        return markers;
    }

    private BoxCollider Enemy(float x) => m_World.Add(new BoxCollider { Center = Vector3.Up }, at: new(x, 0f, 10f));

    /// <summary>
    /// Keeps no record of locks; it only passes calls on as events, so what is remembered is the
    /// widget's doing.
    /// </summary>
    private sealed class Locks : Component, ITargetLock
    {
        public event Action<Collider, bool>? onTargetLock;
        public event Action<Collider>? onTargetLockBroken;
        public event Action<Collider?, float>? onTargetLockStrengthChanged;

        public void Lock(Collider target, bool partial) => onTargetLock?.Invoke(target, partial);

        public void Break(Collider target) => onTargetLockBroken?.Invoke(target);

        public void Strengthen(Collider? target, float strength) => onTargetLockStrengthChanged?.Invoke(target, strength);
    }
}
