/*
 * Plays the allied lords who ask the player for help in return. When HelpArea raises
 * HelpCompleted, AskInReturn adds one random lord's castle upgrade to the open list and pushes it.
 * The initial state carries the whole list, so the client starts from it and follows the pushes.
 * Help removes the requests that the player answered and pushes each one again with the player as
 * its helper.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Construction;

/// <summary>The help that the player gives. An allied lord's request is open until the player has answered it.</summary>
public sealed class AllyRequestsArea : Area
{
    public sealed record AllyRequest(int UserId, string PlayerName, string Type, int What, int Level, int Helps);

    public sealed class AllyRequests
    {
        public List<AllyRequest> Open { get; init; } = [];
    }

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.helpAll", Help);
        on.Event<HelpCompleted>((player, _) => AskInReturn(player));
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        if (player.Get<Membership>().IsMember())
            state["helpsRequested"] = Wire.ToJson(player.Get<AllyRequests>().Open.Select(ask => Describe(ask)));
    }

    private static void AskInReturn(Player player)
    {
        var (world, open) = (player.World, player.Get<AllyRequests>().Open);
        var lords = HelpArea.AlliedLords(player);
        // Needs at least one allied lord, as Next(0) gives 0 and the index would fail. HelpArea
        // raises the event only after a lord has helped.
        var lord = world.Summary(lords[world.Random.Next(lords.Count)]);
        // One open request per lord keeps the pair of user id and type, which Help matches on,
        // unique.
        if (open.Exists(ask => ask.UserId == lord.Id))
            return;
        var helps = (int)BuildingTable.Of(BuildingType.Castle).StatAt(BuildingStat.MaxAllianceHelp, lord.CastleLevel);
        // A castle at level 7 asks for help towards 8; one at the highest level asks for that same
        // level.
        var level = Math.Min(lord.CastleLevel + 1, BuildingTable.Instance.MaxLevel);
        open.Add(new(lord.Id, lord.Name, "upgrade", (int)BuildingType.Castle, level, helps));
        player.Push("onHelpRequest", Describe(open[^1]));
    }

    /// <summary>A request that is no longer open is passed over: the player's list may be a moment behind.</summary>
    private static void Help(Request request)
    {
        var (player, open) = (request.Player, request.Player.Get<AllyRequests>().Open);
        Require(request.Has("helpRequests"));
        var answered = request.Objects("helpRequests").Select(ask => (ask.Int("userId"), ask.Text("type"))).ToHashSet();
        Require(player.Get<Membership>().IsMember(), "ServerNoAlliance");

        // FindAll copies the matches, so the loop can remove from the open list.
        foreach (var ask in open.FindAll(ask => answered.Contains((ask.UserId, ask.Type))))
        {
            open.Remove(ask);
            player.Push("onHelpRequest", Describe(ask, player.Id));
        }
    }

    private static JsonObject Describe(AllyRequest ask, params int[] helperIds) =>
        new JsonObject
        {
            ["helps_requested"] = ask.Helps,
            ["helps_received"] = helperIds.Length,
            ["helpers"] = Wire.ToJson(helperIds.ToDictionary(id => id, _ => true)),
        }.Merge(ask);
}
