namespace Vantrel.Shooter;

/// <summary>A parameter that stays off for as long as anything blocks it.</summary>
public interface IBlockableParameter
{
    void AddBlocker();

    void RemoveBlocker();
}
