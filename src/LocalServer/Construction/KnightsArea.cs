/*
 * Hires knights for gold and grants a knight's bonus while the hire lasts. The running timer is
 * the whole record of a hire: Hire starts it with the knight's id, and Bonuses and the initial
 * state read it back.
 */
namespace Zund.LocalServer.Construction;

/// <summary>Mercenary knights. A hire is a timer whose id is the knight's, and only one runs at a time.</summary>
public sealed class KnightsArea : Area
{
    private const string HireTimer = "knight";

    private static Dictionary<int, TavernTable.Knight> Knights => TavernTable.Instance.Knights;

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.hireKnight", Hire);
        // Nothing is left to undo at the end, because the bonus is read from the running timer and
        // goes with it.
        on.Timer(HireTimer, finished: (_, _) => { });
    }

    public override void Configure(JsonObject config) => config.Merge(new { knights = Knights });

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state["knights"] = Wire.ToJson(
            player.Timers.All(HireTimer).Select(hire => new { hire.Id, finishAt = hire.EndsAt })
        );

    public override IEnumerable<KeyValuePair<BonusType, int>> Bonuses(Player player) =>
        from hire in player.Timers.All(HireTimer)
        let knight = Knights[(int)hire.Id]
        select KeyValuePair.Create(knight.BonusType, knight.BonusValue);

    private static void Hire(Request request)
    {
        var (player, id) = (request.Player, request.Int("knightId"));
        Require(Knights.ContainsKey(id));
        // Any running hire blocks a new one, whichever knight it is for, and is checked before
        // gold is taken.
        Require(player.Timers.All(HireTimer).Count == 0, "ServerAlreadyInProgress");
        player.Wallet.SpendGold(Knights[id].Cost);
        player.Timers.Start(HireTimer, TimeSpan.FromMinutes(Knights[id].Duration), id: id);
    }
}
