/*
 * Runs the lamp patterns as routines and starts card flips by position name. One pattern runs at a
 * time: Lighting stops the old one, and Repeat lights all lamps, then plays its pass over and over
 * until stopLight is set. The first frame starts Normal, which also lifts the loading screen after
 * the warm-up.
 */
namespace Vantrel.VideoPoker;

/// <summary>The machine's lamps, its card flips, and the popup with a rain of coins.</summary>
public sealed partial class VP_AnimController : Component
{
    internal const int k_Lamps = 9;

    private const float k_WarmUpTime = 1.33f, k_Beat = 0.5f;

    public static VP_AnimController instance = null!;

    /// <summary>Asks the running pattern to end before its next pass.</summary>
    public bool stopLight;

    internal SceneObject LoadingScreen = null!;
    internal readonly SceneObject[] LeftLighting = new SceneObject[k_Lamps];
    internal readonly SceneObject[] RightLighting = new SceneObject[k_Lamps];

    private Routine? m_Pattern;

    /// <summary>Ends the running pattern and starts "Normal", "Win" or "Loose"; any other name starts none.</summary>
    public void Lighting(string pattern)
    {
        m_Pattern?.Stop();
        m_Pattern = pattern switch
        {
            "Normal" => StartRoutine(Normal()),
            "Win" => StartRoutine(Repeat(Win)),
            "Loose" => StartRoutine(Repeat(Loose)),
            _ => null,
        };
    }

    public void CardFlipAnim(string positionName)
    {
        if (Array.Find(VP_Manager.instance.m_Positions, position => position.Object.Name == positionName) is { } card)
            StartRoutine(card.Flip());
    }

    protected override void OnCreated() => instance = this;

    protected override void OnFirstFrame() => Lighting("Normal");

    private IEnumerator<Wait> Normal()
    {
        yield return Wait.Seconds(k_WarmUpTime);
        LoadingScreen.Active = false;
        yield return Wait.For(Repeat(RunDown));
    }

    /// <summary>
    /// The flag is read only between passes, so a running pass finishes first, which takes up to 9
    /// * 0.5 = 4.5 s for RunDown.
    /// </summary>
    private IEnumerator<Wait> Repeat(Func<IEnumerator<Wait>> pass)
    {
        stopLight = false;
        SetAllLamps(true);
        yield return Wait.NextFrame;
        while (!stopLight)
            yield return Wait.For(pass());
    }

    /// <summary>
    /// Switching toggles, so from all lit the first pass puts the lamps out one by one and the next
    /// lights them again.
    /// </summary>
    private IEnumerator<Wait> RunDown()
    {
        for (var lamp = 0; lamp < k_Lamps; lamp++)
        {
            SwitchLamps(lamp);
            yield return Wait.Seconds(k_Beat);
        }
    }

    /// <summary>
    /// No wait follows the second switch, so the next pass switches the odd lamps right after the
    /// even ones, and the light swaps between even and odd lamps at each beat.
    /// </summary>
    private IEnumerator<Wait> Win()
    {
        SwitchLamps(1, 3, 5, 7);
        yield return Wait.Seconds(k_Beat);
        SwitchLamps(0, 2, 4, 6, 8);
    }

    private IEnumerator<Wait> Loose()
    {
        SetAllLamps(false);
        yield return Wait.Seconds(k_Beat);
        SetAllLamps(true);
        yield return Wait.Seconds(k_Beat);
    }

    private void SetAllLamps(bool lit)
    {
        foreach (var lamp in LeftLighting.Concat(RightLighting))
            lamp.Active = lit;
    }

    private void SwitchLamps(params ReadOnlySpan<int> lamps)
    {
        // The left lamp decides for both sides, so the right one matches it afterwards even if the
        // two differed.
        foreach (var lamp in lamps)
            LeftLighting[lamp].Active = RightLighting[lamp].Active = !LeftLighting[lamp].Active;
    }
}
