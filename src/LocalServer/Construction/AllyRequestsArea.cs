using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Construction;

/// <summary>The help that the player gives. A simulated ally's request is open until the player has answered it.</summary>
public sealed class AllyRequestsArea : Area
{
    // Far above the ids of real players.
    private const int FirstAllyId = 1_000_000_001;

    public sealed record AllyRequest(int UserId, string PlayerName, string Type, int What, int Level);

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
        var (open, allies) = (player.Get<AllyRequests>().Open, HelpTable.Instance.Allies);
        var ally = player.World.Random.Next(allies.Length);
        if (open.Exists(ask => ask.UserId == FirstAllyId + ally))
            return;
        var level = player.Get<Town>().CastleLevel;
        open.Add(new(FirstAllyId + ally, allies[ally], "upgrade", (int)BuildingType.Castle, level));
        player.Push("onHelpRequest", Describe(open[^1]));
    }

    /// <summary>A request that is no longer open is passed over: the player's list may be a moment behind.</summary>
    private static void Help(Request request)
    {
        var (player, open) = (request.Player, request.Player.Get<AllyRequests>().Open);
        Require(request.Has("helpRequests"));
        var answered = request.Objects("helpRequests").Select(ask => (ask.Int("userId"), ask.Text("type"))).ToHashSet();
        Require(player.Get<Membership>().IsMember(), "ServerNoAlliance");

        foreach (var ask in open.FindAll(ask => answered.Contains((ask.UserId, ask.Type))))
        {
            open.Remove(ask);
            player.Push("onHelpRequest", Describe(ask, player.Id));
        }
    }

    private static JsonObject Describe(AllyRequest ask, params int[] helperIds) =>
        new JsonObject
        {
            ["helps_requested"] = HelpTable.Instance.Allies.Length,
            ["helps_received"] = helperIds.Length,
            ["helpers"] = Wire.ToJson(helperIds.ToDictionary(id => id, _ => true)),
        }.Merge(ask);
}
