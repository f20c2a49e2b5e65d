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
    private readonly IDisposable _listening;
    private Button? _clicked;
    private string _last = "";
    private string _paidFor = "";

    public RowOfClicks(Play game, double pause)
    {
        (_game, _pause) = (game, pause);
        _listening = Button.AnyClicked.Subscribe(button => _clicked = button);
    }

    public void Click(Vector2 point)
    {
        var button = HitTest.Receiver(HitTest.At(point))?.Get<Button>();
        var (name, stake, isUsable) = (button?.Node.Path ?? "", button?.Stake, button?.IsUsable == true);
        var before = _game.OnServer(Holdings.Of);
        _clicked = null;
        _game.PressAt(point);
        Input.ReleasePointer();
        _game.Frames((int)Math.Round(_pause * FramesPerSecond), FramesPerSecond);

        var counted = isUsable && _clicked == button;
        if (isUsable && !counted && (name == _last || (stake == Stake.None && _pause > 0.4)))
            throw new PlayException($"A click was swallowed on {name}");
        if (!counted)
            return;
        _last = name;
        if (stake == Stake.Payment && _pause < 1.1 && _paidFor != "" && _paidFor != name)
            throw new PlayException($"A row of clicks paid for {_paidFor} and then for {name}");
        if (stake == Stake.Payment)
            _paidFor = name;
        else if (stake == Stake.None && Losses(before, _game.OnServer(Holdings.Of)) is { Length: > 0 } losses)
            throw new PlayException($"{name} cost {losses}, but is not marked as spending");
    }

    public void Dispose() => _listening.Dispose();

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
