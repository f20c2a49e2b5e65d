using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Quests;

/// <param name="Chests">Amounts by item id, under the points that open each chest.</param>
public sealed record DailyTaskTable(
    Curve Resources,
    DailyTaskTable.Row[] Tasks,
    Dictionary<int, Dictionary<int, int>> Chests
)
{
    private const int KindsOfResource = 2;
    private const double UsualPoints = 10;

    /// <param name="Whats">One of them is asked for each day, in turn.</param>
    /// <param name="Amount">By castle level; the task is not set below the first.</param>
    public sealed record Row(string Type, string[] Whats, int Points, Curve Amount);

    public static DailyTaskTable Instance { get; } = Tables.Load<DailyTaskTable>("daily-tasks");

    public DailyAgenda AgendaFor(Player player)
    {
        var (town, day) = (player.Get<Town>(), DateOnly.FromDateTime(player.Now.UtcDateTime).DayNumber);
        var level = town.CastleLevel;
        return new() { Tasks = [.. Tasks.Select(Task).Where(task => task.Goal.HowMany > 0 && IsPossible(task))] };

        bool IsPossible(DailyTask task) =>
            task.Goal.Type switch
            {
                "upgrade" => town.CanGrow,
                "research" => town.CanLearn(ResearchTable.Of(player.World)),
                _ => true,
            };

        // Nobody can use the lord's items while commanders lead, or once he has risen as far as he can.
        string InTurn(string[] whats) =>
            whats[day % whats.Length] is var what
            && what == "lordXp"
            && (player.World.CommandersLead() || player.BarToXp() != null)
                ? whats[0]
                : what;

        DailyTask Task(Row row, int index) =>
            new(
                index + 1,
                new Goal(row.Type, InTurn(row.Whats), HowMany: row.Amount.RoundAt(level)),
                row.Points,
                new Reward
                {
                    Resources = Reward.SomeResources(
                        Resources,
                        level,
                        row.Points / UsualPoints,
                        day + index,
                        KindsOfResource
                    ),
                }
            );
    }

    /// <summary>Null where there is no chest.</summary>
    public Reward? ChestAt(int points) => Chests.TryGetValue(points, out var items) ? new() { Items = items } : null;
}
