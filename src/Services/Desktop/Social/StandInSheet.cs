namespace Zund.Services;

/// <summary>What a stand-in shows where a phone would show the service's own dialog.</summary>
public abstract record StandInSheet
{
    /// <summary>
    /// Runs on a later Deliver, with null when the sheet was closed without a choice. It stays
    /// unset where no answer is needed.
    /// </summary>
    internal Action<int?>? Answered { get; init; }

    public sealed record Picker(bool IsGamesService, IReadOnlyList<LocalPerson> People) : StandInSheet;

    public sealed record Invitation(string Title, string Message, int Recipients) : StandInSheet;

    public sealed record Achievements(IReadOnlySet<string> Unlocked) : StandInSheet;

    public sealed record Leaderboards(
        IReadOnlyList<(LocalPerson Person, IReadOnlyDictionary<string, long> Scores)> Rows
    ) : StandInSheet;

    public sealed record Video(int Seconds) : StandInSheet;

    public sealed record Share(string Text) : StandInSheet;
}
