/*
 * Runs the game or the shots; unreadable arguments exit with 2, display and data folder failures
 * with 1.
 */
using Vantrel;
using Vantrel.Workbench;

if (StartOptions.Parse(args) is not { } options)
{
    Console.Error.WriteLine(StartOptions.Usage);
    return 2;
}

try
{
    return options.ShotsFolder is null ? Launcher.Play(options) : ShotRunner.Run(options);
}
catch (Exception e) when (e is DisplayException or DataFolderException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
