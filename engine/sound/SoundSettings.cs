namespace Vantrel.Engine;

/// <summary>How a voice sounds, as taken from its source in this frame. <see cref="SoundSource"/> explains each value.</summary>
internal record struct SoundSettings()
{
    public const float DefaultMinDistance = 3f;
    public const float DefaultMaxDistance = 60f;

    private const float k_WidestPan = 0.85f; // the far ear still hears a little

    public float Volume = 1f;
    public float Pitch = 1f;
    public bool Loop;
    public SoundGroup Group;
    public float Spatial;
    public Vector3 Position;
    public float MinDistance = DefaultMinDistance;
    public float MaxDistance = DefaultMaxDistance;
    public bool IgnoresPause;

    /// <summary>The gain for the left and the right ear of a listener.</summary>
    public readonly Vector2 GainAt(Vector3 ears, Vector3 right)
    {
        if (Spatial <= 0f)
            return new(Volume);

        var offset = Position - ears;
        var distance = offset.Length();
        var loudness = distance <= MinDistance ? 1f
            : distance >= MaxDistance ? 0f
            : MinDistance / distance * MathF.Min(1f, 4f * (MaxDistance - distance) / (MaxDistance - MinDistance));

        // Within a metre the sound moves to the middle, so that the player's own steps don't jump from ear to ear.
        var pan = k_WidestPan * Vector3.Dot(offset, right) / MathF.Max(distance, 1f);
        var sides = Vector2.Min(Vector2.One, Vector2.SquareRoot(new(1f - pan, 1f + pan)));
        return Volume * Vector2.Lerp(Vector2.One, loudness * sides, MathF.Min(Spatial, 1f));
    }
}
