namespace Vantrel.Engine;

/// <summary>The transform of a widget: a rectangle that keeps its place relative to anchors in its parent's rectangle.</summary>
public sealed class UiRect : Transform
{
    private Place m_Place;
    private Vector2 m_Size;

    public UiRect(Place place) => (m_Place, m_Size) = (place, place.Size);

    public Place Place
    {
        get => m_Place;
        set
        {
            if (value == m_Place)
                return;
            m_Place = value;
            FollowAnchors();
        }
    }

    /// <summary>From the anchors to the pivot, with y up.</summary>
    public Vector2 AnchoredPosition
    {
        get => m_Place.Position;
        set => Place = m_Place with { Position = value };
    }

    /// <summary>The point that positions, turns and scaling refer to, in shares of the size.</summary>
    public Vector2 Pivot => m_Place.Pivot;

    /// <summary>Changes around the pivot.</summary>
    public Vector2 Size
    {
        get => m_Size;
        set => Place = m_Place with { Size = value - AnchorArea.Size };
    }

    /// <summary>Relative to the pivot.</summary>
    public Rect Area => new(-Pivot * m_Size, (Vector2.One - Pivot) * m_Size);

    /// <summary>The upright box around the rectangle, in canvas units.</summary>
    public Rect WorldArea
    {
        get
        {
            var (half, matrix) = (m_Size / 2f, LocalToWorld);
            var reach = Vector2.Abs(matrix.X.AsVector2() * half.X) + Vector2.Abs(matrix.Y.AsVector2() * half.Y);
            return Rect.Around(PointToWorld(Area.Center.WithZ(0f)).XY, reach * 2f);
        }
    }

    private Rect AnchorArea =>
        Parent is UiRect { Area: var area } ? new Rect(area.At(m_Place.AnchorMin), area.At(m_Place.AnchorMax)) : default;

    /// <summary>A point of the canvas relative to the pivot, in the rectangle's own units.</summary>
    public Vector2 ToLocal(Vector2 point) => PointToLocal(point.WithZ(Position.Z)).XY;

    public bool Contains(Vector2 point) => Scale is { X: not 0f, Y: not 0f } && Area.Contains(ToLocal(point));

    /// <summary>Moves the rectangle so that its top left corner lies at a point of the parent's <see cref="Area"/>.</summary>
    internal void PutTopLeftAt(Vector2 corner) => AnchoredPosition = corner - Area.At(Vector2.UnitY) - AnchorArea.At(Pivot);

    private protected override void OnLocalPositionSet() =>
        m_Place = m_Place with { Position = LocalPosition.XY - AnchorArea.At(Pivot) };

    private protected override void OnJoined() => FollowAnchors();

    private void FollowAnchors()
    {
        var anchors = AnchorArea;
        m_Size = anchors.Size + m_Place.Size;
        SetLocalPosition((anchors.At(Pivot) + m_Place.Position).WithZ(LocalPosition.Z));
        foreach (var child in Children)
            (child as UiRect)?.FollowAnchors();
    }
}
