/*
 * Keeps track of which knights can be hired and which one is, and ends a hire when its time is up.
 * LoadKnightConfig has to fill the knights before LoadHiredKnights runs, since hires with an
 * unknown id are skipped. Stored hires and newly accepted ones both end in EnlistKnight, which
 * marks the knight, starts its countdown and raises UpdateKnight.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Raised when a knight is hired or leaves.</summary>
    public static Signal UpdateKnight { get; } = new();

    /// <summary>Does not check the gold. The callback is told whether the server agreed.</summary>
    public void HireKnight(Knight knight, Action<bool> finished) =>
        Server.Ask(
            this,
            response => m_RequestManager.HireKnight(knight.ID, response),
            accepted: _ => EnlistKnight(knight, Utils.ServerNow.AddMinutes(knight.Duration)),
            refused: Server.Explain,
            answered: finished
        );

    private static void LoadKnightConfig(JsonNode config)
    {
        // An id that is already known gets a new Knight object, which starts out as not hired.
        foreach (var (id, json) in config.GetValue("knights").NumberedMembers())
            Game.Instance.Knights[(uint)id] = new Knight((uint)id, json);
    }

    private void LoadHiredKnights(JsonNode? hires)
    {
        // If a hire has no readable end, the knight's present ExpireTime is kept.
        foreach (var hire in hires.Elements())
            if (Game.Instance.Knights.TryGetValue(hire.UInt("id"), out var knight))
                EnlistKnight(knight, Utils.GetDateValue(hire.GetValue("finishAt")) ?? knight.ExpireTime);
    }

    private void EnlistKnight(Knight knight, DateTime until)
    {
        (knight.IsHired, knight.ExpireTime) = (true, until);
        StartRoutine(DismissWhenDue(knight));
        UpdateKnight.Fire();
    }

    private static IEnumerator DismissWhenDue(Knight knight)
    {
        var second = Wait.Seconds(1);
        // Waits first and checks afterwards, so a hire ends at the first check at or past its due
        // time. ExpireTime is read anew at each check, so a later end prolongs the wait.
        do yield return second;
        while (Utils.ServerNow < knight.ExpireTime);
        knight.IsHired = false;
        UpdateKnight.Fire();
    }
}
