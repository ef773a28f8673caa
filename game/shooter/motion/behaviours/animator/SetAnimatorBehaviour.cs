/*
 * Turns entry and exit of the owner into single animator writes. The generic class picks the
 * moment and the value, its sealed subclasses pick the animator call for their type, and the base
 * supplies the parameter hash. A blank name means no target, so initialising switches the
 * behaviour off without looking for an animator.
 */
namespace Vantrel.Shooter;

/// <summary>Writes one parameter of the character's animator when its owner is entered or left.</summary>
public abstract class SetAnimatorBehaviour : AnimatorBehaviour
{
    internal string m_ParameterName = "";

    /// <summary>
    /// Hashed again at each write, so a name changed later takes effect.
    /// </summary>
    protected int ParameterHash => NameHash.Of(m_ParameterName);

    protected override bool HasTarget => !string.IsNullOrWhiteSpace(m_ParameterName);
}

public abstract class SetAnimatorValueBehaviour<T> : SetAnimatorBehaviour where T : struct
{
    internal When m_When;
    internal T m_OnEnterValue;
    internal T m_OnExitValue;

    public enum When { OnEnter, OnExit, Both }

    public override void OnEnter()
    {
        if (m_When != When.OnExit)
            Write(m_OnEnterValue);
    }

    public override void OnExit()
    {
        if (m_When != When.OnEnter)
            Write(m_OnExitValue);
    }

    protected abstract void Write(T value);
}

public sealed class SetAnimatorBoolBehaviour : SetAnimatorValueBehaviour<bool>
{
    /// <summary>
    /// With the defaults, entry writes true and exit writes nothing, so the flag stays on.
    /// </summary>
    public SetAnimatorBoolBehaviour() => m_OnEnterValue = true;

    protected override void Write(bool value) => Animator?.SetBool(ParameterHash, value);
}

public sealed class SetAnimatorFloatBehaviour : SetAnimatorValueBehaviour<float>
{
    protected override void Write(float value) => Animator?.SetFloat(ParameterHash, value);
}

public sealed class SetAnimatorIntBehaviour : SetAnimatorValueBehaviour<int>
{
    protected override void Write(int value) => Animator?.SetInt(ParameterHash, value);
}
