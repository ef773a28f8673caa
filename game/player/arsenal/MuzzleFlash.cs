namespace Vantrel.Player;

/// <summary>Makes a flash look a little different each time that it is shown.</summary>
internal sealed class MuzzleFlash : Component
{
    internal Texture[] m_Pictures = [];

    protected override void OnEnabled()
    {
        Require<QuadView>().Texture = Chance.Pick(m_Pictures);
        Transform.LocalAngles = Vector3.UnitZ * Chance.Range(0f, 360f);
        Transform.LocalScale = new(Chance.Range(0.8f, 1.15f));
    }
}
