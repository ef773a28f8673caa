/*
 * Checks the stamina tank and what it does to movement: draining against the refresh, exhaustion
 * blocking the sprint through the motion graph, and walking speed falling with stamina. Some tests
 * play with keys for some seconds, others set the stamina and read the graph directly.
 */
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class StaminaTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public StaminaTests() => Ground.Floor();

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void DrainsWorkAgainstTheRefreshAndAFullTankIsSilent()
    {
        var stamina = m_World.Add(new StaminaSystem());
        m_World.RunFrames();
        var changes = 0;
        stamina.onStaminaChanged += () => changes++;
        // The refresh has nothing to add to a full tank, so no change may be reported.
        m_World.RunSteps(5);
        Assert.Equal(0, changes);

        StaminaDrainDelegate drain = (_, _) => 0.5f;
        stamina.AddStaminaDrain(drain);
        stamina.AddStaminaDrain(drain);
        m_World.RunSteps(10);
        // Ten steps of a 0.5 drain would take at least 5. Only 3 are gone, because the refresh
        // gives part of it back.
        Assert.Equal(97f, stamina.stamina, 0.01f);
    }

    [Fact]
    public void AnExhaustedPlayerWalksUntilHeHasRecovered()
    {
        var player = m_World.SpawnPlayer();
        player.Require<IStaminaSystem>().SetStamina(0f);

        // The sprint key is held from the start, so it is exhaustion that keeps him walking. It
        // ends between 4.5 and 5.3 s.
        m_World.Hold(4.5f, Key.W, Key.LeftShift);
        Assert.Equal("Walk", player.motionController!.currentState!.Name);
        m_World.Hold(0.8f, Key.W, Key.LeftShift);
        Assert.Equal("Sprint", player.motionController.currentState.Name);
    }

    [Fact]
    public void ALongSprintEndsInExhaustion()
    {
        // Starts far back to leave room for 14 seconds of running.
        var stamina = m_World.SpawnPlayer(new(0, 0, -95)).Require<IStaminaSystem>();
        m_World.Hold(10f, Key.W, Key.LeftShift);
        Assert.False(stamina.isExhausted);

        m_World.Hold(4f, Key.W, Key.LeftShift);
        Assert.True(stamina.isExhausted);
    }

    [Fact]
    public void ACharacterLoadedExhaustedCannotSprint()
    {
        var tired = m_World.SpawnPlayer().Require<StaminaSystem>();
        tired.SetStamina(0f);
        var loaded = m_World.Add(PlayerTemplate.Placed(new(5, 0, 0)));
        // Only the stamina is copied, not the graph, so the loaded system must set the exhausted
        // switch itself. That switch then holds sprint at false although it is set to true.
        SaveData.Copy(tired, loaded.Require<StaminaSystem>());
        m_World.RunFrames();

        var graph = loaded.Require<IMotionController>().motionGraph;
        graph.SetSwitch("sprint", true);
        Assert.Equal((true, false), (graph.GetSwitch("exhausted"), graph.GetSwitch("sprint")));
    }

    [Theory]
    [InlineData(0f, 2f)]
    [InlineData(25f, 3f)]
    [InlineData(50f, 4f)]
    public void LowStaminaSlowsTheNamedSpeed(float left, float speed)
    {
        var template = PlayerTemplate.Build();
        // The speed's name must be set on the template before the player is spawned from it.
        template.Require<StaminaSystem>().m_WalkSpeedData = "walkSpeed";
        var player = m_World.SpawnPlayer(template: template);

        player.Require<IStaminaSystem>().SetStamina(left);

        // In these rows the speed is 2 plus a twenty-fifth of the stamina, so 25 gives 3. It holds
        // at once, without a frame in between.
        Assert.Equal(speed, player.motionController!.motionGraph.Named<FloatData>("walkSpeed").value, 0.001f);
    }
}
