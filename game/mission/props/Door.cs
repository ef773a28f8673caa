namespace Vantrel.Mission.Props;

/// <summary>A door with clips, which opens for whoever enters its trigger, or when he presses E there.</summary>
public sealed class Door : Component
{
    internal float OpenSpeed = 1f;
    internal float CloseSpeed = 1f;
    internal bool isAutomatic;

    /// <summary>Whether a door that was opened with E closes when the player leaves.</summary>
    internal bool AutoClose;

    /// <summary>Whether the clip depends on the side that the player comes from.</summary>
    internal bool DoubleSidesOpen;

    internal string PlayerHeadTag = Camera.MainTag;
    internal string OpenForwardAnimName = "Door_anim";
    internal string OpenBackwardAnimName = "DoorBack_anim";

    private ClipPlayer anim = null!;
    private string _animName = "";
    private bool inTrigger;
    private bool isOpen;

    protected override void OnCreated()
    {
        anim = Require<ClipPlayer>();
        _animName = anim.Clip.Name;
    }

    protected override void OnFrame(float dt)
    {
        if (!inTrigger || isAutomatic || !Input.WentDown(Key.E))
            return;
        isOpen = !isOpen;
        if (isOpen)
            Open();
        else
            Close();
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Tag != PlayerHeadTag)
            return;
        if (DoubleSidesOpen)
            _animName = Transform.PointToLocal(other.Transform.Position).Z > 0f ? OpenForwardAnimName : OpenBackwardAnimName;
        if (isAutomatic)
            Open();
        inTrigger = true;
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (other.Object.Tag != PlayerHeadTag)
            return;
        inTrigger = false;
        if (!isAutomatic && !(AutoClose && isOpen))
            return;
        isOpen = false;
        Close();
    }

    private void Open() => anim.Play(_animName, OpenSpeed);

    private void Close()
    {
        var isUnderWay = anim.Clip.Name == _animName && anim.Time > 0f;
        anim.Play(_animName, -CloseSpeed, isUnderWay ? anim.Time : anim.ClipNamed(_animName).Length);
    }
}
