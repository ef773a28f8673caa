using Vantrel.Shooter;

namespace Vantrel.Mission.Props;

/// <summary>
/// A lift's car as it stands on one floor. No car ever moves: a ride counts the floors, and then puts the player into the car
/// of the floor that he has typed. This file has its life and its doors.
/// </summary>
public sealed partial class Elevator : Component
{
    public const string Tag = "Elevator";

    internal string PlayerTag = "Player";
    internal int CurrentFloor; // the floor that this car stands on
    internal float DoorsAnimSpeed = 1f;
    internal float OneFloorTime = 1.5f;
    internal float OpenDelay = 1f;
    internal float CloseDelay = 4f;
    internal Bounds? m_Cabin; // in the car's own axes, for a trigger that reaches beyond the doors: only who is in it rides
    internal WorldText? TextOutside;
    internal WorldText? TextInside;
    internal SoundClip? Bell, DoorsOpen, DoorsClose, ElevatorMove, ElevatorBtn, ElevatorError;
    internal float BellVolume = 1f, DoorsOpenVolume = 1f, DoorsCloseVolume = 1f;
    internal float ElevatorMoveVolume = 1f, ElevatorBtnVolume = 1f, ElevatorErrorVolume = 1f;

    private ElevatorManager? _elevatorManager;
    private Elevator[] Elevators = []; // the shaft's other cars
    private ClipPlayer DoorsAnim = null!;
    private string AnimName = "ElevatorDoorsAnim_open";
    private SoundSource SoundFX = null!;
    private SoundSource BtnSoundFX = null!;
    private SceneObject? Player;
    private Transform? PlayerCam;
    private bool inTrigger;

    /// <summary>A ride of any lift is under way, and no button of any lift works.</summary>
    public static bool Moving { get; private set; }

    /// <summary>The floor that the lift is at, or on its way to.</summary>
    public int ElevatorFloor { get; private set; }

    /// <summary>The doors are open, or will be without any further press.</summary>
    public bool isOpen { get; private set; }

    public void DoorsOpening()
    {
        TargetFloor = 0;
        OpenDoors();
    }

    public void DoorsClosing()
    {
        if (!isOpen)
            return;
        isOpen = false;
        CancelTimers(DoorsClosing);
        DoorsAnim.Play(AnimName, -DoorsAnimSpeed, DoorsAnim.Clip.Length);
        ElevatorOpenButton?.Enabled = false;
    }

    /// <summary>For an event at the end of the doors' clip.</summary>
    public void DoorsClosingTimer()
    {
        if (DoorsAnim.Speed <= 0f)
            return;
        CancelTimers(DoorsClosing);
        After(CloseDelay, DoorsClosing);
        (isOpen, Moving) = (true, false);
    }

    /// <summary>For an event at the start of the doors' clip.</summary>
    public void DoorsOpeningSoundPlay()
    {
        if (DoorsAnim.Speed > 0f)
            SoundFX.PlayOnce(DoorsOpen, DoorsOpenVolume);
    }

    /// <summary>For an event at the end of the doors' clip, where their closing begins.</summary>
    public void DoorsClosingSoundPlay()
    {
        if (DoorsAnim.Speed < 0f)
            SoundFX.PlayOnce(DoorsClose, DoorsCloseVolume);
    }

    protected override void OnCreated()
    {
        Moving = false;
        (DoorsAnim, BtnSoundFX) = (Require<ClipPlayer>(), Require<SoundSource>());
        AnimName = DoorsAnim.Clip.Name;
        SoundFX = Object.AddChild(new("SoundFX", Vector3.Up * 2.2f))
            .Add(new SoundSource { Group = SoundGroup.Effects, Spatial = 1f, MinDistance = 2f, MaxDistance = 10f });

        _elevatorManager = Transform.Parent?.Get<ElevatorManager>();
        if (_elevatorManager == null)
        {
            Log.Warning($"{this}: the elevators of each shaft must be children of an object with ElevatorManager.");
            return;
        }
        _elevatorManager.WasStarted += RandomInit;
        Elevators = [.. _elevatorManager.Transform.Children.Where(car => car != Transform && car.Object.Tag == Tag)
            .Select(car => car.Require<Elevator>())];
    }

    protected override void OnFrame(float dt)
    {
        if (!inTrigger)
            return;
        if (Input.WentDown(Key.E) && FpsInputBase.currentContext == FpsInputContext.Character)
            PressWhatIsLookedAt();
        FadeTravelSound(dt);
    }

    // The player may be spawned long after the lift, and more than once: he is whoever comes in with his tag.
    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Tag != PlayerTag)
            return;
        (Player, PlayerCam, inTrigger) = (other.Object, other.GetInChildren<Camera>(includeInactive: true)?.Transform, true);
        if (PlayerCam != null)
            return;
        Log.Error("Elevator: Can't find Player's camera. Please, check that your Player have a camera parented to it.");
        Enabled = false;
    }

    protected override void OnTriggerLeft(Collider other) => inTrigger &= other.Object != Player;

    private void RandomInit() => Show(ElevatorFloor = _elevatorManager?.InitialFloor ?? 1);

    private void OpenDoors()
    {
        (isOpen, m_IsCalled) = (true, false);
        TextsUpdate();
        DoorsAnim.Play(AnimName, DoorsAnimSpeed);
        ButtonsReset();
    }

    private void Show(int floor)
    {
        TextOutside?.Text = $"{floor}";
        TextInside?.Text = $"{floor}";
    }

    private void TextsUpdate() => Array.ForEach(Elevators, car => car.Show(ElevatorFloor));
}
