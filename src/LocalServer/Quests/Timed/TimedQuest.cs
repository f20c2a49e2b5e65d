/*
 * Pairs a timed quest's fixed terms with its changing status, and describes both for the client.
 */
namespace Zund.LocalServer.Quests;

/// <param name="Rarity">From 1, basic, to 6, legendary.</param>
public sealed record TimedQuest(int Id, int Rarity, int Seconds, Reward Reward)
{
    public enum Stage
    {
        Available,
        Started,
        Completed,
    }

    /// <summary>
    /// A new quest is Available because that is the enum's zero value, so it must stay first.
    /// </summary>
    public Stage Status { get; set; }

    public object Describe() =>
        new
        {
            Id,
            typeId = Rarity,
            timeNeeded = Seconds,
            status = Goal.WordFor(Status),
            rewards = Reward.Describe(),
        };
}
