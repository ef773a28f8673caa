/*
 * Checks the size, colour and visibility of the crosshairs, the hit marker and the scope overlays.
 * Most tests need no real aiming: they give weapons a Sight, whose setters raise the events that a
 * crosshair listens to, or report a hit straight to the player. The tests of the rifle's spread
 * and of shots at a soldier go through real input instead. Results are read back from the widgets
 * by name, through Spread, ColorOf and Shown.
 */
using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class CrosshairTests : HudStage
{
    private static readonly Color s_Red = Color.Hex(0xFF0000);

    private float Spread => m_World.Widget("Spread").UiRect.Size.X;

    private Sight SightOf(int slot) => Inventory.GetSlotItem(slot)!.Get<Sight>()!;

    private Color ColorOf(string widget) => m_World.Widget(widget).Require<UiImage>().Color;

    /// <summary>
    /// Sizes run in a straight line from 64 at accuracy 1 to 256 for the ticks and 200 for the ring
    /// at accuracy 0. At 0.75 that is 64 + 0.25 * 192 = 112 and 64 + 0.25 * 136 = 98. Accuracies
    /// outside 0 to 1 are held at the nearer end, as the first and last rows show.
    /// </summary>
    [Theory]
    [InlineData(1.5f, 64f, 64f)]
    [InlineData(0.75f, 112f, 98f)]
    [InlineData(-0.5f, 256f, 200f)]
    public void BothCrosshairsGrowAsAccuracyFalls(float accuracy, float ticks, float ring)
    {
        Screen([HudWidgets.RingCrosshair()]);
        SpawnWith(Weapon(0, new Sight()));

        SightOf(0).accuracy = accuracy;

        Assert.Equal((ticks, ring), (Spread, m_World.Widget("Ring").UiRect.Size.X));
    }

    [Fact]
    public void TheCrosshairFollowsOnlyTheWeaponInHand()
    {
        SpawnWith(Weapon(0, new Sight { accuracy = 0.5f }), Weapon(1, new Sight { crosshair = FpsCrosshair.None }), Weapon(2));
        Assert.Equal(160f, Spread);

        Inventory.SelectSlot(1);
        // This sight belongs to the weapon that was put away, so its wish to be shown must change
        // nothing.
        SightOf(0).ShowCrosshair();
        Assert.Equal("", Shown("Tick", "Dot"));

        SightOf(1).accuracy = 0f; // while there is nothing to show it on
        SightOf(1).ShowCrosshair();
        // Again the weapon not in hand. Had the crosshair followed it, the spread would be about
        // 83 and not the 256 of accuracy 0, which was set while the crosshair was hidden.
        SightOf(0).accuracy = 0.9f;
        Assert.Equal(256f, Spread);

        // This weapon has no Sight, so the crosshair must fall back to full accuracy and not keep
        // the last spread.
        Inventory.SelectSlot(2);
        Assert.Equal(64f, Spread);
    }

    [Fact]
    public void TheRiflesCrosshairWidensOnTheMoveAndMakesWayIfItsAimerAsks()
    {
        m_World.SpawnPlayer();
        m_World.Run(1f);
        var standing = Spread;

        m_World.Hold(1f, Key.W);
        Assert.True(Spread > standing + 10f);
        // Names the crosshair that the aimer asks for while the sights are up, so holding the
        // right button has to hide the ticks. Releasing it must bring them back at their standing
        // width.
        m_World.Firearm.Require<WeaponMoveAimer>().m_CrosshairUp = FpsCrosshair.None;
        m_World.Hold(1f, Key.MouseRight);
        Assert.False(m_World.IsShown("Tick"));
        m_World.Run(1f);
        Assert.Equal(standing, Spread, 1f);
    }

    [Fact]
    public void AHitIsMarkedAndHeardForAQuarterOfAGameSecond()
    {
        Spawn();
        m_World.Player.ReportTargetHit(critical: false);
        Assert.Equal((Color.White, s_Red, 48f),
            (ColorOf("HitMarker"), ColorOf("Dot"), m_World.Widget("HitMarker").UiRect.Size.X));
        Assert.StartsWith("hit-", m_World.Sounds[^1]);

        // With the game clock stopped, a second of running must not age the marker. If it did, the
        // marker would be gone before the next check.
        Clock.Scale = 0f;
        m_World.Run(1f);
        Clock.Scale = 1f;
        m_World.Run(0.2f);
        Assert.InRange(m_World.Widget("HitMarker").UiRect.Size.X, 60f, 64f);

        // This brings the game time since the hit to 0.3 s, past the quarter second, so the marker
        // goes and the dot gets its own colour back.
        m_World.Run(0.1f);
        Assert.Equal(("", Color.White), (Shown("HitMarker"), ColorOf("Dot")));
    }

    [Fact]
    public void AShotIsMarkedOnlyWhenItHitsASoldier()
    {
        m_World.EnterMission();
        var soldier = CoverList.sceneActiveNPC[0].Transform;
        // Without speed the soldier cannot walk out of the line of fire between aiming and
        // shooting.
        soldier.Require<NavigationAgent>().Speed = 0f;
        soldier.Require<NPC>().debug = true; // he stays where he is
        // Both aids are switched off, so that a shot is fired only by the button and goes where
        // the test looks.
        GameVar.autoAim = GameVar.autoFire = false;
        m_World.LookAt(m_World.Player.Transform.Position + Vector3.Forward);
        m_World.Hold(0.1f, Key.MouseLeft);
        Assert.False(m_World.IsShown("HitMarker"));

        m_World.MovePlayer(soldier.Position + soldier.Forward * 2f);
        m_World.LookAt(soldier.Position + Vector3.Up * 1.2f);
        m_World.Hold(0.1f, Key.MouseLeft);
        Assert.True(m_World.IsShown("HitMarker"));
    }

    [Fact]
    public void ACriticalHitIsRedAndAPlainOneHasThePlayersColour()
    {
        Spawn();
        // Changed after the player has spawned, so the widgets have to take up the new colour
        // while they are in use.
        FpsSettings.gameplay.crosshairColor = Palette.Good;
        Assert.Equal((Palette.Good, Palette.Good), (ColorOf("Tick"), ColorOf("Dot")));

        m_World.Player.ReportTargetHit(critical: true);
        Assert.Equal(s_Red, ColorOf("HitMarker"));
        m_World.Player.ReportTargetHit(critical: false);
        Assert.Equal(Palette.Good, ColorOf("HitMarker"));
    }

    [Theory]
    [InlineData(false, "HitMarker")]
    [InlineData(true, "")]
    public void HitsAreMarkedThroughTheSightsUnlessOnlyCriticalsAre(bool onlyCriticals, string shown)
    {
        SpawnWith(Weapon(0, new Sight()));
        // Puts away the crosshair as a raised sight would, so "Tick" is missing from both results
        // and only the marker differs between them.
        SightOf(0).HideCrosshair();
        m_World.Widget("Sights").Require<HudAdvancedCrosshairStyleStandard>().m_OnlyShowCriticals = onlyCriticals;

        m_World.Player.ReportTargetHit(critical: false);

        Assert.Equal(shown, Shown("Tick", "HitMarker"));
    }

    [Fact]
    public void OneScopeAtATimeTakesThePlaceOfTheHud()
    {
        Spawn();
        var (hud, other) = (m_World.Widget("Widgets").Require<UiGroup>(), Overlay("Other"));
        hud.Opacity = 0.25f;
        // Hiding with no scope up must leave the opacity of 0.25 alone, which the end of the test
        // relies on.
        HudScope.Hide();

        // The calls run from left to right: an unknown key is refused, the second scope goes up,
        // and the third is refused because one is already showing.
        Assert.Equal((false, true, false),
            (HudScope.Show("Unknown"), HudScope.Show(HudWidgets.ScopeKey), HudScope.Show("Other")));
        Assert.Equal((0f, true, false), (hud.Opacity, m_World.IsShown("Scope"), other.Active));

        HudScope.Hide();
        Assert.True(HudScope.Show("Other"));
        // The widgets return to the opacity they had before the scope, 0.25, and not to 1.
        Assert.Equal((0.25f, false, true), (hud.Opacity, m_World.IsShown("Scope"), other.Active));
    }

    [Fact]
    public void OfTwoScopesWithOneKeyTheLastWinsAndADestroyedOneIsNotShown()
    {
        SceneObject first = Overlay("A"), second = Overlay("A"), third = Overlay("B");
        // The second overlay has taken over the key by now, so destroying the first must not take
        // the key away from it.
        first.DestroyNow();
        Assert.True(HudScope.Show("A") && second.Active);

        second.DestroyNow();
        Assert.False(HudScope.Show("A"));
        Assert.True(HudScope.Show("B") && third.Active);
    }

    private SceneObject Overlay(string key) =>
        m_World.Add(new SceneObject(key, components: [new UiGroup(), new HudScope { m_Key = key }]));

    /// <summary>
    /// Lets a test play the part of a weapon's aiming logic. Each assignment raises its event, even
    /// when the value stays the same. Values given in an object initializer are set before there is
    /// a listener, so a crosshair has to read the properties when it takes up the weapon and cannot
    /// rely on events alone.
    /// </summary>
    private sealed class Sight : Component, ICrosshairDriver
    {
        public event Action<FpsCrosshair>? onCrosshairChanged;
        public event Action<float>? onAccuracyChanged;

        public FpsCrosshair crosshair { get; set { field = value; onCrosshairChanged?.Invoke(value); } }

        public float accuracy { get; set { field = value; onAccuracyChanged?.Invoke(value); } } = 1f;

        public void HideCrosshair() => crosshair = FpsCrosshair.None;

        public void ShowCrosshair() => crosshair = FpsCrosshair.Default;
    }
}
