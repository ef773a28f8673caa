/*
 * Turns component hooks into lines such as "a created", so that tests can compare the order of
 * calls as text.
 */
namespace Vantrel.Tests;

/// <summary>Writes each of its hooks into a shared call log, and can act inside one.</summary>
public class Probe(string name, List<string> log) : Component
{
    /// <summary>
    /// Hook must equal the word passed to Note, for instance "frame"; another word never matches.
    /// </summary>
    public (string Hook, Action<Probe> Act)? During { get; init; }

    protected override void OnCreated() => Note("created");

    protected override void OnEnabled() => Note("enabled");

    protected override void OnFirstFrame() => Note("first");

    protected override void OnStep(float dt) => Note("step");

    protected override void OnFrame(float dt) => Note("frame");

    protected override void OnLate(float dt) => Note("late");

    protected override void OnDisabled() => Note("disabled");

    protected override void OnDestroyed() => Note("destroyed");

    private void Note(string hook)
    {
        // The entry is written before the act runs, so it stays even if the act throws.
        log.Add($"{name} {hook}");
        if (During?.Hook == hook)
            During.Value.Act(this);
    }
}
