namespace tovo.Core;

/// <summary>Work handed over from any thread, which its owner runs one task a frame.</summary>
public sealed class MainThreadQueue
{
    public const int Capacity = 100;

    private readonly Lock _queueLock = new();
    private readonly Queue<Task> _tasks = [];

    public int Count
    {
        get
        {
            lock (_queueLock)
                return _tasks.Count;
        }
    }

    /// <summary>False when the queue is full and the task is dropped.</summary>
    public bool TryAdd(Task task)
    {
        lock (_queueLock)
        {
            if (_tasks.Count >= Capacity)
                return false;
            _tasks.Enqueue(task);
            return true;
        }
    }

    public void Clear()
    {
        lock (_queueLock)
            _tasks.Clear();
    }

    public void RunNext()
    {
        Task? task;
        lock (_queueLock)
            _tasks.TryDequeue(out task);
        task?.Invoke();
    }
}
