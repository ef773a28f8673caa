/*
 * Checks how water and ladder zones fill in the player's graph parameters and clear them again.
 * The constructor puts a player on a floor; Zone adds a low trigger box ahead of the origin with
 * the components for the kind asked for, and the tests then watch the matching transform parameter
 * while physics steps run.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class MotionZoneTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly MotionController m_Player;

    public MotionZoneTests()
    {
        Ground.Floor();
        m_Player = m_World.Add(TestWalker.Player()).Require<MotionController>();
    }

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData("waterZone")]
    [InlineData("ladder")]
    public void LeavingOneZoneKeepsTheOtherThatWasEnteredSince(string parameter)
    {
        // The boxes are 2 m long, so they overlap between 0.5 and 1 m. The player enters the
        // second before leaving the first, and that exit must not clear the parameter, which would
        // put an extra null in the list.
        var (first, second) = (Zone(parameter, z: 0), Zone(parameter, z: 1.5f));
        var held = new List<Transform?>();
        m_Player.motionGraph.GetTransformProperty(parameter)!.onValueChanged += held.Add;

        (m_Player.inputMoveDirection, m_Player.inputMoveScale) = (Vector2.UnitY, 1);
        m_World.RunSteps(100);

        Assert.Equal([first, second, null], held);
    }

    [Theory]
    [InlineData("waterZone")]
    [InlineData("ladder")]
    public void OnlyAPlayersCapsuleCounts(string parameter)
    {
        (m_Player.Object.Tag, m_Player.Object.Layer) = ("", PhysicsFilter.LayerIndex.Default);
        // Without the player's tag and layer the same capsule stands in the zone and must go
        // unnoticed.
        Zone(parameter, z: 0);

        m_World.RunSteps(3);

        Assert.Null(m_Player.motionGraph.GetTransform(parameter));
    }

    [Fact]
    public void UsingALadderTakesHoldAndLetsGoAndItStaysSolidWhenItCannotBeUsed()
    {
        var (solid, ladder) = (new BoxCollider(), new InteractiveLadder { m_InteractableOnStart = false });
        m_World.Add(new SceneObject("Ladder", Vector3.Forward * 5, components: [solid, ladder]));
        m_World.RunFrames();
        Assert.True(solid.Enabled);

        // The first use takes hold of the ladder and the second lets go, so the parameter works as
        // a toggle.
        ladder.Interact(m_Player.Require<ICharacter>());
        Assert.Same(ladder.Transform, m_Player.motionGraph.GetTransform("ladder"));

        ladder.Interact(m_Player.Require<ICharacter>());
        Assert.Null(m_Player.motionGraph.GetTransform("ladder"));
    }

    private Transform Zone(string parameter, float z)
    {
        // A ladder needs a separate trigger zone to report the contact, whereas the water zone
        // does this itself.
        Component[] kind = parameter == "ladder" ? [new CharacterTriggerZone(), new ContactLadder()] : [new BasicWaterZone()];
        var box = new BoxCollider { Size = new(2, 0.4f, 2), Center = new(0, 0.05f, 0), IsTrigger = true };
        return m_World.Add(new SceneObject("Zone", Vector3.Forward * z, components: [box, .. kind])).Transform;
    }
}
