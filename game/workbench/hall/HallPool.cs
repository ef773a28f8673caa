/*
 * Counts the colliders with a body inside its trigger, ignoring those without one, and highlights
 * the mesh from the first arrival until the last departure.
 */
namespace Vantrel.Workbench;

/// <summary>Water that lights up while something is in it.</summary>
internal sealed class HallPool : Component
{
    private int m_Inside;

    protected override void OnTriggerEntered(Collider other) => Count(other, +1);

    protected override void OnTriggerLeft(Collider other) => Count(other, -1);

    private void Count(Collider other, int change)
    {
        m_Inside += other.Body is null ? 0 : change;
        Require<MeshView>().Values().Highlight = m_Inside > 0 ? 1f : 0f;
    }
}
