namespace Vantrel.Survival;

/// <summary>
/// What one of the kit's files holds, or a piece of that. Its fields start as null or beyond all bounds, so that one which
/// a text lacks makes the record unsound.
/// </summary>
public abstract class SaveRecord
{
    private protected const int k_Missing = int.MinValue;

    private const float k_Largest = 1_000_000f;

    /// <summary>Complete, with lists that match and numbers within bounds.</summary>
    internal abstract bool IsSound { get; }

    /// <summary>How many things a load would make of it. Only for a sound record.</summary>
    internal virtual int Things => 0;

    private protected static bool InBounds(params IEnumerable<float> numbers) =>
        numbers.All(number => MathF.Abs(number) <= k_Largest);

    private protected static bool AreSound(params SaveRecord?[] pieces) => pieces.All(piece => piece is { IsSound: true });

    private protected static bool ListsAreSound(int length, params SaveRecord?[]?[] lists) =>
        lists.All(list => list?.Length == length && AreSound(list));

    private protected static bool SizesAreSound(int length, int[]? sizes) =>
        sizes?.Length == length && InBounds(sizes.Select(size => (float)size));
}
