namespace Vantrel.App;

/// <summary>The state of each reward task. Saved and sent as JSON, so names and order are fixed.</summary>
public sealed class RewardStatus
{
    public Status task1, task2, task3, task4, task5, task6, task7, task8, task9, task10, task11, task12;

    public enum Status
    {
        NotComplete,
        Complete,
        Collected,
    }

    /// <summary>The state of the task with this key, 0 to 11.</summary>
    public ref Status Of(int key)
    {
        switch (key)
        {
            case 0: return ref task1;
            case 1: return ref task2;
            case 2: return ref task3;
            case 3: return ref task4;
            case 4: return ref task5;
            case 5: return ref task6;
            case 6: return ref task7;
            case 7: return ref task8;
            case 8: return ref task9;
            case 9: return ref task10;
            case 10: return ref task11;
            case 11: return ref task12;
            default: throw new ArgumentOutOfRangeException(nameof(key), key, "There is no such reward task.");
        }
    }
}
