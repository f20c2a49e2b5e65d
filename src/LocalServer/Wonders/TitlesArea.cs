/*
 * Connects the court titles to the rest of the server. Register binds the routes, the lapse timer
 * and the events that concern a king; the overrides add titles to the configuration, the user
 * record and a player's bonuses. Who holds what is kept in each kingdom's Court and changed
 * through Courts, while WonderTable says what a title gives.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Wonders;

/// <summary>The titles and their bonuses, and what a king gets and may not do.</summary>
public sealed class TitlesArea : Area
{
    /// <summary>The client's number for the production of every resource.</summary>
    private const int AllResources = -1;

    private static WonderTable Table => WonderTable.Instance;

    public override void Register(Registry on)
    {
        on.Route("city.wonderHandler.getTitles", List);
        on.Route(
            "city.wonderHandler.assignTitle",
            request =>
                request.Player.GrantTitle(request.Int("kingdomId"), request.Int("userId"), request.Int("titleId"))
        );
        on.WorldTimer(Courts.LapseTimer, Courts.Lapse);
        // A castle's Type serves here as its owner's player id.
        on.TileRecord(
            SiteKind.Castle,
            (view, castle, record) => record.Body["titles"] = Wire.ToJson(view.World.TitlesOf(castle.Type))
        );
        on.WorldEvent<KingsTaxLevied>(PayTheKing);
        // An objection that another listener has already raised is kept.
        on.Event<LeaveRequested>((player, leave) => leave.Objection ??= player.IsKing() ? LeaveRequested.IsKing : null);
        // The refusal stops a human king's peace shield; lords are exempt, even on the throne.
        on.Event<BoostStarted>(
            (player, boost) =>
                Require(
                    boost.Kind != BoostKind.PeaceShield || player.IsLord || !player.IsKing(),
                    "ErrorWonderKingCannotShield"
                )
        );
        on.LordDeed("grantTitle", every: TimeSpan.FromMinutes(25), Lords.Neighbours, HoldCourt);
    }

    /// <summary>
    /// Only the key for resource production is replaced, by -1; other bonuses keep their
    /// enumeration number.
    /// </summary>
    public override void Configure(JsonObject config) =>
        config["kingdomTitles"] = Wire.ToJson(
            Table.Titles.ToDictionary(
                title => title.Key,
                title =>
                    title.Value.ToDictionary(
                        bonus => bonus.Key == BonusType.ResourceProduction ? AllResources : (int)bonus.Key,
                        bonus => bonus.Value
                    )
            )
        );

    public override void DescribeUser(Player player, JsonObject user)
    {
        if (player.World.TitlesOf(player.Id) is { Count: > 0 } titles)
            user["titles"] = Wire.ToJson(titles);
    }

    /// <summary>
    /// Titles held in several kingdoms all count, so the same bonus type can occur more than once.
    /// </summary>
    public override IEnumerable<KeyValuePair<BonusType, int>> Bonuses(Player player) =>
        player.World.TitlesOf(player.Id).Values.SelectMany(title => Table.Titles[title]);

    private static object List(Request request)
    {
        var world = request.World;
        // A kingdom without a court gives an empty list. The acronym falls back to "" because null
        // members are left out of the JSON.
        return new
        {
            titles = from held in world.Peek<Court>(request.Int("kingdomId"))?.Holders ?? []
            let holder = world.Summary(held.Value)
            select new
            {
                titleId = held.Key,
                userId = holder.Id,
                userName = holder.Name,
                allianceAcronym = world.AcronymOf(holder) ?? "",
            },
        };
    }

    private static void PayTheKing(World world, KingsTaxLevied tax)
    {
        // An empty tax, or a throne with no player to be found for it, brings neither payment nor
        // report.
        if (
            tax.Resources.Values.Sum() == 0
            || world.FindPlayer(world.HolderOfTitle(tax.KingdomId, Court.King)) is not { } king
        )
            return;
        king.Wallet.Add(tax.Resources);
        king.FileReport("kingTax", new { tax.Resources });
    }

    /// <summary>A lord on the throne honours his allies, and is of two minds about everybody else.</summary>
    private static void HoldCourt(Player neighbour, Player human)
    {
        var (world, kingdomId) = (human.World, human.Profile.KingdomId);
        // Only a lord's court is played here; a human king grants titles through the route.
        if (world.FindSummary(world.HolderOfTitle(kingdomId, Court.King)) is not { IsLord: true } king)
            return;
        // The human is chosen one time in three, otherwise the neighbour.
        var subject = world.Summary(world.Random.Next(3) == 0 ? human.Id : neighbour.Id);
        var isHonour = king.IsAllyOf(subject) || world.Random.Next(2) == 0;
        // The comparison with FirstMockTitle comes first, then the match with isHonour: an honour
        // picks from titles below 10, mockery from 10 up. The king's own title is taken, so it
        // drops out.
        var free = Table
            .Titles.Keys.Where(title =>
                title < Court.FirstMockTitle == isHonour && world.HolderOfTitle(kingdomId, title) == 0
            )
            .ToList();
        // GrantTitle would refuse a subject who already has a title here, so that is ruled out
        // beforehand.
        if (free.Count > 0 && !world.TitlesOf(subject.Id).ContainsKey(kingdomId))
            world.GetPlayer(king.Id).GrantTitle(kingdomId, subject.Id, free[world.Random.Next(free.Count)]);
    }
}
