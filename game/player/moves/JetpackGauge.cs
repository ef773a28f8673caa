/*
 * Shows the fuel strip while the current character's jetpack switch is on. Create builds strip and
 * meter; after that, each change of character moves the Show listener from the old switch to the
 * new one.
 */
using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Player;

/// <summary>The jetpack's fuel, below the crosshair. It is shown while the jetpack is switched on.</summary>
internal sealed class JetpackGauge : PlayerCharacterHudBase
{
    internal SceneObject m_Strip = null!;

    private SwitchParameter? m_Jetpack;

    public static SceneObject Create()
    {
        var fuel = new HudMotionGraphParameterMeter { m_ParameterKey = LevelMotionGraph.JetpackFuel };
        var strip = HudWidgets.Strip("Fuel",
            Label("Title", "Fuel", At(20f, 0f, 70f, 28f), Lettering.Caps(18f), Palette.Muted),
            HudWidgets.Meter(At(90f, 10f, 214f, 8f), Palette.Gold, out fuel.m_BarRect).With(fuel));
        // The gauge sits on the outer group and hides only the strip inside, so it does not switch
        // itself off.
        return Group("Jetpack", From(Anchor.Center, 0f, 150f, 324f, 28f), [strip]).With(new JetpackGauge { m_Strip = strip });
    }

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_Jetpack?.onValueChanged -= Show;
        m_Jetpack = character?.motionController?.motionGraph.GetSwitchProperty(LevelMotionGraph.Jetpack);
        m_Jetpack?.onValueChanged += Show;
        // The event tells only of changes, so the present value is shown by hand. Without a switch
        // the strip is hidden.
        Show(m_Jetpack is { on: true });
    }

    private void Show(bool on) => m_Strip.Active = on;
}
