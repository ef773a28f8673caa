/*
 * Writes the length of the whole velocity, vertical part included, to one animator float, under a
 * hash taken once before the base class initialises.
 */
namespace Vantrel.Shooter;

/// <summary>Streams the character's speed into its animator.</summary>
public sealed class AnimatorSpeedBehaviour : AnimatorBehaviour
{
    internal string m_SpeedParamName = "speed";

    private int m_SpeedParamHash;

    public override void Initialise(MotionGraphConnectable o)
    {
        m_SpeedParamHash = NameHash.Of(m_SpeedParamName);
        base.Initialise(o);
    }

    public override void Update() => Animator?.SetFloat(m_SpeedParamHash, characterController.velocity.Length());
}
