/*
 * Drives the player's CharacterInteractionHandler by key, touch input and gaze, and checks what
 * comes out and in which order. The constructor sends the player's sounds and the handler's events
 * into m_Log, and Lever adds "used" to the same list, so one comparison covers them all. A typical
 * test places a lever straight ahead, feeds input, lets the world run and compares the log. Loaded
 * state and highlight markers are checked on the objects themselves.
 */
using Vantrel.App;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class UseTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly CharacterInteractionHandler m_Hands;
    private readonly List<string> m_Log;

    public UseTests()
    {
        Ground.Floor();
        m_Hands = m_World.SpawnPlayer().Require<CharacterInteractionHandler>();
        m_Log = HeardAudio.Of(m_World.Player);
        m_Hands.onInteractionStarted += (_, _, _) => m_Log.Add("started");
        m_Hands.onInteractionSucceeded += (_, _) => m_Log.Add("succeeded");
        m_Hands.onInteractionCancelled += (_, _) => m_Log.Add("cancelled");
    }

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// Reach ends between 1.9 and 2.1 m, measured to the lever's near side. In the third row the
    /// lever is near enough, but a wall one metre ahead blocks the look. Keeping the key down for
    /// 0.3 s must still give a single use.
    /// </summary>
    [Theory]
    [InlineData(1.9f, false, true)]
    [InlineData(2.1f, false, false)]
    [InlineData(1.9f, true, false)]
    public void WhatIsInReachAndInSightIsUsedOnce(float distance, bool behindWall, bool used)
    {
        if (behindWall)
            Ground.Box(new(0f, 1f, 1f), new(2f, 3f, 0.1f)).Object.Layer = PhysicsFilter.LayerIndex.EnvironmentRough;
        var lever = Lever(distance);

        m_World.Hold(0.3f, Key.F);

        Assert.Equal(used, lever.highlighted);
        Assert.Equal(used ? ["used", "succeeded"] : [], m_Log);
    }

    [Fact]
    public void APressOnNothingSoundsOnce()
    {
        MobileInputHandler.Use();
        m_World.RunFrames(3);

        Assert.Equal(["Negative"], m_Log);
    }

    /// <summary>
    /// Of the 1.5 s needed, the first press lasts 1 s and is cancelled by the release, while the
    /// second lasts 1.6 s and succeeds. The third key stays down, so there it is the turned head
    /// that cancels.
    /// </summary>
    [Fact]
    public void AHoldSucceedsUnlessHeLetsGoOrLooksAway()
    {
        Lever(1f, hold: 1.5f);
        m_World.Hold(1f, Key.F);
        m_World.Run(1f);
        m_World.Hold(1.6f, Key.F);
        m_World.RunFrames(2);
        InputFeed.KeyDown(Key.F);
        m_World.Run(1f);
        m_World.LookAt(new(5f, 1f, 0f));
        m_World.Run(1f);

        Assert.Equal(["started", "cancelled", "started", "used", "succeeded", "started", "cancelled"], m_Log);
    }

    [Fact]
    public void ASecondPressStartsTheHoldAnew()
    {
        Lever(1f, hold: 1f);
        m_Hands.InteractPress();
        m_World.Run(0.5f);
        // No release comes in between, so the hold restarts without a "cancelled", and one use
        // follows although "started" is logged twice.
        m_Hands.InteractPress();
        m_World.Run(2f);

        Assert.Equal(["started", "started", "used", "succeeded"], m_Log);
    }

    [Fact]
    public void TheLookPassesThroughWhatIsSwitchedOffOrGone()
    {
        var (near, far) = (Lever(0.8f), Lever(1.6f));
        var seen = new List<IInteractiveObject?>();
        // Subscribing after both levers stand keeps the near one's highlight out of the list.
        // Switching it off uncovers the far one behind it.
        m_Hands.onHighlightedChanged += (_, usable) => seen.Add(usable);

        near.interactable = false;
        m_World.RunSteps();
        far.Object.DestroyNow();
        m_World.RunSteps();

        Assert.Equal([far, null], seen);
    }

    [Fact]
    public void ALoadedStateOutlastsTheFirstFrame()
    {
        var spent = Lever(1f);
        spent.interactable = false;
        var loaded = m_World.Add(new InteractiveObject());
        // Copied before the loaded object's first frame, so a default applied during that frame
        // would undo the false and fail the test.
        SaveData.Copy(spent, loaded);
        m_World.RunFrames();

        Assert.False(loaded.interactable);
    }

    [Fact]
    public void MarkersShowWhileHeLooksAndAFadeGoesOnAfterAPause()
    {
        var (lever, view) = (Lever(5f), new MeshView { Mesh = Shapes.Box(Vector3.One, Color.White) });
        lever.Transform.LocalScale = new(3f, 2f, 1f);
        lever.Object.With(view, new InteractiveObjectMaterialMarker(), new InteractiveObjectCornerMarkers());
        m_World.RunFrames();
        Assert.Equal(0, ShownCorners());

        lever.highlighted = true;
        m_World.Run(0.1f);
        Assert.Equal(8, ShownCorners());
        Assert.Equal(0.4f, view.Values().Highlight, 0.01f);
        Assert.All(lever.Transform.Children.ToArray(),
            corner => Assert.Equal(1f, (corner.PointToWorld(Vector3.Up) - corner.Position).Length(), 0.001f));

        // The fade gained 0.4 in 0.1 s, so 0.2 s more brings it to its cap of 1. Had the pause
        // reset it, it would reach 0.8.
        lever.Object.Active = false;
        lever.Object.Active = true;
        m_World.Run(0.2f);
        Assert.Equal(1f, view.Values().Highlight);

        int ShownCorners() => lever.Transform.Children.Count(corner => corner.Object.Active);
    }

    [Fact]
    public void TheCrateAsksForAVideoButOnlyWhileSomethingIsHighlighted()
    {
        m_World.Boot();
        GameVar.interactionObjectName = MobileInputHandler.k_AmmoCrateName;
        m_World.Tap(Key.F);
        Assert.Equal(GameVar.k_RewardChips, GameVar.rewardNo);

        Lever(1f);
        m_World.Tap(Key.F);
        Assert.Equal(GameVar.k_RewardAmmo, GameVar.rewardNo);
        Assert.Empty(m_Log);
    }

    /// <summary>At eye height, with its near side that far ahead.</summary>
    private InteractiveObject Lever(float distance, float hold = 0f)
    {
        var lever = new InteractiveObject { m_HoldDuration = hold };
        lever.onUsed += () => m_Log.Add("used");
        // The box is 0.4 deep, so its centre lies 0.2 beyond the wanted near side.
        m_World.Add(new SceneObject("Lever", new Vector3(0f, PlayerTemplate.EyeHeight, distance + 0.2f),
            components: [new BoxCollider { Size = new(0.4f), IsTrigger = true }, lever])
        {
            Layer = PhysicsFilter.LayerIndex.InteractiveObjects,
        });
        m_World.RunSteps(2);
        return lever;
    }
}
