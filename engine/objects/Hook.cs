namespace Vantrel.Engine;

/// <summary>The calls that the engine makes into a component.</summary>
internal enum Hook
{
    Created,
    Enabled,
    FirstFrame,
    Step,
    Frame,
    Late,
    Disabled,
    Destroyed,
    ParentChanged,
    AppPaused,
    AppResumed,
    FocusGained,
    FocusLost,
    AppQuit,
}
