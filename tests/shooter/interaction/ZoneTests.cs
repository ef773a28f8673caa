/*
 * Walks the player through trigger zones and checks what solo zones, checkpoints and teleporters
 * make of his coming and going. Place wraps a zone component in a scene object at one of two spots
 * 8 m apart, and Visit sets the player down at a list of places in turn. Leaving a zone is
 * therefore the result of visiting the next place.
 */
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class ZoneTests : IDisposable
{
    private static readonly Vector3 s_Here = new(4f, 0f, 0f), s_There = new(-4f, 0f, 0f);

    private readonly TestWorld m_World = new();

    public ZoneTests()
    {
        Ground.Floor();
        m_World.SpawnPlayer();
    }

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// The tag alone differs between the rows, so it decides whether the zone reports. Distinct
    /// folds the repeated "stay" calls into one and keeps the order of first appearance.
    /// </summary>
    [Theory]
    [InlineData(PlayerColliders.Tag, "in stay out")]
    [InlineData("Soldier", "")]
    public void ASoloZoneTellsOnlyOfThePlayer(string tag, string expected)
    {
        var zone = Place(new SoloCharacterTriggerZonePersistant(), s_Here);
        List<string> told = [];
        zone.m_OnTriggerEnter.Add(_ => told.Add("in"));
        zone.m_OnTriggerStay.Add(_ => told.Add("stay"));
        zone.m_OnTriggerExit.Add(_ => told.Add("out"));
        m_World.Player.Object.Tag = tag;

        Visit(s_Here, s_There);

        Assert.Equal(expected, string.Join(' ', told.Distinct()));
    }

    /// <summary>
    /// The route is here, there, here. A reusable checkpoint takes over again on the third visit
    /// and leaves x = 4, while a one-shot one is spent, so the point at -4 remains.
    /// </summary>
    [Theory]
    [InlineData(false, 4f)]
    [InlineData(true, -4f)]
    public void ACheckpointCountsAgainAfterAnotherUnlessItIsOneShot(bool oneShot, float respawnX)
    {
        foreach (var at in new[] { s_Here, s_There })
            Place(new CheckpointTrigger { m_OneShot = oneShot, m_SpawnPoints = [m_World.Add(new SpawnPoint(), at)] }, at);

        Visit(s_Here, s_There, s_Here);

        Assert.Equal(respawnX, Assert.Single(SpawnManager.spawnPoints).Transform.Position.X);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AJourneyIsCalledOffAndTheButtonFreedWhenTheTravellerOrTheBoothGoes(bool boothGoes)
    {
        Teleporter near = new(), far = new();
        (near.m_Target, far.m_Target) = (far, near);
        // Both booths share one button, so a journey that ended without freeing it would block the
        // way back too.
        near.m_Interactable = far.m_Interactable = m_World.Add(new InteractiveObject());
        Place(near, s_Here);
        Place(far, s_There);
        Visit(s_Here);

        near.Teleport();
        Assert.False(near.m_Interactable.interactable);
        if (boothGoes)
            near.Object.Active = false;
        else
            Visit(s_Here * 2f);
        m_World.Run(1.5f);

        // The far booth is at x = -4 and the traveller stays at 4 or goes to 8, so a positive x
        // shows that he was not moved.
        Assert.True(near.m_Interactable.interactable && m_World.Player.Transform.Position.X > 0f);
    }

    private T Place<T>(T zone, Vector3 at) where T : Component
    {
        m_World.Add(LevelProps.Zone("Zone", at, Color.White, zone));
        return zone;
    }

    private void Visit(params Vector3[] places) => Array.ForEach(places, at => m_World.WalkFrom(at, yaw: 0f, seconds: 0.1f));
}
