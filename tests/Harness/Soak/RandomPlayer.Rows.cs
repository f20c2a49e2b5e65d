namespace Zund.Harness;

// The mouse rests, and he clicks on and on.
internal sealed partial class RandomPlayer
{
    private void ClickInRow(Vector2 point, string what)
    {
        var (times, pause) = (_random.Next(3, 11), 0.3 + 1.3 * _random.NextDouble());
        // What is held stays so until the move ends, and no link is late for as long as a long row takes.
        if (Server.Lags)
            times = 3;
        Note($"click {times} times, {pause:0.0} s apart, on {what}");
        using var row = new RowOfClicks(_game, pause);
        // Else the first could be the second half of a double click.
        _game.Frames(4, perSecond: 10);
        for (var i = 0; i < times; i++)
            row.Click(point);
    }
}
