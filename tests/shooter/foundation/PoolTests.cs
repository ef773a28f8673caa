/*
 * Tests how pools are built, grow, hand out copies and take them back. m_Shell is the template,
 * kept out of the world, so Copies counts only what was made from it. Its copies go back by
 * themselves after 1 second, which the recycling test relies on. The constructor loads the pool
 * manager before any request, and Take asks it for one copy with default placement.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class PoolTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly PooledObject m_Shell = new SceneObject("Shell").Add(new TemporaryPooledObject { m_Lifetime = 1f });

    public PoolTests() => PoolManager.LoadTolvSceneManager();

    /// <summary>
    /// Inactive objects are included because copies waiting in a pool are switched off.
    /// </summary>
    private static int Copies => Scenes.FindAll<PooledObject>([], includeInactive: true).Count;

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// With no pool prepared, the first request makes one of 100 copies. The copy is placed and
    /// scaled although it is handed out inactive.
    /// </summary>
    [Fact]
    public void TheFirstRequestBuildsThePoolAndIsServedAsAsked()
    {
        var turn = Quaternion.FromAngles(0f, 90f, 0f);

        var copy = PoolManager.GetPooledObject<PooledObject>(m_Shell, Vector3.One, turn, new Vector3(2f), activate: false)!;

        Assert.Equal((100, false, true), (Copies, copy.Object.Active, copy.IsCreated));
        Assert.Equal((Vector3.One, new Vector3(2f)), (copy.Transform.Position, copy.Transform.LocalScale));
        Assert.True(Quaternion.Approximately(turn, copy.Transform.Rotation));
    }

    /// <summary>
    /// The Take in between makes a pool of 0 grow to 1, and the second call to CreatePool can only
    /// add: 8 stays 8 when 5 are asked for, 3 becomes 5.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(8, 5, 8)]
    [InlineData(3, 5, 5)]
    public void APoolGrowsAndNeverShrinks(int first, int second, int copies)
    {
        PoolManager.CreatePool(m_Shell, first);
        Take();
        PoolManager.CreatePool(m_Shell, second);

        Assert.Equal(copies, Copies);
    }

    /// <summary>
    /// The entry without a template is passed over. With all 3 copies in use, the next requests
    /// take the oldest ones, in the order they were handed out.
    /// </summary>
    [Fact]
    public void TheScenesOwnPoolServesAtOnceAndRecyclesTheOldestCopy()
    {
        m_World.Add(ScenePoolHandler.Build(new PoolInfo(m_Shell, 3), new PoolInfo(null, 9)));
        PooledObject[] taken = [Take(), Take(), Take()];
        m_World.Run(0.6f);

        // The template has no Body, so the request fails. It must not use up a copy, or the next
        // line would get different ones.
        Assert.Null(PoolManager.GetPooledObject<Body>(m_Shell));
        Assert.Equal(taken[..2], [Take(), Take()]);
        m_World.Run(0.6f);

        // After 1.2 seconds the third copy has outlived its 1 second, while the first two were
        // taken again at 0.6 and have run for only 0.6.
        Assert.Equal([true, true, false], taken.Select(copy => copy.Object.Active)); // the recycled ones began anew
        Assert.Equal((taken[2], 3), (Take(), Copies));
    }

    /// <summary>
    /// The stray is spawned straight from the template, so no pool owns it. Frames run before the
    /// check to let the destruction take effect.
    /// </summary>
    [Fact]
    public void WhatBelongsToNoPoolIsDestroyedOnReturn()
    {
        var (pooled, stray) = (Take(), m_Shell.Object.Spawn().Require<PooledObject>());

        PoolManager.ReturnObjectToPool(pooled);
        PoolManager.ReturnObjectToPool(stray);
        m_World.RunFrames();

        Assert.Equal((true, false, false), (pooled.Exists(), pooled.Object.Active, stray.Exists()));
    }

    /// <summary>
    /// The new manager has no handler template, and loading again puts it in place of the one from
    /// the constructor.
    /// </summary>
    [Fact]
    public void WithoutAHandlerTemplateEveryRequestFails()
    {
        ShooterResources.Replace("FpsManager_Pooling", () => new PoolManager());
        PoolManager.LoadTolvSceneManager();

        Assert.Null(PoolManager.GetPooledObject<PooledObject>(m_Shell));
        Assert.Equal(["Scene pool handler not found in PoolManager settings"], m_World.TakeErrors());
    }

    /// <summary>
    /// The shell gets its collider and body before the pool is made, since the copies are taken
    /// from the template. Null and inactive targets are skipped, so one of the two copies is used
    /// and the target it replaces is hidden. Turned by -90 degrees about z, the target's up axis
    /// points right, and the copy leaves along it at speed 1.
    /// </summary>
    [Fact]
    public void ASwapperSendsCopiesFlyingFromItsActiveTargets()
    {
        m_Shell.Object.With(new SphereCollider(), new Body());
        var shown = m_World.Add(new SceneObject("Shown", Vector3.One, new Vector3(0f, 0f, -90f)));
        var hidden = m_World.Add(new SceneObject("Hidden").Hidden());
        PoolManager.CreatePool(m_Shell, 2);

        Transform?[] targets = [null, shown.Transform, hidden.Transform];
        m_World.Add(new PooledPhysicsObjectSwapper { m_PooledObjectPrototype = m_Shell, m_TargetTransforms = targets }).Swap();

        var body = Assert.Single(Scenes.FindAll<Body>([]));
        Assert.Equal((Vector3.One, false), (body.Transform.Position, shown.Active));
        Assert.True(Vector3.Approximately(Vector3.Right, body.Velocity));
    }

    private PooledObject Take() => PoolManager.GetPooledObject<PooledObject>(m_Shell)!;
}
