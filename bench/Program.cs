/*
 * Runs one bench, chosen by the first command-line argument, and ends with the exit code that
 * bench has set. The table pairs each name with a method; the level soak alone gets the remaining
 * arguments. Two names come from constants of the soak classes, so a changed constant changes the
 * command line too.
 */
using Vantrel.Bench;

(string Name, Action Run)[] benches =
[
    ("frames", FrameBench.Run),
    ("drawing", DrawingBench.Run),
    ("first-entries", FirstEntryBench.Run),
    ("explosions", ExplosionBench.Run),
    ("facility", FacilityBench.Run),
    ("hud", HudBench.Run),
    ("blink", BlinkBench.Run),
    ("guns", GunBench.Run),
    ("level-soak", () => LevelSoak.Run(args[1..])),
    ("menus", MenuBench.Run),
    ("motion", MotionBench.Run),
    ("moves", MovesBench.Run),
    ("levels", LevelsBench.Run),
    ("mission", MissionBench.Run),
    ("mission-first", MissionBench.FirstFights),
    ("mission-play", MissionLength.Run),
    ("physics", PhysicsBench.Run),
    ("player", PlayerBench.Run),
    ("projectiles", ProjectileBench.Run),
    ("scope", ScopeBench.Run),
    ("saves", SaveSpeedBench.Run),
    ("damaged-saves", DamagedSavesSoak.Run),
    ("killed-saves", KilledSavesSoak.Run),
    (KilledSavesSoak.VictimName, KilledSavesSoak.SaveForEver),
    ("depot", DepotBench.Run),
    ("damaged-depot-saves", DamagedDepotSavesSoak.Run),
    ("killed-depot-saves", KilledDepotSavesSoak.Run),
    (KilledDepotSavesSoak.VictimName, KilledDepotSavesSoak.SaveForEver),
    ("seekers", SeekerBench.Run),
    ("soldiers", SoldierBench.Run),
    ("soldier-soak", SoldierSoak.Run),
    ("table-return", TableReturn.Run),
    ("video-poker-return", VideoPokerReturn.Run),
];

// One bench a run: a process can open only one drawing context, and a second bench would time empty frames.
if (args is not [var name, ..] || Array.Find(benches, bench => bench.Name == name).Run is not { } run)
{
    // An unknown name ends here as well as a missing one: Array.Find then gives a default tuple,
    // whose Run is null.
    Console.Error.WriteLine($"Name one of: {string.Join(", ", benches.Select(bench => bench.Name))}");
    return 1;
}

run();
// Benches return nothing, so one that finds faults must set Environment.ExitCode, as LevelSoak
// does.
return Environment.ExitCode;
