/*
 * Gives tools typed lists of the container's parameters and data. The public methods fix the type
 * and the source list, and all but the plain parameter list go through one helper that filters
 * and, if asked, sorts by name. Parameters of a single kind come sorted, while for data the caller
 * decides.
 */
namespace Vantrel.Shooter;

// Listing what the container holds, for tools. Each call appends to the caller's list.
public sealed partial class MotionGraphContainer
{
    public void CollectParameters(List<MotionGraphParameter> list) => list.AddRange(m_Parameters);
    public void CollectIntParameters(List<IntParameter> list) => Collect(m_Parameters, list, sorted: true);
    public void CollectFloatParameters(List<FloatParameter> list) => Collect(m_Parameters, list, sorted: true);
    public void CollectTriggerParameters(List<TriggerParameter> list) => Collect(m_Parameters, list, sorted: true);
    public void CollectTransformParameters(List<TransformParameter> list) => Collect(m_Parameters, list, sorted: true);
    public void CollectSwitchParameters(List<SwitchParameter> list) => Collect(m_Parameters, list, sorted: true);
    public void CollectVectorParameters(List<VectorParameter> list) => Collect(m_Parameters, list, sorted: true);
    public void CollectEventParameters(List<EventParameter> list) => Collect(m_Parameters, list, sorted: true);

    public void CollectData(List<MotionGraphDataBase> list, bool sorted) => Collect(m_Data, list, sorted);
    public void CollectBoolData(List<BoolData> list, bool sorted) => Collect(m_Data, list, sorted);
    public void CollectIntData(List<IntData> list, bool sorted) => Collect(m_Data, list, sorted);
    public void CollectFloatData(List<FloatData> list, bool sorted) => Collect(m_Data, list, sorted);

    private static void Collect<T>(IEnumerable<MotionGraphElement> from, List<T> list, bool sorted) where T : MotionGraphElement
    {
        // Takes subclasses of T too, so asking for the base type of the data yields every kind.
        list.AddRange(from.OfType<T>());
        // Sorts the whole list, including what the caller already had in it: Walk in the list plus
        // a collected Air gives Air, Walk. The order follows the current culture, and items with
        // equal names may land in either order.
        if (sorted)
            list.Sort((a, b) => string.Compare(a.Name, b.Name, StringComparison.CurrentCulture));
    }
}
