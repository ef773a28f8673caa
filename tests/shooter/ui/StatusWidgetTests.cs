/*
 * Checks that the HUD's health, shield, meter, damage marker and motion graph widgets follow the
 * state of the player. A test spawns the player, changes a value or adds damage, lets time run
 * where needed, and compares texts, bar shares or the names of the widgets that are shown. Tests
 * of damage markers first let a second pass, because a hit before that shows nothing.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class StatusWidgetTests : HudStage
{
    private string Markers => Shown("Edge", "Front", "Behind", "Left", "Right");

    /// <summary>
    /// Widths are rounded to a tenth, so float noise does not matter. Steps without any shield are
    /// missing from the list.
    /// </summary>
    private float[] ShieldSteps =>
        [.. m_World.Widget("Steps").GetAllInChildren<HudShieldMeterStep>([]).Select(step => MathF.Round(step.UiRect.Size.X, 1))];

    /// <summary>
    /// The bar is measured against 100 although the maximum is 200: 150 fills it instead of
    /// reaching 0.75. The text drops the fraction, so 99.9 reads 99 while the bar stands at 0.999.
    /// </summary>
    [Theory]
    [InlineData(150f, "150", 1f)]
    [InlineData(99.9f, "99", 0.999f)]
    [InlineData(0.9f, "0", 0.009f)]
    public void HealthIsCutToWholePointsAndDrawnAgainstAHundred(float health, string text, float bar)
    {
        Spawn();
        (Health.healthMax, Health.health) = (200f, health);

        Assert.Equal(text, m_World.TextOf("Health"));
        Assert.Equal(bar, Find<HudHealthCounter>().playerHealthBar!.Amount, 0.0001f);
    }

    /// <summary>
    /// With 25 to a step, 60 fills two steps and 10/25 of the third: 0.4 * 80 = 32. At 74.995 the
    /// last width is 79.98, which rounds to 80. Exactly 25 must not leave an empty second step.
    /// </summary>
    [Theory]
    [InlineData(60f, 80f, 80f, 32f)]
    [InlineData(74.995f, 80f, 80f, 80f)]
    [InlineData(25f, 80f)]
    [InlineData(0f)]
    public void TheShieldFillsStepByStep(float shield, params float[] widths)
    {
        Spawn(new ShieldManager { m_Shield = 10f, m_StepCapacity = 25f, m_StepCount = 3 });
        m_World.Player.Require<IShieldManager>().shield = shield;

        Assert.Equal(widths, ShieldSteps);
    }

    [Fact]
    public void TheShieldsStepsShareTheWidthWhenTheirNumberChanges()
    {
        Spawn(new ShieldManager { m_Shield = 75f, m_StepCapacity = 25f, m_StepCount = 3 });
        // The tuple assigns from left to right, so the count is already 5 when the shield is set
        // to 5 * 25 = 125.
        var shield = m_World.Player.Require<IShieldManager>();

        (shield.shieldStepCount, shield.shield) = (5, 125f);
        Assert.Equal(Enumerable.Repeat(47.2f, 5), ShieldSteps);
        Assert.Equal(m_World.Widget("Steps").UiRect.WorldArea.Max.X, m_World.Widget("Step").UiRect.WorldArea.Max.X, 0.01f);

        // The steps share a width of 244 with gaps of 2 between them: (244 - 4 * 2) / 5 = 47.2
        // before, (244 - 2) / 2 = 121 now.
        shield.shieldStepCount = 2;
        Assert.Equal([121f, 121f], ShieldSteps);
    }

    [Fact]
    public void AMeterShowsOnlyWhileItHasSomethingToTell()
    {
        string Meters() => Shown("Shield", "Stamina", "Oxygen", "SlowMotion");
        Spawn(new DrowningMotionGraphWatcher { m_HoldBreathDuration = 8f });
        var underwater = m_World.Player.motionController!.motionGraph.GetFloatProperty("underwaterTime")!;
        Assert.Equal("", Meters());

        // Two of eight seconds of breath are used, which leaves 6/8 = 0.75 of the oxygen. Running
        // at the same time brings up the stamina meter.
        underwater.value = 2f;
        m_World.Hold(1f, Key.W, Key.LeftShift);
        Assert.Equal(("Stamina Oxygen", 0.75f), (Meters(), Share("Oxygen")));

        underwater.value = 0f;
        // Gives the stamina time to refill, since its meter stays until then.
        m_World.Run(3f);
        Assert.Equal("", Meters());
    }

    /// <summary>
    /// Bearings are relative to where the player faces. Neighbouring sides overlap: 45 degrees
    /// lights both Front and Right, 70 only Right. Without a bearing the damage comes from the
    /// player's own position, which has no direction, so only the edge lights up.
    /// </summary>
    [Theory]
    [InlineData(0f, "Edge Front")]
    [InlineData(45f, "Edge Front Right")]
    [InlineData(70f, "Edge Right")]
    [InlineData(180f, "Edge Behind")]
    [InlineData(-135f, "Edge Behind Left")]
    [InlineData(null, "Edge")]
    public void MarkersPointToTheAttacker(float? bearing, string markers)
    {
        // A facing other than zero makes the test fail if directions are taken in world space.
        const float facing = 90f;
        m_World.SpawnPlayer(yaw: facing);
        m_World.Run(1f);
        // The attacker is 30 units up but only 5 away along the ground, so height must not count
        // towards the direction.
        var way = bearing is { } turn ? Quaternion.FromAngles(0f, facing + turn, 0f) * new Vector3(0f, 30f, 5f) : Vector3.Zero;

        Health.AddDamage(4f, m_World.Add(new DamageZone(), m_World.Player.Transform.Position + way));

        Assert.Equal(markers, Markers);
    }

    /// <summary>
    /// One point of damage shows and half a point does not, unless it is critical. Negative damage
    /// stays hidden even when critical, and so does a hit of 20 half a second after the spawn.
    /// </summary>
    [Theory]
    [InlineData(1f, 1f, false, "Edge")]
    [InlineData(1f, 0.5f, false, "")]
    [InlineData(1f, 0.5f, true, "Edge")]
    [InlineData(1f, -5f, true, "")]
    [InlineData(0.5f, 20f, false, "")]
    public void OnlyARealHitAfterTheFirstSecondShows(float after, float damage, bool critical, string markers)
    {
        Spawn();
        Health.health = 50f;
        m_World.Run(after);

        Health.AddDamage(damage, critical);

        Assert.Equal(markers, Markers);
    }

    [Fact]
    public void MarkersHoldAndFadeInRealTime()
    {
        Spawn();
        var markers = Find<HudDamageMarkers>();
        (markers.m_ShowDuration, markers.m_FadeDuration) = (1f, 2f);
        m_World.Run(1f);
        Health.AddDamage(4f);
        // With the clock stopped only real time moves the markers. They are still full at 0.9 s,
        // half faded at 2 s (one second into a fade of two), and gone at 3.1 s, just past 1 + 2.
        Clock.Scale = 0f;

        m_World.Run(0.9f);
        Assert.Equal(1f, markers.m_Fullscreen.Opacity);
        m_World.Run(1.1f);
        Assert.Equal(0.5f, markers.m_Fullscreen.Opacity, 0.02f);
        m_World.Run(1.1f);
        Assert.Equal("", Markers);
    }

    /// <summary>
    /// The share is value / maximum held between 0 and 1, and a maximum of 0 gives an empty bar
    /// instead of a division by zero. The number is not limited: 12 reads 12.00 beside a full bar.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 10f, 0.25f)]
    [InlineData(12f, 10f, 1f)]
    [InlineData(-1f, 10f, 0f)]
    [InlineData(3.14159f, 0f, 0f)]
    public void AGraphParameterIsShownAsABarAndANumber(float value, float maximum, float share)
    {
        var meter = new HudMotionGraphParameterMeter { m_ParameterKey = "jumpCharge", m_MaxValue = maximum };
        var readout = new HudMotionGraphParameterReadout { m_ParameterKey = "jumpCharge" };
        // The widgets must be on screen before the player spawns. The last meter has no parameter
        // key and is expected to hide.
        Screen(
        [
            Widgets.Group("Gauge", Widgets.Fill, [HudWidgets.Meter(Widgets.Fill, Color.White, out meter.m_BarRect)]).With(meter),
            Widgets.Label("Readout", "", Widgets.Fill).Into(out readout.m_ReadoutText).With(readout),
            Widgets.Group("Unknown", Widgets.Fill).With(new HudMotionGraphParameterMeter()),
        ]);
        Spawn();

        m_World.Player.motionController!.motionGraph.GetFloatProperty("jumpCharge")!.value = value;

        Assert.Equal((share, $"{value:F2}", ""), (Share("Gauge"), m_World.TextOf("Readout"), Shown("Unknown")));
    }
}
