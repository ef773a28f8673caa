namespace Vantrel.Engine;

/// <summary>
/// Orders the created, first-frame, step, frame and late hooks of a component type: lower runs earlier, the default is 0.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RunOrderAttribute(int order) : Attribute
{
    public int Order => order;
}
