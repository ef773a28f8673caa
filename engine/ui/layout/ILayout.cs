namespace Vantrel.Engine;

/// <summary>A component that sizes its object or places its children. Children are arranged first, before each drawing.</summary>
public interface ILayout
{
    void Arrange();
}
