using System.Runtime.InteropServices;

namespace Vantrel.Engine;

/// <summary>A band that its object leaves behind, and that thins and fades towards its tail.</summary>
public sealed class TrailView : EffectView
{
    /// <summary>Seconds that a piece of it stays.</summary>
    public float Lifetime = 0.5f;

    /// <summary>At its head, in metres.</summary>
    public float Width = 0.05f;

    public Color Color = Color.White;

    /// <summary>Whether it grows; what is there fades either way.</summary>
    public bool IsEmitting = true;

    private readonly List<Vector3> m_Points = [];
    private readonly List<float> m_Births = [];
    private float m_Age;

    /// <summary>The oldest first.</summary>
    public ReadOnlySpan<Vector3> Points => CollectionsMarshal.AsSpan(m_Points);

    internal override bool MovesWithObject => false;

    public void Clear()
    {
        m_Points.Clear();
        m_Births.Clear();
    }

    internal override void Build(QuadBatch quads) => quads.AddRibbon(Points, new(0f, Color with { A = 0f }), new(Width, Color));

    protected override void OnLate(float dt)
    {
        m_Age += dt;
        var expired = 0;
        while (expired < m_Births.Count && m_Age - m_Births[expired] > Lifetime)
            expired++;
        m_Points.RemoveRange(0, expired);
        m_Births.RemoveRange(0, expired);

        if (IsEmitting && (m_Points.Count == 0 || m_Points[^1] != Transform.Position))
        {
            m_Points.Add(Transform.Position);
            m_Births.Add(m_Age);
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }
}
