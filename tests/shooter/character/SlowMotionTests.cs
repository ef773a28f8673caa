/*
 * Checks slow motion through the global clock scale: how charge is spent and refilled, and what
 * becomes of the speed when the owner dies, is destroyed or is loaded from a save. TestWorld runs
 * for real seconds, so the waits below do not stretch when the clock slows down.
 */
using Vantrel.Levels;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class SlowMotionTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void TheAbilityDrainsInRealTimeEndsByItselfAndRefills()
    {
        Ground.Floor();
        var ability = new AbilityBasedSlowMoSystem { m_TransitionDuration = 0f, m_AbilityDecayRate = 1f, m_ChargeRate = 0.5f };
        var system = m_World.SpawnPlayer(template: PlayerTemplate.Build().With(ability)).Require<ISlowMoSystem>();

        m_World.Hold(0.5f, Key.V);
        Assert.Equal(0.1f, Clock.Scale);
        TolvaneTimeScale.FreezeTime();
        m_World.Run(1f);
        Assert.Equal(0.5f, system.charge, 0.02f);
        TolvaneTimeScale.ResumeTime();
        // The first half second left a charge of 0.5, and the frozen second took nothing. Now 0.5
        // s uses up the rest, and 1 s of refilling at 0.5 a second brings back 0.5.
        m_World.Run(1.5f);

        Assert.Equal(1f, Clock.Scale);
        Assert.Equal(0.5f, system.charge, 0.02f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SlowMotionEndsWithItsOwnerAlsoBehindAMenu(bool frozen)
    {
        var system = m_World.Add(new SlowMoSystem());
        system.SetTimeScale(0.1f, 0f);
        m_World.Run(1f);
        if (frozen)
            TolvaneTimeScale.FreezeTime();

        // Destroying the owner must give back normal speed without lifting the pause, so the speed
        // is read after time has resumed.
        system.Object.DestroyNow();
        Assert.Equal(frozen, TolvaneTimeScale.isPaused);
        TolvaneTimeScale.ResumeTime();

        Assert.Equal(1f, Clock.Scale);
    }

    [Fact]
    public void WhoDiesInSlowMotionWaitsNoLongerForHisNextLife()
    {
        m_World.Enter(YardScene.Name);
        m_World.Tap(Key.V);
        m_World.Run(1f);
        Assert.Equal(0.25f, Clock.Scale);

        var dead = m_World.Player;
        dead.Kill();
        // At a quarter of the speed, a wait counted in scaled time would last four times as long
        // and miss this limit.
        m_World.RunUntil(() => !dead.Exists(), seconds: 3.5f);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(1f)]
    public void ALoadGoesOnToTheSpeedThatWasAskedFor(float secondsBeforeSave)
    {
        var saved = m_World.Add(new SlowMoSystem());
        saved.SetTimeScale(0.2f, 0.1f);
        m_World.Run(secondsBeforeSave);
        var data = SaveData.Write(writer => saved.WriteProperties(writer, null!, SaveMode.Default));
        // The end of the old system resets the speed, so the 0.2 found below must come from the
        // loaded one.
        saved.Object.DestroyNow();

        var loaded = m_World.Add(new SlowMoSystem());
        loaded.ReadProperties(data, null!);
        m_World.Run(1f);

        Assert.Equal((true, 0.2f), (loaded.isTimeScaled, Clock.Scale));
        // The range suits a drain of 0.1 a second: 1.1 s in all leaves about 0.89, and 2 s about
        // 0.8.
        Assert.InRange(loaded.charge, 0.8f, 0.95f);
    }
}
