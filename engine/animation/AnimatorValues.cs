namespace Vantrel.Engine;

/// <summary>
/// The present values of one animator's parameters by name hash. Unknown ones read 0 and ignore what they are given.
/// </summary>
internal sealed class AnimatorValues(AnimatorGraph graph)
{
    private readonly int[] m_Hashes = [.. graph.Parameters.Select(parameter => parameter.Hash)];
    private readonly float[] m_Values = new float[graph.Parameters.Length];

    public float this[int hash]
    {
        get => m_Hashes.IndexOf(hash) is >= 0 and int index ? m_Values[index] : 0f;
        set
        {
            if (m_Hashes.IndexOf(hash) is >= 0 and int index)
                m_Values[index] = value;
        }
    }

    public void ResetTriggers()
    {
        for (var i = 0; i < graph.Parameters.Length; i++)
        {
            if (graph.Parameters[i].Kind == ParameterKind.Trigger)
                m_Values[i] = 0f;
        }
    }
}
