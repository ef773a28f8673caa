namespace Vantrel.Engine;

/// <summary>
/// A state as it plays. <c>Played</c> counts its lengths (2.5 is half way through the third round), each of <c>Length</c>
/// seconds.
/// </summary>
public readonly record struct PlayingState(string Name, int Hash, float Played, float Length, bool Loops)
{
    internal PlayingState(StatePlayback playback)
        : this(playback.State.Name, playback.State.Hash, playback.Played, playback.Length, playback.State.Loops)
    {
    }
}

/// <summary>A cross-fade under way: where it leads, how long it takes in all, and how far it is from 0 to 1.</summary>
public readonly record struct RunningFade(PlayingState To, float Seconds, float Progress);
