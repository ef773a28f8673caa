using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>
/// Logs what a player can tell from the screen whenever it changes, as in "Now Sight: Office", so that a script outside the
/// window can wait for it. What does not apply is "none".
/// </summary>
[RunOrder(int.MaxValue)] // it tells how the frame has ended
internal sealed class Reporter : Component
{
    private static readonly (string Name, Func<object?> Read)[] s_Facts =
    [
        ("Time",     () => FormattableString.Invariant($"{MathF.Floor(Clock.UnscaledTime * 2f) / 2f:F1}")),
        ("Window",   () => $"{Device.Width}x{Device.Height}"),
        ("Cursor",   () => Input.CursorCaptured ? "captured" : Input.CursorHidden ? "hidden" : "free"),
        ("Input",    () => Ui.TakesInput ? FpsInputBase.currentContext : "awaits a key"),
        ("Selected", () => Ui.Selected.OrNone()?.Name),
        ("Message",  () => Driver.Message),
        ("Saves",    () => SaveGameManager.availableQuicksaves?.Length),
        ("Move",     () => Player?.motionController?.currentState?.Name),
        ("Place",    Place),
        ("Heading",  () => Player?.aimController is { } aim ? Degrees(aim.heading) : null),
        ("Sight",    () => Player?.Get<CharacterInteractionHandler>()?.highlighted?.tooltipName),
        ("Doors",    OpenDoors),
        ("Holds",    () => Player?.quickSlots?.selected.OrNone()?.Object.Name),
        ("Rounds",   () => Player?.quickSlots?.selected.OrNone()?.Get<IModularFirearm>()?.reloader?.currentMagazine),
    ];

    private readonly string?[] m_Told = new string?[s_Facts.Length];

    private static FpsSoloCharacter? Player => FpsSoloCharacter.localPlayerCharacter.OrNone();

    /// <summary>It stays through all changes of scene.</summary>
    public static void Start() => Scenes.Add(new SceneObject(nameof(Reporter), components: [new Reporter()]), Scenes.Survivors);

    protected override void OnLate(float dt)
    {
        foreach (var (index, (name, read)) in s_Facts.Index())
        {
            var value = read()?.ToString() ?? "none";
            if (value != m_Told[index])
                Log.Info($"Now {name}: {m_Told[index] = value}");
        }
    }

    private static int Degrees(Vector3 heading) => (int)MathF.Round(Quaternion.Looking(heading).Angles.Y + 360f) % 360;

    private static string? OpenDoors()
    {
        var open = Scenes.FindAll<DoorInteractiveObject>([]).Where(handle => handle.m_Door?.state == DoorState.Open);
        return open.Any() ? string.Join(", ", open.Select(handle => handle.tooltipName).Distinct()) : null;
    }

    /// <summary>On the ground plan.</summary>
    private static string? Place() => Player switch
    {
        null => null,
        { motionController.characterController.velocity: var velocity } when velocity.Length() > 0.01f => "moving",
        { Transform.Position: var at } => FormattableString.Invariant($"{at.X:F1} {at.Z:F1}"),
    };
}
