/*
 * Holds one task of a player's day; completion is worked out from Progress whenever it is asked
 * for, so there is no separate flag to keep in step.
 */
namespace Zund.LocalServer.Quests;

public sealed record DailyTask(int Id, Goal Goal, int Points, Reward Reward)
{
    /// <summary>Stops at the goal.</summary>
    public long Progress { get; set; }
    public bool IsCompleted => Progress >= Goal.HowMany;

    public object Describe() =>
        new
        {
            Id,
            Points,
            Progress,
            status = IsCompleted ? "completed" : "open",
            requirement = Goal,
            rewards = Reward.Describe(),
        };
}
