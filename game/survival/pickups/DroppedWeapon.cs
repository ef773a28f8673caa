using Vantrel.Mission;

namespace Vantrel.Survival;

/// <summary>Turns the weapon that a dying soldier lets go of into an item that the player can take.</summary>
public sealed class DroppedWeapon : Component
{
    internal Item m_Template = null!;
    internal Transform m_Model = null!; // the template's child that looks like this object

    private NPC m_Soldier = null!;

    protected override void OnCreated() => m_Soldier = RequireInParents<NPC>();

    protected override void OnLate(float dt)
    {
        if (Transform.Parent == null)
            Replace();
    }

    private void Replace()
    {
        var rotation = Transform.Rotation * m_Model.LocalRotation.Inverted;
        var item = m_Template.Clone();
        item.PutDown(Transform.Position - rotation * m_Model.LocalPosition, rotation);
        item.Get<Body>()?.AngularVelocity = Require<Body>().AngularVelocity;
        m_Soldier.GetAllInChildren<Collider>([]).ForEach(limb => limb.Ignore(item.Require<Collider>()));
        Object.Hidden().Destroy();
    }
}
