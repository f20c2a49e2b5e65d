namespace tovo.Tutorial;

/// <summary>
/// Sends its event when the quest is completed, or was the last to be. It finishes at once, so its state needs another
/// action, or no transition on finishing.
/// </summary>
public sealed class WatchCompletedQuest : StateAction
{
    private IDisposable? _disposable;

    public int questId { get; init; }
    public string? sendEvent { get; init; }

    protected override void OnEnter()
    {
        _disposable = GameManager.CompletedQuest.Where(id => id == questId).SubscribeGuarded(_ => Send(sendEvent));
        Finish();
    }

    protected override void OnExit() => _disposable?.Dispose();
}
