namespace Vantrel.Engine;

/// <summary>
/// The listeners of a wired event: first those that scene code has wired, which copies inherit, then those that
/// running code has added. A change while the event is being raised counts from the next time.
/// </summary>
public abstract class WiredListeners<TListener> where TListener : Delegate
{
    private TListener[] m_Wired = [];
    [Transient] private TListener[] m_Added = [];

    public bool HasListeners => m_Wired.Length + m_Added.Length > 0;

    /// <summary>For scene code: the listener is part of the template, and in a copy it calls the copy.</summary>
    public void Wire(TListener listener) => m_Wired = [.. m_Wired, listener];

    /// <summary>For running code: the listener belongs to this instance only.</summary>
    public void Add(TListener listener) => m_Added = [.. m_Added, listener];

    public void Remove(TListener listener) => m_Added = Array.FindAll(m_Added, other => !other.Equals(listener));

    private protected void Raise<TArguments>(TArguments arguments, Action<TListener, TArguments> call)
    {
        var (wired, added) = (m_Wired, m_Added);
        for (var i = 0; i < wired.Length + added.Length; i++)
        {
            var listener = i < wired.Length ? wired[i] : added[i - wired.Length];
            try
            {
                if (listener.Target is not SceneElement { IsDestroyed: true })
                    call(listener, arguments);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, listener.Target);
            }
        }
    }
}

/// <summary>An event that a scene can wire. A listener that throws is logged and stops no other.</summary>
public sealed class WiredEvent : WiredListeners<Action>
{
    public void Raise() => Raise(0, static (listener, _) => listener());
}

/// <inheritdoc cref="WiredEvent"/>
public sealed class WiredEvent<T> : WiredListeners<Action<T>>
{
    public void Raise(T value) => Raise(value, static (listener, value) => listener(value));
}

/// <inheritdoc cref="WiredEvent"/>
public sealed class WiredEvent<T1, T2, T3> : WiredListeners<Action<T1, T2, T3>>
{
    public void Raise(T1 first, T2 second, T3 third) =>
        Raise((first, second, third), static (listener, all) => listener(all.first, all.second, all.third));
}
