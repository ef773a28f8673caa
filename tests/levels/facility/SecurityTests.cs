/*
 * Checks the Facility's defences and usable things in a running world: cameras that engage and can
 * be shot, the turret's field of view, the supplies behind it, two messages and a shock. The
 * constructor enters the scene for each test and Dispose ends the world. Stand and Face place the
 * player by room, after which the tests run time, fire or tap keys and read the outcome.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Tests;

/// <summary>The Facility's cameras, its armoury and its security office.</summary>
public sealed class SecurityTests : IDisposable
{
    private readonly TestWorld m_World = new() { FrameTime = 0.02f };

    public SecurityTests() => m_World.Enter(FacilityScene.Name);

    private IHealthManager Health => m_World.Player.healthManager!;

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData("Second hall")]
    [InlineData("Top hall")]
    public void ACameraSpotsWhoeverLeavesALiftAndTwoRifleShotsEndIt(string hall)
    {
        Stand(hall, new(3f, 0f, -2f));
        m_World.RunUntil(() => Alerted().Count > 0, seconds: 10f);
        var camera = Assert.Single(Alerted());

        m_World.FireAt(camera.m_LookTransform);
        // One shot must not be enough, so the camera is checked between the two.
        Assert.True(camera.isAlive);
        m_World.FireAt(camera.m_LookTransform);
        Assert.False(camera.isAlive);
    }

    [Fact]
    public void TheTurretSeesNothingOfTheHallFromTheLiftsToTheLockedRooms()
    {
        var (eye, hall) = (Scenes.FindFirst<TurretSeeker>()!.m_LookTransform.Position, FacilityScene.RoomNamed("Second hall"));
        bool IsCovered(Vector3 way) =>
            PhysicsExtensions.RaycastFiltered(new Ray(eye, way), way.Length(), PhysicsFilter.Masks.CharacterBlockers);

        // Half-metre steps cover x from -8 to 8 and z from -2.5 to 2.5 at a height of 1.3 m. A
        // point is exposed when the ray from the eye reaches it unblocked.
        var exposed = from x in Enumerable.Range(-16, 33)
                      from z in Enumerable.Range(-5, 11)
                      where !IsCovered(hall.Origin + new Vector3(x / 2f, 1.3f, z / 2f) - eye)
                      select x / 2f;

        // Nothing nearer than x = 5 may be seen, yet something by x = 6 must be. Min throws on an
        // empty sequence, so a turret that sees none of the points fails too.
        Assert.InRange(exposed.Min(), 5f, 6f);
    }

    [Fact]
    public void BehindTheTurretLieHealthAndRoundsAlsoAfterALoad()
    {
        var turret = Scenes.FindFirst<TurretSeeker>()!;
        Stand("Armoury", Vector3.Back * 2f);
        // He has to be hurt first, or the return to 100 health at the end would show nothing.
        m_World.RunUntil(() => Health.health < 90f, seconds: 5f);
        for (var i = 0; i < 6; i++)
            m_World.FireAt(turret.m_LookTransform);
        m_World.Tap(Key.R);
        m_World.Run(2.5f);
        var inventory = m_World.SaveAndLoad();
        // Firing and reloading have drawn on the carried rounds, so at 144 there is room for the
        // pickup to bring them to 150.
        Assert.Equal(144, inventory.Count(FpsInventoryKey.Ammo556mm));

        m_World.WalkFrom(FacilityScene.RoomNamed("Armoury").Origin + new Vector3(0f, 0f, 2.2f), yaw: -90f, seconds: 1.5f, Key.W);

        Assert.Equal((100f, 150), (Health.health, inventory.Count(FpsInventoryKey.Ammo556mm)));
        Assert.DoesNotContain(m_World.Logged, line => line.Contains("TolvSerialized"));
    }

    [Theory]
    [InlineData(Security.Laptop, "A camera is green")]
    [InlineData(Security.Hint, "The blue card")]
    public void AMessageIsShownAndThenHePlaysOn(string usable, string begins)
    {
        Face(usable);

        m_World.Tap(Key.F);
        Assert.StartsWith(begins, Driver.Message);
        m_World.Tap(Key.Escape);

        Assert.Equal((null, true), (Driver.Message, Input.CursorCaptured));
    }

    [Fact]
    public void TheShockTakesOneToTenHealth()
    {
        Face(Security.Shock);
        SortedSet<float> taken = [];

        for (var i = 0; i < 80; i++)
        {
            // Reset before each shock, so that the loss is always measured from 100 and eighty
            // shocks do not add up to his death.
            Health.health = 100f;
            m_World.Tap(Key.F);
            taken.Add(100f - Health.health);
        }

        Assert.Equal([1f, 2f, 3f, 4f, 5f, 6f, 7f, 8f, 9f, 10f], taken);
    }

    private static List<CameraSeeker> Alerted() =>
        Scenes.FindAll<CameraSeeker>([]).FindAll(seeker => seeker.state == AiSeeker.State.Engaged);

    private void Stand(string room, Vector3 at) => m_World.WalkFrom(FacilityScene.RoomNamed(room).Origin + at, 0f, seconds: 0.8f);

    /// <summary>
    /// The tooltip has to be unique in the scene, since Single throws on none or several.
    /// Subtracting Room.Size turns the thing's world X into an offset within the Security room, as
    /// Stand adds the room's origin again.
    /// </summary>
    private void Face(string tooltip)
    {
        var usable = Scenes.FindAll<InteractiveObject>([]).Single(one => one.tooltipName == tooltip).Transform.Position;
        Stand("Security", new(usable.X - Room.Size, 0f, -0.2f));
        m_World.LookAt(usable);
        m_World.Run(0.2f);
    }
}
