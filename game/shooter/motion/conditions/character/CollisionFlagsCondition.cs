namespace Vantrel.Shooter;

/// <summary>Holds when the last move touched all of the given sides, or none of them.</summary>
public sealed class CollisionFlagsCondition : MotionGraphCondition
{
    internal TolvCharacterCollisionFlags m_Filter;
    internal FilterType m_FilterType;

    public enum FilterType { Include, Exclude }

    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        (characterController.collisionFlags & m_Filter) == (m_FilterType == FilterType.Include ? m_Filter : 0);
}
