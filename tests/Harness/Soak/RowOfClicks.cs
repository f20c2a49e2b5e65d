namespace Zund.Harness;

/// <summary>
/// Clicks in one place, and fails when one is swallowed that was meant for what lies there, or when the row costs the player
/// anything but what it began with.
/// </summary>
internal sealed class RowOfClicks : IDisposable
{
    private const int FramesPerSecond = 10;

    private readonly Play _game;
    private readonly double _pause;
    private readonly int _playerId;
    private readonly List<IDisposable> _listening;

    /// <summary>A log-in carries out the orders whose answers were lost, whatever is clicked meanwhile.</summary>
    private bool _isLoggedIn = GameManager.Instance.IsLoggedIn;
    private Button? _clicked;
    private string _last = "";
    private string _paidFor = "";

    public RowOfClicks(Play game, double pause)
    {
        (_game, _pause, _playerId) = (game, pause, game.PlayerId);
        _listening =
        [
            Button.AnyClicked.Subscribe(button => _clicked = button),
            GameManager.LoggingIn.Subscribe(() => _isLoggedIn = false),
        ];
    }

    public void Click(Vector2 point)
    {
        var button = HitTest.Receiver(HitTest.At(point))?.Get<Button>();
        var (name, stake, isUsable) = (NameOf(button?.Node), button?.Stake, button?.IsUsable == true);
        var (before, isStray) = (Purse(), Pointer.IsSurprised);
        _clicked = null;
        _game.PressAt(point);
        // It may close or move away before the release, which then clicks on nothing.
        isUsable &= button?.IsUsable == true && HitTest.Receiver(HitTest.At(point)) == button.Node;
        Input.ReleasePointer();
        _game.Frames((int)Math.Round(_pause * FramesPerSecond), FramesPerSecond);

        if (button == null)
            _last = "";
        var counted = isUsable && _clicked == button;
        if (isUsable && !counted && !isStray && (name == _last || (stake == Stake.None && _pause > 0.4)))
            throw new PlayException($"A click was swallowed on {name}");
        if (!counted)
            return;
        _last = name;
        if (stake == Stake.Payment && _pause < 1.1 && _paidFor != "" && _paidFor != name)
            throw new PlayException($"A row of clicks paid for {_paidFor} and then for {name}");
        if (stake == Stake.Payment)
            _paidFor = name;
        else if (_isLoggedIn && stake == Stake.None && Losses(before, Purse()) is { Length: > 0 } losses)
            throw new PlayException($"{name} cost {losses}, but is not marked as spending");
    }

    public void Dispose() => _listening.ForEach(it => it.Dispose());

    /// <summary>With what its page is about, and without the boxes that only lay out.</summary>
    private static string NameOf(Node? node) =>
        string.Join(
            "/",
            Sight
                .Upwards(node)
                .Where(above => above.Name is not ("Row" or "Column" or "Stack"))
                .Select(above => above.Name + above.Widget.Topic?.Text)
                .Reverse()
        );

    // A click may log the client out.
    private Holdings Purse() => _game.Server.With(any => Holdings.Of(any.World.FindPlayer(_playerId)!));

    private static string Losses(Holdings before, Holdings after) =>
        string.Join(
            ", ",
            before
                .Where(stock =>
                    stock.Key.Kind is Goods.Gold or Goods.Items && after.GetValueOrDefault(stock.Key) < stock.Value
                )
                .Select(stock => stock.Key.Name)
        );
}
