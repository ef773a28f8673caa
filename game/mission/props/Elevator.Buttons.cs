/*
 * Handles the buttons of a car: a press of E casts a ray from the player's camera, and the buttons
 * that it meets are handled by their tags. A call brings the lift to this car and opens its doors
 * after the travel time. Number buttons collect characters in InputFloor, from which the go button
 * finds the target car and starts the ride. The lamps of number and go buttons burn until
 * ButtonsReset, that of the call button until DoorsClosing.
 */
using System.Globalization;

namespace Vantrel.Mission.Props;

// A button is an object with a tag, a collider, and a mesh view that is only enabled while the button is lit.
public sealed partial class Elevator
{
    public const string CallTag = "ElevatorButtonOpen", GoTag = "ElevatorGoButton";

    /// <summary>Such a button is named after the character that it types.</summary>
    public const string NumberTag = "ElevatorNumericButton";

    private const float k_Reach = 3f;
    private const int k_MostHits = 32;
    private const int k_LongestInput = 3;

    private readonly List<MeshView> ElevatorNumericButtons = [];
    private MeshView? ElevatorOpenButton;
    private MeshView? ElevatorGoBtn;
    private string InputFloor = "";
    private bool m_IsCalled;

    /// <summary>
    /// Elevators holds only the shaft's other cars, so this one has to be asked separately.
    /// </summary>
    private bool IsAnyCarCalled => m_IsCalled || Array.Exists(Elevators, car => car.m_IsCalled);

    private static MeshView? Light(SceneObject button)
    {
        var lamp = button.Get<MeshView>();
        lamp?.Enabled = true;
        return lamp;
    }

    private void PressWhatIsLookedAt()
    {
        var hits = new Hit[k_MostHits];
        var count = Physics.CastRayAll(PlayerCam!.Position, PlayerCam.Forward, hits, k_Reach, triggers: TriggerMode.Always);
        // Moving is checked again before each hit, so once a go button has started a ride, the
        // remaining hits are ignored.
        foreach (var button in hits.Take(count).Select(hit => hit.Collider.Object).TakeWhile(_ => !Moving))
        {
            if (button.Tag == CallTag && !isOpen)
                PressCall(button);
            else if (button.Tag == NumberTag)
                PressNumber(button);
            else if (button.Tag == GoTag && !IsAnyCarCalled)
                PressGo(button);
        }
    }

    private void PressCall(SceneObject button)
    {
        Click();
        ElevatorOpenButton = Light(button);
        (isOpen, m_IsCalled) = (true, true);
        // With the default times, a lift on floor 1 called to floor 5 opens after 1.5 * 4 + 1 = 7
        // seconds. This delay and Come both need the old ElevatorFloor, so SendLiftTo must come
        // after them.
        After(OneFloorTime * Math.Abs(CurrentFloor - ElevatorFloor) + OpenDelay, DoorsOpening);
        StartRoutine(Come(from: ElevatorFloor));
        SendLiftTo(CurrentFloor);
    }

    private void PressNumber(SceneObject button)
    {
        Click();
        InputFloor += button.Name;
        // ButtonsReset turns the lamps off but leaves them in the list, so a button pressed again
        // must not be added twice.
        if (Light(button) is { } lamp && !ElevatorNumericButtons.Contains(lamp))
            ElevatorNumericButtons.Add(lamp);
    }

    // The player's own floor is an error too, but one that opens the doors. Any other closes them.
    private void PressGo(SceneObject button)
    {
        var target = TypedCar();
        InputFloor = "";
        if (target == null)
        {
            ButtonsReset();
            BtnSoundFX.PlayOnce(ElevatorError, ElevatorErrorVolume);
        }
        else
        {
            Click();
            SendLiftTo(TargetFloor);
        }

        // TypedCar leaves a number that it could read in TargetFloor even if it finds no car. The
        // player's own floor therefore arrives here with no target, as this car is not in
        // Elevators.
        if (TargetFloor == CurrentFloor)
        {
            if (!isOpen)
                DoorsOpening();
            return;
        }
        DoorsClosing();
        if (target == null)
            return;
        (ElevatorGoBtn, Moving) = (Light(button), true);
        // Moving is set before this delay, so no button can change TargetFloor while the doors
        // close.
        After(k_StartDelay, () => ElevatorGO(target));
    }

    private Elevator? TypedCar()
    {
        if (InputFloor.Length is 0 or > k_LongestInput)
            return null;
        // "0-1" would not parse as a number, so it is looked up as floor -99. "-1" parses as it
        // stands, thanks to the leading sign.
        var typed = InputFloor == "0-1" ? "-99" : InputFloor;
        var isNumber = int.TryParse(typed, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out TargetFloor);
        return isNumber ? Array.Find(Elevators, car => car.CurrentFloor == TargetFloor) : null;
    }

    private void Click() => BtnSoundFX.PlayOnce(ElevatorBtn, ElevatorBtnVolume);

    private void ButtonsReset()
    {
        ElevatorNumericButtons.ForEach(lamp => lamp.Enabled = false);
        ElevatorGoBtn?.Enabled = false;
    }
}
