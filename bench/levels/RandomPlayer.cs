/*
 * Drives a WatchedGame with random input to bring out faults, and throws a SoakFault when a rule
 * of play is broken. Play alternates between moves in the main menu, a change of level and moves
 * in that level, and closes each round by checking that he can still play. MakeMove draws one move
 * by weight, lets some time pass and has the player's things counted. All choices come from the
 * one Random, so an additional draw anywhere changes the rest of a seed's game.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using static Vantrel.Engine.Key;

namespace Vantrel.Bench;

/// <summary>
/// Plays without a plan. No move waits for its end, so the next one falls into the middle of it; now and then he stops,
/// and sees whether he can go on playing.
/// </summary>
internal sealed class RandomPlayer(WatchedGame game, Random chance)
{
    private const float k_LongestWayBack = 20f; // seconds
    private const float k_Abyss = -40f;

    /// <summary>
    /// Repeats are weights, here and in the lists below: W is 3 of 18 entries, so it comes up once
    /// in six.
    /// </summary>
    private static readonly Key[] s_Held =
        [W, W, W, A, S, D, Space, Space, LeftShift, LeftControl, Q, E, F, V, MouseLeft, MouseLeft, MouseLeft, MouseRight];

    private static readonly Key[] s_Tapped = [MouseLeft, MouseLeft, MouseRight, Space, R, R, B, C, F, T, V, Tab];

    private static readonly Key[] s_Switches =
        [Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9, Digit0, X, X, H, G, G];

    private static readonly Key[] s_Clashing = [F, F, G, G, F5, F5, F5, F9, Escape, Escape, O, Tab, Return, MouseLeft, MouseLeft];

    private static readonly Key[] s_MenuKeys =
        [UpArrow, DownArrow, DownArrow, LeftArrow, RightArrow, Return, Return, Escape, Backspace, Digit5];

    /// <summary>
    /// The weights add up to 340, so HoldKey is made in 60 of 340 draws. The table is built once,
    /// on first use; the lambdas pick their keys and distances anew at each move.
    /// </summary>
    private (int Weight, Action Make)[] Moves => field ??=
    [
        (60, HoldKey),
        (25, game.ReleaseAll),
        (25, TapSeveral),
        (50, () => Tap(Pick(s_Tapped))),
        (35, () => Tap(Pick(s_Switches))),
        (20, () => InputFeed.TurnWheel(Pick([-1f, 1f]))),
        (25, () => InputFeed.MoveMouseBy(new(Between(-600f, 600f), Between(-200f, 200f)))),
        (50, UseSomething),
        (2, UseMany),
        (20, GoSomewhere),
        (10, () => Tap(F5)),
        (4, () => Tap(F9)),
        (6, () => Tap(Escape)),
        (1, () => Tap(O)),
        (2, Die),
        (5, SeeWhetherPlayGoesOn),
    ];

    public void Play(float seconds)
    {
        game.Driver.Load(MainMenuScene.Name);
        // Looked at only between rounds, so the last round runs to its end even when the time is
        // up.
        while (Clock.UnscaledTime < seconds)
        {
            for (var end = Clock.UnscaledTime + Between(2f, 10f); Clock.UnscaledTime < end;)
                MakeMove();
            ChangeLevel();
            for (var end = Clock.UnscaledTime + Between(20f, 150f); Clock.UnscaledTime < end;)
                MakeMove();
            SeeWhetherPlayGoesOn();
        }
    }

    private void MakeMove()
    {
        // While the cursor is free, three moves in four go to the widgets and menu keys. The
        // fourth is an ordinary move, so game keys are also pressed in menus.
        if (!Input.CursorCaptured && chance.Next(4) > 0)
        {
            WorkTheScreen();
        }
        else
        {
            var lot = chance.Next(Moves.Sum(move => move.Weight));
            // Takes weights off the lot until it falls below zero. A lot of 70 leaves 10 after
            // HoldKey's 60 and -15 after the next 25, so that is ReleaseAll.
            Moves.First(move => (lot -= move.Weight) < 0).Make();
        }

        // A draw of 0.5 waits 0.06 s, and one of 0.9 waits 0.66 s.
        game.Pass(MathF.Pow(chance.NextSingle(), 4f)); // mostly a few frames
        game.Player?.CountThings();
        SoakFault.Unless(game.Player is null or { Position.Y: > k_Abyss }, "he falls for ever");
    }

    private void Tap(Key key)
    {
        game.Note("taps", key);
        game.Tap(key, Pick([0f, 0.1f]));
    }

    // All in one frame.
    private void TapSeveral()
    {
        Key[] keys = [Pick(s_Clashing), Pick(Pick([s_Clashing, s_Switches, s_Tapped])), Pick(Pick([s_Switches, s_Tapped]))];
        game.Note("taps", string.Join(" + ", keys));
        // A key that is still held from an earlier move would not go down again, so all are let go
        // first.
        Array.ForEach(keys, game.Release);
        Array.ForEach(keys, game.Press);
        game.Pass();
        Array.ForEach(keys, game.Release);
    }

    private void HoldKey()
    {
        var key = Pick(s_Held);
        game.Note("holds", key);
        game.Press(key);
    }

    private void WorkTheScreen()
    {
        if (chance.Next(3) == 0)
        {
            Tap(Pick(s_MenuKeys));
            return;
        }

        // A press is left down now and then, and becomes a drag.
        var widgets = Scenes.FindAll<IPointerTarget>([]).OfType<Component>().Select(target => target.Object)
            .Where(widget => Ui.ObjectAt(widget.UiRect.WorldArea.Center)?.Transform.IsWithin(widget.Transform) ?? false);
        // Only widgets that are on top at their own centre are left; there may be none.
        if (widgets.ToArray() is not [_, ..] shown)
            return;
        var chosen = Pick(shown);
        var area = chosen.UiRect.WorldArea;
        game.Note("clicks", chosen.Name);
        InputFeed.MoveMouseTo((area.Min + area.Size * new Vector2(chance.NextSingle(), chance.NextSingle())) * Ui.Scale);
        var button = Pick([MouseLeft, MouseLeft, MouseLeft, MouseRight]);
        // One time in five there is no click and the mouse only moves there; one time in five
        // there are two.
        for (var clicks = Pick([0, 1, 1, 1, 2]); clicks > 0; clicks--)
            game.Tap(button);
        if (chance.Next(5) == 0)
            game.Press(button);
    }

    private void UseSomething()
    {
        if (game.Player?.Usables.ToArray() is not [_, ..] usables || WatchedGame.IsMenuUp)
            return;

        // Keys still held would carry him away from the thing before he can use it.
        game.ReleaseAll();
        if (!GoTo(Pick(usables)))
            return;
        game.Pass(0.06f);
        game.Press(F);
        // Other keys go down while F is still held, to disturb the use halfway.
        if (chance.Next(8) == 0)
            TapSeveral();
        game.Pass(chance.Next(8) == 0 ? 1.5f : 0f);
        game.Release(F);
    }

    private void UseMany()
    {
        // All 25 count as one move, so his things are counted only after the last.
        for (var i = 0; i < 25; i++)
            UseSomething();
    }

    // Whatever can be touched leads to the stations and rooms: walls, ladders, water, zones, targets.
    private void GoSomewhere()
    {
        if (game.Player == null || WatchedGame.IsMenuUp)
            return;
        // Decided before the search, so that zones and solid things get an equal chance however
        // many there are of each.
        var wantsZone = chance.Next(2) == 0;
        if (Scenes.FindAll<Collider>([]).FindAll(place => place.IsTrigger == wantsZone) is [_, ..] places && GoTo(Pick(places)))
            game.Press(W);
    }

    /// <summary>False when he finds no free floor from which it is in sight.</summary>
    private bool GoTo(Collider thing)
    {
        var (bounds, solid) = (thing.Bounds, PhysicsFilter.Masks.CharacterBlockers);
        for (var attempt = 0; attempt < 10; attempt++)
        {
            var way = Quaternion.FromAngles(0f, Between(0f, 360f), 0f) * Vector3.Forward;
            // The point lies 0.8 outside the bounds: beside a box 2 wide, straight along x, it is
            // 1.8 from the centre.
            var beside = bounds.Center + way * (bounds.Size / 2f + new Vector3(0.8f));
            // The floor may be up to 5.5 below the thing's centre. The capsule reaches from 0.1 to
            // 2.0 above that floor, so it finds walls and low ceilings but not the level floor
            // itself.
            if (!Physics.CastRay(beside + Vector3.Up * 0.5f, Vector3.Down, out var floor, 6f, solid, TriggerMode.Never)
                || Physics.AnyInCapsule(floor.Point + Vector3.Up * 0.6f, floor.Point + Vector3.Up * 1.5f, 0.5f, solid,
                    TriggerMode.Never))
                continue;

            game.Note("goes to", thing.Object.Path);
            game.Player!.Place(floor.Point + Vector3.Up * 0.05f, bounds.Center);
            return true;
        }
        return false;
    }

    private void Die()
    {
        // Not while the game's clock stands still.
        if (game.Player is not { } player || Clock.Scale == 0f)
            return;
        game.Note("dies");
        player.Kill();
    }

    private void SeeWhetherPlayGoesOn()
    {
        if (EscapeToPlay() is not { } player)
            return;

        var scene = Scenes.Current;
        // Death or a change of scene ends the check without a fault, since neither says anything
        // about whether he can walk.
        bool IsInterrupted() => !player.IsAlive || Scenes.Current != scene;

        game.Note("rests");
        player.Place(player.Start.Position, player.Start.Position + player.Start.Forward * 50f);
        // Three seconds of the game's time: in slow motion at a scale of 0.5 it waits for 6.
        if (game.PassUntil(IsInterrupted, seconds: 3f / Clock.Scale))
            return;
        player.TryWhatIsInHand();
        if (IsInterrupted())
            return;

        var from = player.Position;
        // One direction is enough, as something may stand in the way of the other. An interruption
        // also counts as walking.
        SoakFault.Unless(Walks(W) || Walks(S), $"he cannot walk from {from}");

        bool Walks(Key key)
        {
            game.ReleaseAll();
            game.Press(key);
            return game.PassUntil(() => IsInterrupted() || Vector3.Distance(player.Position, from) > 0.5f, seconds: 3f);
        }
    }

    /// <summary>Escape alone must lead back to play. Gives none where it leads to the main menu.</summary>
    private Avatar? EscapeToPlay()
    {
        game.ReleaseAll();
        // The loop has no condition of its own: it ends by the break, or by a fault after 20
        // seconds.
        for (var end = Clock.UnscaledTime + k_LongestWayBack; ; game.Pass(0.1f))
        {
            game.Pass(0.3f);
            SoakFault.Unless(Clock.UnscaledTime < end, "Escape does not lead back to play");
            // During a change of scene no key is tapped; he only waits.
            if (!TolvSceneManager.CanLoad)
                continue;
            if (Scenes.Current.Name == MainMenuScene.Name ? game.Driver.CanPress("Single player") : IsInPlay())
                break;
            if (!Input.CursorCaptured || WatchedGame.IsMenuUp)
                Tap(Escape);
            else if (Survival.PlayerStats.isPlayerDead)
                Tap(F9); // as the Depot's notice asks
        }

        FpsSettings.keyBindings.ResetToDefault(default); // his clicks may have changed them
        return game.Player;

        bool IsInPlay() => game.Player != null && Input.CursorCaptured && !WatchedGame.IsMenuUp;
    }

    private void ChangeLevel()
    {
        // Repeated until the main menu is reached, because one pass may not get him there.
        while (EscapeToPlay() != null)
        {
            Tap(Escape);
            Click("Quit to main menu", "Yes");
        }

        // The menu starts only the first of a level's scenes.
        var scene = Pick([.. LevelList.All.SelectMany(level => level.Scenes)]);
        // A scene that is not the first of its level gives null here and is loaded directly.
        if (Array.Find(LevelList.All, level => level.Scenes[0] == scene) is { } offered)
            Click("Single player", "Select level", offered.Title);
        else
            Scenes.Load(scene.Name);

        // Or the first quick load would take him back to where he was.
        if (game.PassUntil(() => game.Player != null, seconds: 3f))
            Tap(F5);
    }

    private void Click(params string[] buttons)
    {
        foreach (var name in buttons)
        {
            game.Pass(0.5f);
            // Each button must be there half a second after the click before it, or the seed ends
            // with a fault.
            SoakFault.Unless(game.Driver.CanPress(name), $"{name} cannot be pressed");
            game.Note("clicks", name);
            InputFeed.MoveMouseTo(game.Driver.Widget(name).UiRect.WorldArea.Center * Ui.Scale);
            game.Tap(MouseLeft);
        }
    }

    private T Pick<T>(IReadOnlyList<T> choices) => choices[chance.Next(choices.Count)];

    private float Between(float least, float most) => least + (most - least) * chance.NextSingle();
}
