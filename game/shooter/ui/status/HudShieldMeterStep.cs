namespace Vantrel.Shooter;

/// <summary>One step of the shield meter. Its rectangle is anchored and pivoted at the left.</summary>
public class HudShieldMeterStep : Component
{
    internal int m_Spacing = 2;

    private Vector2 m_Dimensions; // when full

    /// <summary>From 0, which hides the step, to 1.</summary>
    public float fill
    {
        get;
        set
        {
            value = Maths.Clamp01(value);
            if (value == field)
                return;

            field = value;
            Object.Active = value > 0f;
            if (value > 0f)
                OnFillChanged();
        }
    } = 1f;

    public void LayOut(int index, int count)
    {
        var room = Transform.Parent!.UiRect.Size;
        m_Dimensions = room with { X = (room.X - m_Spacing * (count - 1)) / count };
        UiRect.AnchoredPosition = new Vector2((m_Dimensions.X + m_Spacing) * index, 0f);
        OnFillChanged();
    }

    protected virtual void OnFillChanged() => UiRect.Size = m_Dimensions with { X = m_Dimensions.X * fill };
}
