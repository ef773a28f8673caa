/*
 * Builds the templates of a knife and a club around the item component that the caller passes in.
 * Each public method makes a rig and a MeleeWeapon with its own numbers, then hands both to Melee.
 * That adds the sounds and timings which the two share and calls Assemble, which joins the parts
 * and registers the template with the level. In play, BlowSound answers a hit with a random clip
 * from its weapon's set.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Shooter.MissionSounds;

namespace Vantrel.Levels;

// Weapons to swing. Their range counts from the eyes.
internal static partial class Gear
{
    public static QuickSlotItemBase Knife(Level level, QuickSlotItemBase item)
    {
        var rig = Rig("Knife", "knife", FpsInventoryKey.MeleeKnife);
        var knife = new MeleeWeapon
        {
            m_Range = 1.8f,
            m_Delay = 0.3f,
            m_RecoverTime = 0.5f,
            m_AudioSelect = Clip("knife-draw"),
            m_AudioAttack = Clip("knife-swing-1"),
        };
        return Melee(level, item, rig, knife, Takes("knife-hit", 3), rig.Sprint<ProceduralMeleeSprintHandler>());
    }

    public static QuickSlotItemBase Club(Level level, QuickSlotItemBase item)
    {
        var rig = Rig("Club", "club", FpsInventoryKey.MeleeBaton, hip: new(0.3f, -0.22f, 0.56f));
        var club = new MeleeWeapon { m_Range = 2f, m_ImpactForce = 60f, m_AudioAttack = Clip("club-swing-1") };
        return Melee(level, item, rig, club, Takes("club-hit", 2),
            WieldableRig.Paced(new AnimatedMeleeSprintHandler { m_BlendZeroSpeed = 4f, m_BlendFullSpeed = 6.5f }));
    }

    private static QuickSlotItemBase Melee(
        Level level, QuickSlotItemBase item, WieldableRig rig, MeleeWeapon weapon, SoundClip[] blows,
        BaseSprintAnimationHandler sprint)
    {
        (weapon.m_RaiseDuration, weapon.m_TriggerLower) = (ArmsGraphs.DrawSeconds, "Lower");
        (weapon.m_AudioBlockRaise, weapon.m_AudioBlockLower) = (Clip("knife-block-raise"), Clip("knife-block-lower"));
        // The graph's speed is the inverse of the recovery time: the knife's 0.5 s gives 1 / 0.5 =
        // 2. So m_RecoverTime must be above zero by now; the club keeps its class's default.
        return Assemble(level, item, rig, ArmsGraphs.Melee(speed: 1f / weapon.m_RecoverTime), weapon,
            new InputMeleeWeapon(), new BlowSound { m_Clips = blows }, sprint, rig.Stances<MeleeWieldableStanceManager>());
    }

    private sealed class BlowSound : Component, IMeleeHitExtension
    {
        internal SoundClip[] m_Clips = [];

        public void OnMeleeHit(Hit hit) => Require<SoundSource>().PlayOnce(Chance.Pick(m_Clips));
    }
}
