namespace tovo.Core;

public partial class GameManager
{
    internal PushBacklog Pushes => field ??= new(TaskQueue);

    /// <summary>Handles a push on the main thread through the task queue: in order of arrival, one a frame.</summary>
    private void OnPush(string eventName, Action<JsonNode?> handler) => Bind(eventName, handler, Pushes.Add);

    /// <summary>Handles a push on the main thread at the next opportunity, ahead of any waiting tasks.</summary>
    private void OnPushDirect(string eventName, Action<JsonNode?> handler) =>
        Bind(eventName, handler, task => MainThread.Post(task.Invoke));

    /// <summary>As directly, but still in order of arrival, by hurrying all that came before it and waits.</summary>
    private void OnPushInTurn(string eventName, Action<JsonNode?> handler) =>
        Bind(
            eventName,
            handler,
            task =>
            {
                Pushes.Add(task);
                var arrived = Pushes.Arrived;
                MainThread.Post(() => Pushes.FinishUpTo(arrived));
            }
        );

    /// <summary>A push that is still on its way when the state is reset belongs to a player who has gone.</summary>
    private void Bind(string eventName, Action<JsonNode?> handler, Action<Task> handOver)
    {
        var boundAt = Resets;
        m_RequestManager.On(
            eventName,
            body =>
            {
                var arrived = Clock.UtcNow;
                body.BuildAll();
                handOver(() =>
                {
                    if (boundAt != Resets)
                        return;
                    body.RunOnSince(arrived);
                    NoteNews();
                    handler(body);
                });
            }
        );
    }
}
