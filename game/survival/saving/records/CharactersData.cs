/*
 * Keeps soldiers and zombies as two groups of parallel lists, in which one index across a group
 * describes one figure.
 */
namespace Vantrel.Survival;

/// <summary>The living soldiers and zombies of a level.</summary>
public sealed class CharactersData : SaveRecord
{
    public string[] npcName = null!;
    public Vector3Data[] npcPos = null!;
    public RotationData[] npcRot = null!;

    /// <summary>Always zero.</summary>
    public Vector3Data[] npcCurrentTarget = null!;

    public Vector3Data[] npcLookAtTarget = null!;
    public Vector3Data[] zombiePos = null!;
    public RotationData[] zombieRot = null!;
    public bool[] zombieIsWorried = null!;

    internal override bool IsSound =>
        npcName != null && ListsAreSound(npcName.Length, npcPos, npcRot, npcCurrentTarget, npcLookAtTarget)
        && zombieIsWorried != null && ListsAreSound(zombieIsWorried.Length, zombiePos, zombieRot);

    /// <summary>
    /// Reads lengths without a null check, so IsSound has to hold first; 3 soldiers and 2 zombies
    /// count as 5.
    /// </summary>
    internal override int Things => npcName.Length + zombiePos.Length;
}
