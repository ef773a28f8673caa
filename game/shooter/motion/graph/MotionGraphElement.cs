using System.Collections;
using System.Reflection;

namespace Vantrel.Shooter;

/// <summary>
/// The base of everything a motion graph is made of. An element's internal fields are its settings: a character's copy
/// of the graph takes them over, pointed at the copied neighbours. Private fields are run-time state and start fresh.
/// </summary>
public abstract class MotionGraphElement : Asset, IMotionGraphElement
{
    private static readonly Dictionary<Type, FieldInfo[]> s_Settings = [];

    /// <summary>Brings the settings into their ranges. Runs on the authored graph, before any copy is made.</summary>
    public virtual void Validate() { }

    public void CheckReferences(IMotionGraphMap map)
    {
        foreach (var setting in Settings())
            setting.SetValue(this, Rebound(setting.GetValue(this), map));
    }

    /// <summary>A new element with the same name and settings, which still refer to the original's neighbours.</summary>
    internal MotionGraphElement Copy()
    {
        var copy = (MotionGraphElement)Activator.CreateInstance(GetType())!;
        copy.Name = Name;
        foreach (var setting in Settings())
            setting.SetValue(copy, setting.GetValue(this));

        return copy;
    }

    private FieldInfo[] Settings()
    {
        if (!s_Settings.TryGetValue(GetType(), out var settings))
        {
            var fields = GetType().GetFields(BindingFlags.Instance | BindingFlags.NonPublic);
            s_Settings[GetType()] = settings = Array.FindAll(fields, field => field.IsAssembly);
        }

        return settings;
    }

    private static object? Rebound(object? setting, IMotionGraphMap map)
    {
        switch (setting)
        {
            case MotionGraphElement element:
                return map.Swap(element);
            case IMotionDataReference reference:
                reference.CheckReference(map);
                return reference;
            case IList list when list.GetType().IsGenericType:
                var copies = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list)
                    copies.Add(Rebound(item, map));

                return copies;
            default:
                return setting;
        }
    }
}
