namespace tovo.UI;

/// <summary>
/// A window, row or other piece of interface whose widgets come from <see cref="Build"/>, kept in the class's
/// ".Layout.cs" file. They are built as the component is added, so a view can be filled before it is shown.
/// </summary>
public abstract class View : Component
{
    private const int MostAsked = 3;

    private List<Action>? _kept;
    private int _asked;

    protected abstract Node Build();

    protected override void OnAttached() => Node.AddChild(Build());

    /// <summary>
    /// Fills the view now, and again whenever the player's state has changed, until it is hidden. Call it from
    /// <see cref="Component.OnEnabled"/>, or on a named screen from <see cref="BaseScreen.OnShow"/>.
    /// </summary>
    /// <param name="fill">
    /// Shows what there is, and leaves alone what the player has chosen, typed and scrolled. It must not ask the server,
    /// whose answer would be the next change.
    /// </param>
    protected void KeepUpToDate(Action fill)
    {
        FillFrom(fill);
        if (_kept?.Contains(fill) == true)
            return;
        (_kept ??= []).Add(fill);
        WhileEnabled(GameManager.StateChanged.Subscribe(BringUpToDate));
        WhileEnabled(Disposable.Create(() => _kept.Remove(fill)));

        // Another view's turn may just have taken this one away.
        void BringUpToDate()
        {
            if (IsActiveAndEnabled)
                Stage.Guard(() => Navigator.KeepPlace(Node, () => FillFrom(fill)));
        }
    }

    // A part that it shows for the first time may well have something to ask.
    private void FillFrom(Action fill)
    {
        var sent = RequestManager.Sent;
        fill();
        _asked = RequestManager.Sent == sent ? 0 : _asked + 1;
        if (_asked == MostAsked)
            Log.Error("{View} asks the server each time it is brought up to date", GetType().Name);
    }
}
