namespace Vantrel.Engine;

/// <summary>An object's pose and its place in the tree. x is right, y up, z forward; angles are degrees.</summary>
public partial class Transform : SceneElement
{
    private Vector3 m_LocalPosition;
    private Quaternion m_LocalRotation = Quaternion.Identity;
    private Vector3 m_LocalScale = Vector3.One;

    // The world pose is worked out when it is asked for. Below a stale transform, all are stale.
    private bool m_Stale = true;
    private Matrix4x4 m_LocalToWorld;
    private Quaternion m_Rotation;

    public Vector3 LocalPosition
    {
        get => m_LocalPosition;
        set
        {
            SetLocalPosition(value);
            OnLocalPositionSet();
        }
    }

    public Quaternion LocalRotation
    {
        get => m_LocalRotation;
        set
        {
            m_LocalRotation = value.Normalized;
            MarkStale();
        }
    }

    public Vector3 LocalScale
    {
        get => m_LocalScale;
        set
        {
            m_LocalScale = value;
            MarkStale();
        }
    }

    /// <summary>Applied about z, x, y; read back in 0 to 360.</summary>
    public Vector3 LocalAngles
    {
        get => m_LocalRotation.Angles;
        set => LocalRotation = Quaternion.FromAngles(value);
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent?.PointToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get
        {
            Freshen();
            return m_Rotation;
        }
        set => LocalRotation = Parent == null ? value : Parent.Rotation.Inverted * value;
    }

    /// <inheritdoc cref="LocalAngles"/>
    public Vector3 Angles
    {
        get => Rotation.Angles;
        set => Rotation = Quaternion.FromAngles(value);
    }

    /// <summary>
    /// The product of the scales from the root down: exact unless a turned object lies under an unevenly scaled one.
    /// </summary>
    public Vector3 Scale => Parent == null ? m_LocalScale : Parent.Scale * m_LocalScale;

    public Vector3 Forward => Rotation * Vector3.UnitZ;

    public Vector3 Right => Rotation * Vector3.UnitX;

    public Vector3 Up => Rotation * Vector3.UnitY;

    public ref readonly Matrix4x4 LocalToWorld
    {
        get
        {
            Freshen();
            return ref m_LocalToWorld;
        }
    }

    /// <summary>Worked out at each call.</summary>
    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : default;

    public void SetPose(Vector3 position, Quaternion rotation) => (Position, Rotation) = (position, rotation);

    public void SetLocalPose(Vector3 position, Quaternion rotation) => (LocalPosition, LocalRotation) = (position, rotation);

    /// <summary>Turns forward towards a point of the world.</summary>
    public void LookAt(Vector3 point, Vector3? up = null)
    {
        if ((point - Position).Normalized != Vector3.Zero)
            Rotation = Quaternion.Looking(point - Position, up);
    }

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    /// <summary>An axis that is scaled to 0 gives 0.</summary>
    public Vector3 PointToLocal(Vector3 world)
    {
        var scaled = m_LocalRotation.Inverted * ((Parent?.PointToLocal(world) ?? world) - m_LocalPosition);
        return DivideOrZero(scaled, m_LocalScale);
    }

    /// <summary>Turned, but not scaled.</summary>
    public Vector3 DirectionToWorld(Vector3 local) => Rotation * local;

    /// <summary>Turned, but not scaled.</summary>
    public Vector3 DirectionToLocal(Vector3 world) => Rotation.Inverted * world;

    public override string ToString() => Object.Path;

    private protected void SetLocalPosition(Vector3 position)
    {
        m_LocalPosition = position;
        MarkStale();
    }

    private protected virtual void OnLocalPositionSet() { }

    private static Vector3 DivideOrZero(Vector3 value, Vector3 divisor) =>
        Vector3.ConditionalSelect(Vector3.Equals(divisor, Vector3.Zero), Vector3.Zero, value / divisor);

    private void MarkStale()
    {
        if (m_Stale)
            return;
        m_Stale = true;
        TellPhysics();
        foreach (var child in m_Children)
            child.MarkStale();
    }

    private void Freshen()
    {
        if (!m_Stale)
            return;
        m_Stale = false;
        var local = Matrix4x4.CreateFromQuaternion(m_LocalRotation);
        local.X *= m_LocalScale.X;
        local.Y *= m_LocalScale.Y;
        local.Z *= m_LocalScale.Z;
        local.Translation = m_LocalPosition;
        m_LocalToWorld = Parent == null ? local : local * Parent.LocalToWorld;
        m_Rotation = Parent == null ? m_LocalRotation : Parent.m_Rotation * m_LocalRotation;
    }
}
