/*
 * Keeps handlers in an array that is replaced, not altered, on every change. Invoke runs through
 * Each, which walks the array it started with, so a handler added meanwhile waits for the next
 * call.
 */
namespace Zund.Engine;

/// <summary>Handlers without duplicates, which may be added and removed while they run.</summary>
public abstract class ListenerList<THandler>
    where THandler : Delegate
{
    private THandler[] _handlers = [];

    public int Count => _handlers.Length;

    public void Add(THandler handler)
    {
        if (!_handlers.Contains(handler))
            _handlers = [.. _handlers, handler];
    }

    public void Remove(THandler handler) => _handlers = [.. _handlers.Where(other => !other.Equals(handler))];

    public void Clear() => _handlers = [];

    /// <summary>Makes this the only handler.</summary>
    public void Set(THandler handler) => _handlers = [handler];

    protected void Each(Action<THandler> call)
    {
        foreach (var handler in _handlers)
        {
            // Looks in the current array, so a handler removed by an earlier one in this round is
            // skipped.
            if (_handlers.Contains(handler))
                call(handler);
        }
    }
}

public sealed class Listeners : ListenerList<Action>
{
    public void Invoke() => Each(handler => handler());
}

public sealed class Listeners<T> : ListenerList<Action<T>>
{
    public void Invoke(T value) => Each(handler => handler(value));
}
