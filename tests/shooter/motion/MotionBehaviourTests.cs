/*
 * Checks behaviours by hanging them on the crouch state of the player's own motion graph and then
 * moving him in and out of that state. Start attaches the behaviours, puts the player into the
 * world and lets him stand for two steps. Crouch then sets the graph's "crouch" switch and runs
 * the world, and InsideAndAfter measures once in the state and once after it. Values that a test
 * wants in place on entry are set between Start and Crouch. The graph's existing parameters, such
 * as "wallNormal", serve as plain storage whatever their names say.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

using Change = Vantrel.Shooter.ModifySwitchParameterBehaviour.ChangeValue;
using FloatEdit = Vantrel.Shooter.ModifyFloatParameterBehaviour.What;
using IntEdit = Vantrel.Shooter.ModifyIntParameterBehaviour.What;
using VectorEdit = Vantrel.Shooter.ModifyVectorParameterBehaviour.What;
using VelocityEdit = Vantrel.Shooter.ModifyCharacterVelocityBehaviour.What;
using When = Vantrel.Shooter.EnterExitBehaviour.When;

/// <summary>Behaviours that are hung on the crouch of the real player.</summary>
public sealed partial class MotionBehaviourTests : IDisposable
{
    /// <summary>
    /// Initialisers run in order and before the constructor body, so the world exists before the
    /// player and the floor are made.
    /// </summary>
    private readonly TestWorld m_World = new();
    private readonly SceneObject m_Player = TestWalker.Player();

    public MotionBehaviourTests() => Ground.Floor();

    private MotionController Motion => m_Player.Require<MotionController>();
    private MotionGraphContainer Graph => Motion.motionGraph;

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// Every row starts from 2.5 with a value of 1. Subtract on Both takes it to 1.5 and then 0.5.
    /// Reset gives 3, the parameter's own starting value, not the 2.5 set by the test.
    /// </summary>
    [Theory]
    [InlineData(When.OnEnter, FloatEdit.Add, 3.5f, 3.5f)]
    [InlineData(When.OnExit, FloatEdit.Floor, 2.5f, 2f)]
    [InlineData(When.Both, FloatEdit.Subtract, 1.5f, 0.5f)]
    [InlineData(When.OnExit, FloatEdit.Reset, 2.5f, 3f)]
    public void ChangesAParameterOnEntryOrExit(When when, FloatEdit what, float inside, float after)
    {
        Start(new ModifyFloatParameterBehaviour
        {
            m_Parameter = Graph.Named<FloatParameter>("bobInterval"),
            m_When = when,
            m_What = what,
            m_Value = 1,
        });
        Graph.SetFloat("bobInterval", 2.5f);

        Assert.Equal((inside, after), InsideAndAfter(() => Graph.GetFloat("bobInterval")));
    }

    /// <summary>
    /// The vector (0, 3, 4) has length 5, so normalizing divides it by 5 and the clamp at 2.5
    /// halves it, while Flatten drops the height and keeps the 4.
    /// </summary>
    [Theory]
    [InlineData(VectorEdit.Normalize, 0.6f, 0.8f)]
    [InlineData(VectorEdit.Flatten, 0f, 4f)]
    [InlineData(VectorEdit.ClampMagnitude, 1.5f, 2f)]
    public void ReshapesAVector(VectorEdit what, float y, float z)
    {
        Start(new ModifyVectorParameterBehaviour
        {
            m_Parameter = Graph.Named<VectorParameter>("wallNormal"),
            m_What = what,
            m_Clamp = 2.5f,
        });
        Graph.SetVector("wallNormal", new(0, 3, 4));

        Crouch(true);

        AssertNear(new(0, y, z), Graph.GetVector("wallNormal"));
    }

    /// <summary>
    /// The switch starts out true. Previous brings back the value from before entry, while
    /// Unchanged on exit leaves the toggled false in place.
    /// </summary>
    [Theory]
    [InlineData(Change.False, Change.Previous, false, true)]
    [InlineData(Change.Toggle, Change.Unchanged, false, false)]
    [InlineData(Change.Unchanged, Change.Previous, true, true)]
    public void ChangesASwitchAndMayPutItBack(Change onEnter, Change onExit, bool inside, bool after)
    {
        Start(new ModifySwitchParameterBehaviour
        {
            m_Parameter = Graph.Named<SwitchParameter>("canLean"),
            m_OnEnter = onEnter,
            m_OnExit = onExit,
        });

        Assert.Equal((inside, after), InsideAndAfter(() => Graph.GetSwitch("canLean")));
    }

    [Fact]
    public void WhatAStateSwitchesOffComesBackWhenItIsLeft()
    {
        var blink = Graph.Named<TriggerParameter>("blink");
        Start(new BlockSwitchParameterBehaviour { m_Parameter = Graph.Named<SwitchParameter>("canPeek") },
            new BlockTriggerParameterBehaviour { m_Parameter = blink },
            new ImpactDamageBehaviour(), new DisableColliderBehaviour(), new SteeringRateBehaviour());
        var (character, aim) = (m_Player.Require<BaseCharacter>(), Motion.aimController!);
        // Set to an unusual rate so that the end of the test can tell a restored value from a
        // default one.
        aim.steeringRate = 0.7f;

        var (inside, after) = InsideAndAfter(() =>
            (Graph.GetSwitch("canPeek"), Blinks(), character.applyFallDamage,
                Motion.characterController.collisionsEnabled, aim.steeringRate));

        Assert.Equal((false, false, false, false, 0.1f), inside);
        Assert.Equal((true, true, true, true, 0.7f), after);

        // Sets the trigger anew for each measurement, so a false means that it was blocked, not
        // that nobody had set it.
        bool Blinks()
        {
            Graph.SetTrigger("blink");
            return Graph.GetTriggerProperty("blink")!.CheckTrigger();
        }
    }

    [Fact]
    public void AStopwatchRunsInTheStateUpToItsClamp()
    {
        var time = Graph.Named<FloatParameter>("underwaterTime");
        Start(new TimeOpsBehaviour { m_Parameter = time }, new ClampFloatParameterBehaviour { m_Parameter = time, m_To = 0.5f });

        // Ten steps of 0.02 s make 0.2 s. Thirty more would make 0.8, which the clamp holds at
        // 0.5.
        Crouch(true, steps: 10);
        Assert.Equal(0.2f, Graph.GetFloat("underwaterTime"), 0.0001f);

        m_World.RunSteps(30);
        Assert.Equal(0.5f, Graph.GetFloat("underwaterTime"));
    }

    [Fact]
    public void ATriggeredForcePushesOnceForEachSetting()
    {
        Start(new AddForceBehaviour
        {
            m_When = AddForceBehaviour.When.WhenTriggered,
            m_Trigger = Graph.Named<TriggerParameter>("ability"),
            m_Force = new(160, 0, 0),
        });
        Crouch(true);

        Graph.SetTrigger("ability");
        // The force acts as one impulse, so the speed is force over mass without a step length. A
        // push on both steps would give twice that.
        m_World.RunSteps(2);
        Assert.Equal(160 / Walker.Mass, Motion.characterController.velocity.X, 0.001f);

        m_World.RunSteps(50);
        Assert.Equal(0, Motion.characterController.velocity.X, 0.001f);
    }

    [Fact]
    public void APassiveSlideLoosensTheGripOnlyWithoutInput()
    {
        Ground.Slope(35);
        // The slope begins at z = 1, so at z = 11 it is 10 × tan 35 = 7.0 high. He is placed just
        // above it and given twenty steps to settle.
        m_Player.Transform.Position = new(0, 7.1f, 11);
        Start(new PassiveSlideBehaviour());
        m_World.RunSteps(20);

        Crouch(true);
        Assert.Equal(0.5f, Motion.characterController.slopeFriction);

        // The scale alone counts as input here; no direction is set.
        Motion.inputMoveScale = 1;
        m_World.RunSteps();
        Assert.Equal(1, Motion.characterController.slopeFriction);
    }

    [Fact]
    public void ALimitedDrainTiresTheCharacterDownToItsTargetWhileInTheState()
    {
        var stamina = m_Player.Require<StaminaSystem>();
        // Without a refresh, a change in stamina comes from the behaviours or from the test
        // itself.
        stamina.m_StaminaRefreshRate = 0;
        Start(new ModifyStaminaBehaviour { m_What = ModifyStaminaBehaviour.What.DecrementNormalised, m_Amount = 0.5f },
            new DrainStaminaBehaviour
            {
                m_DrainRate = 20,
                m_ScaleByInput = false,
                m_LimitDrain = true,
                m_DrainTarget = 20,
                m_DrainFalloff = 10,
            });

        // Half a second at 20 per second drains 10, so a reading of 40 means that entry had cut
        // the stamina to 50.
        Crouch(true, steps: 25);
        Assert.Equal(40, stamina.stamina, 0.5f);

        m_World.RunSteps(200);
        Assert.Equal(20, stamina.stamina, 0.1f);

        Crouch(false);
        stamina.SetStamina(60);
        // A drain still running would take 2 in these five steps, well beyond the tolerance.
        m_World.RunSteps(5);
        Assert.Equal(60, stamina.stamina, 0.1f);
    }

    [Fact]
    public void TimeRunsSlowlyUntilTheStateIsLeft()
    {
        // The time scale behaviour works through this system, so it is added before Start brings
        // the player into the world.
        m_Player.Add(new SlowMoSystem());
        Start(new SetTimeScaleBehaviour());

        Assert.Equal((0.5f, 1f), InsideAndAfter(() => Clock.Scale, steps: 25));
    }

    [Theory]
    [InlineData(VelocityEdit.ClampSpeed, 2, 0, 2)]
    [InlineData(VelocityEdit.ClampSpeed, 10, 0, 4)]
    [InlineData(VelocityEdit.Multiply, -2, 0, -8)]
    [InlineData(VelocityEdit.SetWorld, 0, 1, 0)]
    [InlineData(VelocityEdit.SetLocal, 0, -1, 0)]
    public void ChangesTheVelocityAndRecordsIt(VelocityEdit what, float amount, float x, float z)
    {
        // Facing backwards sets the two frames apart: +x in his own frame is -x in the world.
        m_Player.Transform.Angles = new(0, 180, 0);
        Start(new ModifyCharacterVelocityBehaviour { m_What = what, m_FloatValue = amount, m_VectorValue = Vector3.Right },
            new RecordVelocityBehaviour { m_Parameter = Graph.Named<VectorParameter>("wallNormal") });
        // Set after Start, whose two steps would otherwise act on the velocity before the crouch
        // begins.
        Motion.characterController.SetVelocity(new(0, 0, 4));

        Crouch(true, steps: 2);

        AssertNear(new(x, 0, z), Graph.GetVector("wallNormal"), 0.001f);
    }

    [Fact]
    public void EachVisitIsCountedAnnouncedAndFindsItsObject()
    {
        var (visits, announced) = (Graph.Named<IntParameter>("dodgeDirection"), 0);
        Start(new ModifyIntParameterBehaviour { m_Parameter = visits, m_What = IntEdit.Add, m_Value = 2 },
            new ClampIntParameterBehaviour { m_Parameter = visits, m_To = 3 },
            new InvokeEventBehaviour { m_Property = Graph.Add("crouched", new EventParameter()) },
            new ModifyTriggerParameterBehaviour { m_Parameter = Graph.Named<TriggerParameter>("blink"), m_When = When.OnExit },
            new ModifyTransformParameterBehaviour
            {
                m_Parameter = Graph.Named<TransformParameter>("ladder"),
                m_What = ModifyTransformParameterBehaviour.What.Find,
                m_Find = "Pitch",
            });
        Graph.AddEventListener("crouched", () => announced++);

        // Peeking does not use up the trigger, so the measurement inside the state cannot spoil
        // the one after it.
        Assert.Equal((false, true), InsideAndAfter(Graph.GetTriggerProperty("blink")!.PeekTrigger));
        Assert.Equal((2, 1, "Pitch"), (Graph.GetInt("dodgeDirection"), announced, Graph.GetTransform("ladder")?.Object.Name));

        // The second visit would bring the count to 2 + 2 = 4, and the clamp holds it at 3.
        Crouch(true);
        Assert.Equal((3, 2), (Graph.GetInt("dodgeDirection"), announced));
    }

    [Fact]
    public void ALockEmptiesTheHandsUntilTheStateIsLeft()
    {
        var inventory = m_Player.Require<FpsInventoryBase>();
        var gun = new SceneObject("Gun").Add(new FpsInventoryWieldable { m_InventoryID = 1, m_QuickSlot = 0 });
        // The gun has to be in the list before Start, when the inventory enters the world with the
        // player.
        inventory.m_StartingItems = [gun];
        Start(new LockInventorySelectionBehaviour(), new UnlockInventorySelectionBehaviour());

        // Null stands for empty hands and 0 for the gun's quick slot, so the gun is back in hand
        // after the state.
        Assert.Equal((null, 0), InsideAndAfter(() => inventory.selected?.quickSlot, steps: 5));
    }

    /// <summary>
    /// Call it once in a test, before Crouch. The behaviours join the state before the player
    /// enters the world, and the two steps leave him standing, so that the next Crouch(true) is a
    /// real entry.
    /// </summary>
    private void Start(params MotionGraphBehaviour[] behaviours)
    {
        Graph.Named<MotionGraphState>("Crouch").behaviours.AddRange(behaviours);
        m_World.Add(m_Player);
        m_World.RunSteps(2);
    }

    /// <summary>
    /// The switch takes effect as the world runs, so entry or exit happens within the first of the
    /// steps.
    /// </summary>
    private void Crouch(bool on, int steps = 1)
    {
        Graph.SetSwitch("crouch", on);
        m_World.RunSteps(steps);
    }

    /// <summary>
    /// Runs the same number of steps on the way in and on the way out, so effects that fade need a
    /// count long enough for both. The measure is called twice and may have side effects.
    /// </summary>
    private (T Inside, T After) InsideAndAfter<T>(Func<T> measure, int steps = 1)
    {
        Crouch(true, steps);
        var inside = measure();
        Crouch(false, steps);
        return (inside, measure());
    }
}
