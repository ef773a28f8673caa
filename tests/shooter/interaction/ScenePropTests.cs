using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class ScenePropTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void AGroupFollowsItsManagerAndSoDoesANewList()
    {
        var (first, second) = (Thing(), Thing());
        var group = m_World.Add(new ObjectLifecycleManager { m_ActiveOnDisabled = false, m_Objects = [null, first] });

        group.Enabled = false;
        Assert.False(first.Active);
        group.objects = [second];
        Assert.False(second.Active);
        group.Enabled = true;
        Assert.Equal((false, true), (first.Active, second.Active));
        group.DisableSpecificObject(second);
        Assert.Equal((false, true), (second.Active, group.objectsEnabled));
    }

    [Fact]
    public void OfTwoEqualKeysTheFirstWinsAndALoadReadsAsFarAsBothListsReach()
    {
        SceneObject[] things = [Thing(), Thing(), Thing()];
        var keyed = m_World.Add(
            new ObjectLifecycleMgrDictionary { m_Objects = [new("a", things[0]), new("a", things[1]), new("b", things[2])] });

        keyed.ReadProperties(SaveData.Write(writer =>
        {
            writer.WriteValues("keys", ["unknown", "a", "b"]);
            writer.WriteValues("states", [false, false]);
        }), new());

        Assert.Equal([false, true, true], things.Select(thing => thing.Active));
        Assert.Single(m_World.Logged, line => line.Contains("more than one entry"));
    }

    [Theory]
    [InlineData(2f, 1f, 0.5f, 0.25f)]
    [InlineData(2f, 3f, 0.5f, 0.75f)]
    [InlineData(0f, 0.02f, 0.02f, 0f)]
    public void AMoverTurnsBackFromWhereItIsAlsoAfterALoad(float duration, float there, float back, float share)
    {
        ObjectMover Mover() => m_World.Add(new SceneObject("Mover", Vector3.Up, Vector3.Up * 90f))
            .Add(new ObjectMover { m_OffsetPosition = Vector3.Forward * 4f, m_Duration = duration });

        var saved = Mover();
        saved.SwapState();
        m_World.Run(there);
        var loaded = Mover();
        SaveData.Copy(saved, loaded);
        Assert.Equal(saved.Transform.Position, loaded.Transform.Position);

        loaded.SwapState();
        m_World.Run(back);

        Assert.Equal(4f * share, loaded.Transform.Position.X, 0.05f);
    }

    [Theory]
    [InlineData(TimedDisabler.TimeoutAction.Disable)]
    [InlineData(TimedDisabler.TimeoutAction.Destroy)]
    public void ACountdownStartsAnewWhenEnabledAndGoesOnWhenLoaded(TimedDisabler.TimeoutAction action)
    {
        var saved = m_World.Add(new TimedDisabler());
        m_World.Run(4f);
        (saved.Enabled, saved.Enabled) = (false, true);
        m_World.Run(3f);
        var loaded = m_World.Add(new TimedDisabler { m_Action = action });
        SaveData.Copy(saved, loaded);

        m_World.Run(1.9f);
        Assert.True(loaded.IsRunning);
        m_World.Run(0.2f);

        Assert.Equal((false, action == TimedDisabler.TimeoutAction.Disable), (loaded.IsRunning, loaded.Exists()));
    }

    [Theory]
    [InlineData(BillboardOrientation.BillboardNormal.Back, 0f, 0f, -1f)]
    [InlineData(BillboardOrientation.BillboardNormal.Right, 1f, 0f, 0f)]
    [InlineData(BillboardOrientation.BillboardNormal.Up, 0f, 1f, 0f)]
    public void ABillboardTurnsToAPlayerWhoComesLater(BillboardOrientation.BillboardNormal normal, float x, float y, float z)
    {
        var board = m_World.Add(new BillboardOrientation { m_BillboardNormal = normal }, new(3f, 4f, 5f)).Transform;
        m_World.RunFrames();
        Ground.Floor();

        var eyes = m_World.SpawnPlayer().fpCamera!.cameraTransform.Position;

        Assert.Equal(1f, Vector3.Dot(board.Rotation * new Vector3(x, y, z), (eyes - board.Position).Normalized), 0.001f);
    }

    [Fact]
    public void ATrailBeginsAfterItsDelayAndEndsOneLifetimeAfterTheHit()
    {
        ShooterStartUp.Run();
        Ground.Box(Vector3.Forward * 11f, new(2f));
        var dart = m_World.Add(Projectiles.Dart().Object);
        var (trail, flight) = (dart.RequireInChildren<TrailView>(), dart.Require<IProjectile>());
        trail.Require<BulletTrailCleaner>().m_EmitDelay = 0.3f;
        flight.Fire(Vector3.Zero, Vector3.Forward * 10f, 0f, null, null, PhysicsFilter.Masks.BulletBlockers);

        m_World.Run(0.25f);
        Assert.True(trail.Points.IsEmpty);
        m_World.Run(0.25f);
        Assert.False(trail.Points.IsEmpty);
        flight.Teleport(Vector3.Forward * 5f, Quaternion.Identity);
        Assert.True(trail.Points.IsEmpty);

        m_World.Run(0.55f);
        Assert.True(trail.IsEmitting);
        m_World.Run(0.15f);
        Assert.False(trail.IsEmitting);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnObjectTakesItsStateForTheDesktop(bool state) =>
        Assert.Equal(state, m_World.Add(new PlatformDependentObject { m_StandaloneState = state }).Object.Active);

    private SceneObject Thing() => m_World.Add(new SceneObject("Thing"));
}
