namespace Vantrel.Shooter;

/// <summary>Rows of equal widgets, of which the scene has placed only the first.</summary>
internal static class WidgetCopies
{
    /// <summary>Adds copies of the prototype beside it, or destroys the last ones. The prototype itself always stays.</summary>
    public static void Resize<T>(this List<T> row, int count, T prototype) where T : Component
    {
        if (row.Count == 0)
            row.Add(prototype);

        while (row.Count < count)
            row.Add(prototype.Object.Spawn(prototype.Transform.Parent).Require<T>());

        while (row.Count > Math.Max(count, 1))
        {
            row[^1].Object.Hidden().Destroy();
            row.RemoveAt(row.Count - 1);
        }
    }
}
