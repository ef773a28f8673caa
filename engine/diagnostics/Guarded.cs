namespace Vantrel.Engine;

/// <summary>Calls into game code so that an exception is logged with its source and stops nothing else.</summary>
public static class Guarded
{
    public static void Call(Action action, object? source) => Call(static action => action(), action, source);

    public static void Call<T>(Action<T> action, T argument, object? source)
    {
        try
        {
            action(argument);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, source);
        }
    }
}
