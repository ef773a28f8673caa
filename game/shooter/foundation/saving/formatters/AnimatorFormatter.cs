/*
 * Writes an animator into nested groups, one for the parameters and one for each layer, and reads
 * them back in the same layout. A layer's group holds its weight, its current state and, during a
 * fade, the state it is going to. Parameters are restored before layers. Both directions do
 * nothing while the animator is not running, and missing values leave the animator's own in place,
 * apart from layers that the save does not know.
 */
namespace Vantrel.Shooter;

/// <summary>Saves a running animator's parameters and what each of its layers plays. Triggers are not saved.</summary>
public sealed class AnimatorFormatter : TolvSerializationFormatter<Animator>
{
    private const SerializationContext k_Group = SerializationContext.ObjectTolvFormatted;
    private const int k_ParametersID = -1; // the layers have their indices
    private const float k_DefaultFadeSeconds = 0.25f;

    private static readonly TolvSerializationKey k_HashKey = new("hash");
    private static readonly TolvSerializationKey k_TimeKey = new("time");
    private static readonly TolvSerializationKey k_WeightKey = new("weight");
    private static readonly TolvSerializationKey k_TransitionToKey = new("toHash");
    private static readonly TolvSerializationKey k_TransitionTimeKey = new("toTime");
    private static readonly TolvSerializationKey k_TransitionDurationKey = new("toDuration");

    public static void Register() => TolvSerializationFormatters.RegisterFormatter(new AnimatorFormatter());

    protected override void WriteProperties(ITolvSerializer writer, Animator from, TolvSerializedGameObject tsgo)
    {
        if (!from.IsRunning)
            return;

        WriteParameters(writer, from);
        for (var layer = 0; layer < from.LayerCount; layer++)
            WriteLayer(writer, from, layer);
    }

    protected override void ReadProperties(ITolvDeserializer reader, Animator to, TolvSerializedGameObject tsgo)
    {
        if (!to.IsRunning)
            return;

        ReadParameters(reader, to);
        // Gathered first, because what happens to them depends on whether any layer was found. Of
        // three layers with two saved, the third gets weight 0; with none saved, the count equals
        // LayerCount and the weights stay.
        var unsaved = new List<int>();
        for (var layer = to.LayerCount - 1; layer >= 0; layer--)
        {
            if (!TryReadLayer(reader, to, layer))
                unsaved.Add(layer);
        }

        // No layer at all means that the animator was not running when it was saved.
        if (unsaved.Count < to.LayerCount)
            unsaved.ForEach(layer => to.SetLayerWeight(layer, 0f));
    }

    private static void WriteParameters(ITolvSerializer writer, Animator animator)
    {
        // Each value goes under its parameter's own hash, so reading does not depend on the order
        // of the parameters.
        using var nested = writer.Nested(k_ParametersID, k_Group);
        foreach (var parameter in animator.Parameters)
        {
            var hash = parameter.Hash;
            if (parameter.Kind == ParameterKind.Float)
                writer.WriteValue(hash, animator.GetFloat(hash));
            else if (parameter.Kind == ParameterKind.Int)
                writer.WriteValue(hash, animator.GetInt(hash));
            else if (parameter.Kind == ParameterKind.Bool)
                writer.WriteValue(hash, animator.GetBool(hash));
        }
    }

    private static void ReadParameters(ITolvDeserializer reader, Animator animator)
    {
        using var nested = reader.Nested(k_ParametersID, k_Group);
        // Without the group the loop runs over nothing, so triggers are not reset either.
        foreach (var parameter in nested.Found ? animator.Parameters : [])
        {
            var hash = parameter.Hash;
            // A trigger set before the load would otherwise still be waiting, and could set off a
            // transition in the restored state.
            if (parameter.Kind == ParameterKind.Trigger)
                animator.ResetTrigger(hash);
            else if (parameter.Kind == ParameterKind.Float && reader.TryReadValue(hash, out float amount))
                animator.SetFloat(hash, amount);
            else if (parameter.Kind == ParameterKind.Int && reader.TryReadValue(hash, out int number))
                animator.SetInt(hash, number);
            else if (parameter.Kind == ParameterKind.Bool && reader.TryReadValue(hash, out bool flag))
                animator.SetBool(hash, flag);
        }
    }

    private static void WriteLayer(ITolvSerializer writer, Animator animator, int layer)
    {
        using var nested = writer.Nested(layer, k_Group);
        var current = animator.Current(layer);
        writer.WriteValue(k_HashKey, current.Hash);
        // A looping state that has played 2.3 times is stored as 0.3, one that plays once as 1.
        // Both lie in the range that TryReadPlace accepts.
        writer.WriteValue(k_TimeKey, PlaceIn(current));
        writer.WriteValue(k_WeightKey, animator.GetLayerWeight(layer));
        // Without a fade its three keys are left out, and their absence tells the reader to start
        // none.
        if (animator.Fade(layer) is not { } fade)
            return;

        writer.WriteValue(k_TransitionToKey, fade.To.Hash);
        writer.WriteValue(k_TransitionTimeKey, PlaceIn(fade.To));
        // The time that is left, not the whole: a fade of 0.5 seconds at progress 0.6 stores 0.2.
        writer.WriteValue(k_TransitionDurationKey, fade.Seconds * (1f - fade.Progress));
    }

    /// <summary>
    /// The result tells whether the layer was in the save, not whether its state could be restored.
    /// A layer with an unusable place still counts as saved and keeps its weight.
    /// </summary>
    private static bool TryReadLayer(ITolvDeserializer reader, Animator animator, int layer)
    {
        using var nested = reader.Nested(layer, k_Group);
        if (!nested.Found)
            return false;

        if (reader.TryReadValue(k_WeightKey, out float weight))
            animator.SetLayerWeight(layer, weight);
        // A state without a valid place is skipped, and the layer goes on with what it was
        // playing.
        if (reader.TryReadValue(k_HashKey, out int state) && TryReadPlace(reader, k_TimeKey, out var played))
            animator.Play(state, layer, played);
        // Comes after Play, because the fade has to start from the restored state. It is begun
        // anew with the seconds that were left.
        if (reader.TryReadValue(k_TransitionToKey, out int next) && TryReadPlace(reader, k_TransitionTimeKey, out played))
        {
            reader.TryReadValue(k_TransitionDurationKey, out var seconds, k_DefaultFadeSeconds);
            animator.CrossFade(next, seconds, layer, played);
        }
        return true;
    }

    // A state that plays once and has ended stays at its end: an open door must not open again.
    private static float PlaceIn(PlayingState state) =>
        state.Loops ? Maths.Repeat(state.Played, 1f) : Maths.Clamp01(state.Played);

    /// <summary>
    /// NaN fails both comparisons, so it is refused like any number outside 0 to 1.
    /// </summary>
    private static bool TryReadPlace(ITolvDeserializer reader, int key, out float played) =>
        reader.TryReadValue(key, out played) && played is >= 0f and <= 1f;
}
