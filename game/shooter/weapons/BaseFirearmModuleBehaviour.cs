namespace Vantrel.Shooter;

/// <summary>What switching a firearm module on and off acts on.</summary>
public enum FirearmModuleActivationMode
{
    Component,
    SceneObject,
}

/// <summary>A part of a modular firearm, anywhere on or below the firearm's object.</summary>
public abstract class BaseFirearmModuleBehaviour : Component, IFirearmModule
{
    internal bool m_StartActive = true;
    internal FirearmModuleActivationMode m_ActivationMode = FirearmModuleActivationMode.Component;

    public IModularFirearm? firearm { get; private set; }

    public virtual void Enable() => Switch(true);
    public virtual void Disable() => Switch(false);

    protected override void OnCreated()
    {
        firearm = GetInParents<IModularFirearm>();
        if (m_StartActive)
            Enable();
        else
            Disable();
    }

    private void Switch(bool on)
    {
        if (m_ActivationMode == FirearmModuleActivationMode.SceneObject)
            Object.Active = on;
        else if (Enabled != on) // or a module would be enabled in the middle of its creation
            Enabled = on;
    }
}
