/*
 * Covers the stepped shield: absorbing, recharging, filling and emptying by steps, changes of
 * capacity, and saving. Most tests start from FourSteps, a shield of 4 steps of 25, thus 100 in
 * all, which waits 1 second after a hit and then regains 50 a second. Time passes only through
 * m_World.Run, so the expected values follow from the seconds run.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class ShieldTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// A hit of 30 leaves 70, inside the step from 50 to 75, so recharging ends at 75. A hit of 50
    /// leaves exactly a step boundary and nothing is regained. After 130 the shield is empty, and
    /// only a first step that cannot break comes back, to 25. The 0.9 seconds of charging could
    /// restore 45, so it is the step that stops it.
    /// </summary>
    [Theory]
    [InlineData(30f, true, 75f)]
    [InlineData(50f, true, 50f)]
    [InlineData(130f, true, 0f)]
    [InlineData(130f, false, 25f)]
    public void AfterItsDelayAShieldRechargesOnlyTheStepItIsIn(float damage, bool canBreak, float recharged)
    {
        var shield = FourSteps();
        shield.m_CanBreakStep1 = canBreak;

        Assert.Equal(MathF.Max(0f, damage - 100f), shield.GetShieldedDamage(damage, DamageType.Default));
        m_World.Run(0.9f);
        Assert.Equal((MathF.Max(0f, 100f - damage), ShieldState.Interrupted), (shield.shield, shield.shieldState));
        m_World.Run(1f);

        Assert.Equal(recharged, shield.shield);
    }

    /// <summary>
    /// A shield of 60 has two full steps and 10 in the third. Filling moves it to 75 and then 100,
    /// so at most 2 steps change; emptying goes to 50, 25 and 0, so at most 3. Negative rows stand
    /// for emptying.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 75f)]
    [InlineData(5, 2, 100f)]
    [InlineData(-1, 1, 50f)]
    [InlineData(-5, 3, 0f)]
    public void APartlyFullStepCountsAsOne(int steps, int changed, float after)
    {
        var shield = FourSteps();
        shield.shield = 60f;

        Assert.Equal(changed, steps > 0 ? shield.FillShieldSteps(steps) : shield.EmptyShieldSteps(-steps));
        Assert.Equal((after, ShieldState.Stable), (shield.shield, shield.shieldState));
    }

    /// <summary>
    /// A step count of 0 acts as 1, hence 10 and not 0. A capacity of 0 must leave the shield
    /// usable once a capacity is set again.
    /// </summary>
    [Fact]
    public void TheShieldFollowsItsCapacityAndSurvivesNone()
    {
        var shield = FourSteps();
        shield.shieldStepCapacity = 10f;
        Assert.Equal(40f, shield.shield);
        shield.shieldStepCount = 0;
        Assert.Equal(10f, shield.shield);

        shield.shieldStepCapacity = 0f;
        Assert.Equal(0, shield.FillShieldSteps(1));
        shield.shieldStepCapacity = 20f;
        Assert.Equal((1, 20f), (shield.FillShieldSteps(1), shield.shield));
    }

    /// <summary>
    /// Of the 1 second delay 0.8 has passed before the copy, so 0.2 remain. The other 0.2 of the
    /// run can regain 10, enough for the 5 missing up to 75; a delay begun anew would leave 70.
    /// </summary>
    [Fact]
    public void ALoadedShieldWaitsOnlyWhatWasLeftOfTheDelay()
    {
        var (saved, loaded) = (FourSteps(), FourSteps());
        saved.shield = 70f;
        m_World.Run(0.8f);

        SaveData.Copy(saved, loaded);
        m_World.Run(0.4f);

        Assert.Equal(75f, loaded.shield);
    }

    /// <summary>
    /// Refused counts leave the manager at its default of 1 step.
    /// </summary>
    [Theory]
    [InlineData(6, 6)]
    [InlineData(0, 1)]
    [InlineData(int.MaxValue, 1)]
    public void ASavedStepCountThatCannotBeIsIgnored(int saved, int loaded)
    {
        var shield = m_World.Add(new ShieldManager());

        shield.ReadProperties(SaveData.Write(writer => writer.WriteValue("stepCount", saved)), null!);

        Assert.Equal(loaded, shield.shieldStepCount);
    }

    private ShieldManager FourSteps() =>
        m_World.Add(new ShieldManager { m_StepCapacity = 25f, m_StepCount = 4, m_ChargeDelay = 1f, m_ChargeRate = 50f });
}
