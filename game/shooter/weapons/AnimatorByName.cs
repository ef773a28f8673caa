namespace Vantrel.Shooter;

/// <summary>Sets the animator parameters that a weapon's settings name. An empty name stands for no parameter.</summary>
internal static class AnimatorByName
{
    extension(Animator animator)
    {
        public void SetTrigger(string name) => animator.SetBool(name, true);

        public void ResetTrigger(string name) => animator.SetBool(name, false);
        public void SetBool(string name, bool value) => animator.SetFloat(name, value ? 1f : 0f);
        public void SetInt(string name, int value) => animator.SetFloat(name, value);

        public void SetFloat(string name, float value)
        {
            if (name.Length > 0)
                animator.SetFloat(NameHash.Of(name), value);
        }
    }
}
