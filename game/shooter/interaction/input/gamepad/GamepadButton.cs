namespace Vantrel.Shooter;

/// <summary>The buttons of a pad, in the order of the pad tables and the profiles.</summary>
public enum GamepadButton
{
    ButtonAorCross, ButtonBorCircle, ButtonXorSquare, ButtonYorTriangle,
    LBumper, LTrigger, RBumper, RTrigger,
    DPad_Up, DPad_Down, DPad_Left, DPad_Right,
    AnaloguePressL, AnaloguePressR, Start, Select,
    Count,
}
