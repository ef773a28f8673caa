/*
 * Copies an object tree in two passes that share one map from originals to copies. The first pass
 * builds the objects, transforms and component twins and enters them in the map; the second walks
 * the twins and replaces the references they still have in common with their originals. The passes
 * cannot be merged, because a component may refer to an object that comes later in the tree and
 * would not be in the map yet.
 */
using System.Collections;
using System.Reflection;

namespace Vantrel.Engine;

/// <summary>
/// Copies an object tree with all that its components own. References into the tree, also those that delegates
/// hold, lead to the copies; assets and whatever lies outside the tree are shared.
/// </summary>
internal sealed class TreeCopy
{
    private static readonly Func<object, object> s_Clone =
        typeof(object).GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!
            .CreateDelegate<Func<object, object>>();

    /// <summary>
    /// Compares by identity, so two equal but separate objects get separate copies. An entry must
    /// be made before the contents of its copy are translated: that ends cycles and keeps shared
    /// references shared.
    /// </summary>
    private readonly Dictionary<object, object> m_Copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component Original, Component Copy)> m_Components = [];

    public static SceneObject Of(SceneObject original)
    {
        var job = new TreeCopy();
        var root = job.CopyStructure(original);
        foreach (var (component, copy) in job.m_Components)
            job.CopyFields(copy, dropSubscribers: component.IsCreated);
        return root;
    }

    private SceneObject CopyStructure(SceneObject original)
    {
        var copy = new SceneObject(original.Name, original.Transform.LooseCopy())
        {
            Tag = original.Tag,
            Layer = original.Layer,
            Active = original.Active,
        };
        m_Copies[original] = copy;
        m_Copies[original.Transform] = copy.Transform;
        foreach (var component in original.Components)
        {
            var twin = component.UnbornCopy();
            copy.Attach(twin);
            m_Copies[component] = twin;
            m_Components.Add((component, twin));
        }
        // Each child's subtree is complete before it is linked. Join appends, which keeps the
        // order of siblings, and with a null scene the copy stays a template.
        foreach (var child in original.Transform.Children)
            CopyStructure(child.Object).Transform.Join(copy.Transform, scene: null);
        return copy;
    }

    // Those who subscribed to a live component's events meant that one, and its own hooks will subscribe again.
    private void CopyFields(object clone, bool dropSubscribers = false)
    {
        // The clone is shallow at this point, so each field read here still holds the original's
        // reference.
        var plan = CopyPlan.Of(clone.GetType());
        foreach (var field in plan.References)
            field.SetValue(clone, dropSubscribers && plan.Events.Contains(field) ? null : Translate(field.GetValue(clone)));
        plan.ResetTransients(clone);
    }

    private object? Translate(object? original)
    {
        if (original == null)
            return null;
        // The map comes before the treatment by type, so whatever has been copied already leads to
        // its one copy.
        if (m_Copies.TryGetValue(original, out var known))
            return known;
        return CopyPlan.Of(original.GetType()).Treatment switch
        {
            CopyTreatment.Share => original,
            CopyTreatment.Drop => null,
            CopyTreatment.Retarget => Retarget((Delegate)original),
            CopyTreatment.CopyElements => CopyElements((Array)original),
            CopyTreatment.Rehash => Rehash((IEnumerable)original),
            _ => CopyObject(original),
        };
    }

    private object CopyObject(object original)
    {
        var clone = m_Copies[original] = s_Clone(original);
        CopyFields(clone);
        return clone;
    }

    private Array CopyElements(Array original)
    {
        var clone = (Array)original.Clone();
        m_Copies[original] = clone;
        if (clone.Rank == 1 && CopyPlan.MayHoldReferences(clone.GetType().GetElementType()!))
        {
            // An array that holds the same copied object twice ends with one copy in both places,
            // since the second look finds it in the map.
            for (var i = 0; i < clone.Length; i++)
                clone.SetValue(Translate(clone.GetValue(i)), i);
        }
        return clone;
    }

    // A copied key has another hash code, so sets and dictionaries are filled anew.
    private object Rehash(IEnumerable original)
    {
        var type = original.GetType();
        var comparer = type.GetProperty("Comparer")!;
        // The new collection shares the original's comparer and is in the map while still empty,
        // so an item that refers back to the collection finds it.
        var clone = m_Copies[original] = type.GetConstructor([comparer.PropertyType])!.Invoke([comparer.GetValue(original)]);
        if (original is IDictionary dictionary)
        {
            foreach (DictionaryEntry entry in dictionary)
                ((IDictionary)clone).Add(Translate(entry.Key)!, Translate(entry.Value));
            return clone;
        }
        foreach (var item in original)
            type.GetMethod("Add")!.Invoke(clone, [Translate(item)]);
        return clone;
    }

    private Delegate Retarget(Delegate original)
    {
        // A combined delegate is split, so that each listener gets its own target, and joined
        // again in the same order.
        if (!original.HasSingleTarget)
            return Delegate.Combine([.. original.GetInvocationList().Select(Retarget)])!;
        var target = Translate(original.Target);
        // A static method has no target, and a shared target translates to itself; both keep the
        // original delegate.
        return target == null || target == original.Target
            ? original
            : original.Method.CreateDelegate(original.GetType(), target);
    }
}
