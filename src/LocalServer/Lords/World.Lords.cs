namespace Zund.LocalServer;

public sealed partial class World
{
    /// <summary>False in most scenarios: lords then start nothing, but still answer what is asked of them.</summary>
    public bool LordsAct => Loop.LordsAct;

    public bool IsLord(int id) => Loop.Roster.Find(id) is not null;

    /// <summary>Any one of the lords who fit, ready to act; null when none does.</summary>
    public Player? DrawLord(Func<PlayerSummary, bool> fits) =>
        Lords.Where(lord => !lord.Castle.IsInArena && fits(lord)).ToList() is { Count: > 0 } lords
            ? GetPlayer(lords[Random.Next(lords.Count)].Id)
            : null;
}
