namespace Zund.LocalServer.Events;

/// <summary>One event of the calendar.</summary>
/// <param name="Activity">The client's word for what scores, such as "train".</param>
public sealed record ScoredEvent(EventKind Kind, string Activity, DateTimeOffset StartAt, int Days)
{
    /// <summary>Later events have higher ones.</summary>
    public int Id => (StartAt - DateTimeOffset.UnixEpoch).Days * 10 + (int)Kind;
    public DateTimeOffset FinishAt => StartAt.AddDays(Days);
    public bool RanksPlayers => Kind != EventKind.Alliance;
    public bool RanksAlliances => Kind != EventKind.Solo;
    public EventTable.Rule[] Rules => EventTable.Instance.Activities[Activity].Earn;

    /// <summary>The client's word for the kind, in pushes and reports.</summary>
    public string Scope =>
        Kind switch
        {
            EventKind.Solo => "solo",
            EventKind.Alliance => "alliance",
            EventKind.Kingdoms => "kvk",
            _ => "royale",
        };

    public bool RunsAt(DateTimeOffset now) => StartAt <= now && now < FinishAt;

    /// <summary>The points of a player's last prize.</summary>
    public long GoalIn(int league) => EventTable.Instance.Activities[Activity].DailyGoals[league] * Days;
}
