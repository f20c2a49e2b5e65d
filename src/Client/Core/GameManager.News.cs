namespace tovo.Core;

// Tells whatever shows the player's state when that has changed.
public partial class GameManager
{
    private bool _hasNews;
    private int _inForce;

    /// <summary>
    /// The state may have changed: once in a frame at most, when all that has arrived is taken in. It waits while the
    /// player holds a button or a slider down. Views follow it with <see cref="View.KeepUpToDate"/>.
    /// </summary>
    public static Signal StateChanged { get; } = new();

    /// <summary>A push or a reply is being taken in.</summary>
    internal void NoteNews() => _hasNews = true;

    protected override void OnEnabled() => Repeat(NoteWhatRanOut, refreshInterval, refreshInterval);

    protected override void OnLateUpdate()
    {
        if (!_hasNews || WaitingTasks > 0 || Pointer.IsDown || !IsLoggedIn)
            return;
        _hasNews = false;
        StateChanged.Fire();
    }

    // No message tells of it.
    private void NoteWhatRanOut()
    {
        if (!IsLoggedIn)
            return;
        var inForce = Game.Instance.CountInForce();
        _hasNews |= inForce != _inForce;
        _inForce = inForce;
    }
}
