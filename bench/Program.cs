using Vantrel.Bench;

(string Name, Action Run)[] benches =
[
    ("frames", FrameBench.Run),
    ("drawing", DrawingBench.Run),
    ("explosions", ExplosionBench.Run),
    ("hud", HudBench.Run),
    ("guns", GunBench.Run),
    ("motion", MotionBench.Run),
    ("mission", MissionBench.Run),
    ("mission-first", MissionBench.FirstFights),
    ("mission-play", MissionLength.Run),
    ("physics", PhysicsBench.Run),
    ("player", PlayerBench.Run),
    ("saves", SaveSpeedBench.Run),
    ("damaged-saves", DamagedSavesSoak.Run),
    ("killed-saves", KilledSavesSoak.Run),
    (KilledSavesSoak.VictimName, KilledSavesSoak.SaveForEver),
    ("soldiers", SoldierBench.Run),
    ("soldier-soak", SoldierSoak.Run),
    ("table-return", TableReturn.Run),
    ("video-poker-return", VideoPokerReturn.Run),
];

var chosen = Array.FindAll(benches, bench => args.Contains(bench.Name));
if (chosen.Length == 0)
{
    Console.Error.WriteLine($"Name one or more of: {string.Join(", ", benches.Select(bench => bench.Name))}");
    return 1;
}

foreach (var bench in chosen)
    bench.Run();
return 0;
