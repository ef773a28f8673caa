/*
 * Plays out the lift's travel as counting floors on a display, one step per OneFloorTime. Come
 * does so for a called lift, while PressCall's own timer opens the doors. ElevatorGO starts the
 * travel sound and Ride, which counts to TargetFloor, rings at the target car, moves a player who
 * is aboard and then has that car's doors opened. Moving stays set until the event at the end of
 * the target's door clip clears it.
 */
using Vantrel.Shooter;

namespace Vantrel.Mission.Props;

// The way from floor to floor, empty or with the player.
public sealed partial class Elevator
{
    private const float k_StartDelay = 1f; // seconds for the doors to close
    private const float k_FadeRate = 0.9f; // of the travel sound's volume and pitch, a second

    private int TargetFloor;
    private int FloorCount;
    private bool SpeedUp;
    private bool SlowDown;

    /// <summary>
    /// The player's position is tested as a box of no size in the car's own axes. Without a cabin,
    /// being in the trigger is enough.
    /// </summary>
    private bool IsPlayerAboard => inTrigger && Player.Exists()
        && (m_Cabin?.Touches(Bounds.Around(Transform.PointToLocal(Player.Transform.Position), Vector3.Zero)) ?? true);

    /// <summary>
    /// Each car has its own copy of ElevatorFloor, and all copies in the shaft must agree, since
    /// any car may be called next.
    /// </summary>
    private void SendLiftTo(int floor)
    {
        ElevatorFloor = floor;
        Array.ForEach(Elevators, car => car.ElevatorFloor = floor);
    }

    private IEnumerator<Wait> Come(int from)
    {
        // The display shows the starting floor at once. If the lift is already here, the loop does
        // not run and the bell rings immediately.
        for (Show(FloorCount = from); FloorCount != CurrentFloor; CountTowards(CurrentFloor))
            yield return Wait.Seconds(OneFloorTime);
        BellSoundPlay();
    }

    private void ElevatorGO(Elevator target)
    {
        (SoundFX.Clip, SoundFX.Loop, SoundFX.Volume, SoundFX.Pitch, SpeedUp) = (ElevatorMove, true, 0f, 0.5f, true);
        SoundFX.Play();
        StartRoutine(Ride(target));
    }

    private IEnumerator<Wait> Ride(Elevator target)
    {
        for (Show(FloorCount = CurrentFloor); FloorCount != TargetFloor; CountTowards(TargetFloor))
        {
            // The sound starts to fade halfway through the last floor. On a ride of one floor at
            // the default 1.5 seconds, it rises for 0.75 seconds and falls for as long.
            if (Math.Abs(TargetFloor - FloorCount) == 1)
                After(OneFloorTime / 2f, SlowDownStart);
            yield return Wait.Seconds(OneFloorTime);
        }

        // The bell and the doors have the same source as the travel sound.
        SoundFX.Stop();
        (SoundFX.Loop, SoundFX.Volume, SoundFX.Pitch, SpeedUp, SlowDown) = (false, 1f, 1f, false, false);
        TargetBellSoundPlay(target);
        if (IsPlayerAboard && Player!.Get<ITolvCharacterController>() is { } capsule)
        {
            // Only the height changes, so the cars of a shaft must stand exactly above one another
            // for the player to land inside.
            var arrival = Player.Transform.Position with { Y = target.Transform.Position.Y };
            capsule.Teleport(arrival, Quaternion.Identity, relativeRotation: true);
        }
        After(OpenDelay, () => TargetElvOpening(target));
    }

    private void CountTowards(int floor) => Show(FloorCount += Math.Sign(floor - FloorCount));

    private void SlowDownStart() => (SpeedUp, SlowDown) = (false, true);

    private void BellSoundPlay() => SoundFX.PlayOnce(Bell, BellVolume);

    private void TargetBellSoundPlay(Elevator target)
    {
        target.SoundFX.PlayOnce(Bell, BellVolume);
        // This reaches only the other cars' displays; this car's own has already counted to the
        // target.
        TextsUpdate();
    }

    private void TargetElvOpening(Elevator target)
    {
        ButtonsReset();
        target.OpenDoors();
    }

    private void FadeTravelSound(float dt)
    {
        if (!SpeedUp && !SlowDown)
            return;
        var volume = SpeedUp ? ElevatorMoveVolume : 0f;
        SoundFX.Volume = Maths.MoveTowards(SoundFX.Volume, volume, k_FadeRate * dt);
        SoundFX.Pitch = Maths.MoveTowards(SoundFX.Pitch, SpeedUp ? 1f : 0f, k_FadeRate * dt);
        // MoveTowards stops exactly on its goal, so the comparison can be exact. Once the volume
        // is there, the pitch stops changing too.
        if (SoundFX.Volume == volume)
            SpeedUp = SlowDown = false;
    }
}
