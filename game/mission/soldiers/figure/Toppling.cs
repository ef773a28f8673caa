namespace Vantrel.Mission;

/// <summary>Tips a dead soldier over, away from his enemy. Left to itself, his ragdoll would fold up on the spot.</summary>
internal sealed class Toppling : Component
{
    private const float k_Seconds = 0.25f;
    private const float k_AtChest = 520f, k_AtShin = 110f; // newtons

    private NPC m_Soldier = null!;
    private float m_Pushed; // seconds

    protected override void OnCreated() => m_Soldier = Require<NPC>();

    protected override void OnStep(float dt)
    {
        if (!m_Soldier.didCheckHealth)
            return;
        var toEnemy = m_Soldier.curretTarget?.Position - Transform.Position ?? Transform.Forward;
        var away = -(toEnemy with { Y = 0f }).Normalized;
        Push("chest", away * k_AtChest);
        Push("shin_l", -away * k_AtShin);
        Push("shin_r", -away * k_AtShin);
        Enabled = (m_Pushed += dt) < k_Seconds;
    }

    private void Push(string bone, Vector3 force) => RequireChild(bone).Require<Body>().AddForce(force);
}
