namespace Vantrel.Engine;

/// <summary>A size in pixels that the screen offers, and its pictures per second.</summary>
public readonly record struct DisplayMode(int Width, int Height, int RefreshRate);
