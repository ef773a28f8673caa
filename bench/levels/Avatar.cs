namespace Vantrel.Bench;

/// <summary>A kind of player: short cuts to places and to his death, and the rules for his things.</summary>
internal abstract class Avatar(WatchedGame game)
{
    public abstract bool IsAlive { get; }

    /// <summary>Where he came into the level: dry, level ground with room to walk.</summary>
    public abstract Transform Start { get; }

    /// <summary>What the use key works on.</summary>
    public abstract IEnumerable<Collider> Usables { get; }

    public abstract Vector3 Position { get; }

    protected WatchedGame Game => game;

    /// <summary>Puts his feet there, and turns his eyes to the target.</summary>
    public abstract void Place(Vector3 feet, Vector3 target);

    public abstract void Kill();

    /// <summary>Late in every frame, also while he is not there.</summary>
    public abstract void WatchFrame();

    /// <summary>Before the first frame of every scene.</summary>
    public abstract void WatchNewScene();

    /// <summary>Nothing may be lost or doubled.</summary>
    public abstract void CountThings();

    /// <summary>He has been left alone at the start: what he holds must work.</summary>
    public abstract void TryWhatIsInHand();
}
