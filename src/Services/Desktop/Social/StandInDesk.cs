namespace Zund.Services;

/// <summary>
/// Where the stand-ins of the social services meet the game, which draws the <see cref="Current"/> sheet and calls
/// <see cref="Deliver"/> once a frame. For the main thread only.
/// </summary>
public sealed class StandInDesk : IShareSheet
{
    private readonly Queue<StandInSheet> _sheets = [];
    private readonly Queue<Action> _completions = [];

    public StandInSheet? Current => _sheets.TryPeek(out var sheet) ? sheet : null;

    public void Share(string body, string mimeType) => Show(new StandInSheet.Share(body));

    /// <summary>Closes the current sheet with the number of the choice made, or with none.</summary>
    public void Answer(int? choice = null)
    {
        if (_sheets.TryDequeue(out var sheet))
            Later(() => sheet.Answered?.Invoke(choice));
    }

    public void Deliver()
    {
        for (var waiting = _completions.Count; waiting > 0; waiting--)
            _completions.Dequeue()();
    }

    internal void Show(StandInSheet sheet) => _sheets.Enqueue(sheet);

    internal void Later(Action completion) => _completions.Enqueue(completion);
}
