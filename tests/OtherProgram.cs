using System.Diagnostics;
using System.Reflection;

namespace Vantrel.Tests;

/// <summary>Runs an assembly in a process of its own, whose output the test reads and which can open no window.</summary>
internal static class OtherProgram
{
    public static Process Start(Assembly program, params string[] arguments)
    {
        var dotnet = Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";
        return Process.Start(new ProcessStartInfo(dotnet, [program.Location, .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "none" },
        })!;
    }
}
