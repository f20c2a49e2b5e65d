/*
 * Connects the client's march orders, the march items and the march timers to the code that
 * carries them out. Start has Muster raise a new march and sends it, Redirect turns one that is
 * already out, and CallHome and Recall bring one back. What happens on arrival is up to the errand
 * registered for the march's type and the kind of site. Timers carry the id of their march, which
 * Of opens as an Expedition.
 */
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Items;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Marches;

/// <summary>The orders that a player gives to his marches, and the errands that need no other area.</summary>
public sealed class MarchesArea : Area
{
    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.startMarch", Start);
        on.Route("city.cityHandler.routeMarch", Redirect);
        on.Route("city.cityHandler.goHome", CallHome);
        // Each effect is registered twice, once for use outside the arena and once for use in it.
        foreach (var arena in (bool[])[false, true])
        {
            on.ItemEffect("marchRecall", Recall, arena: arena);
            on.ItemEffect("marchSpeedUp", SpeedUp, several: true, arena);
        }
        on.Event<BoostStarted>((player, _) => BoostGatherers(player));
        on.WorldEvent<SummaryChanged>(ShowHolder);
        on.WorldTimer(Expedition.TimerKind, (world, timer) => Of(world, timer).OnTimer());
        on.TimerFailed<World>(Expedition.TimerKind, (world, timer) => Of(world, timer).ComeHome());
        on.CellContent("marches", (view, cell) => MarchNews.Passing(view.World, cell));
        on.TileRecord(SiteKind.Field, Gathering.Show);
        RegisterErrands(on);
    }

    public override void Configure(JsonObject config) =>
        config.Merge(
            new
            {
                redirectMarchesFeature = true,
                tradeMarchBaseSpeed = MarchTable.Instance.TradeSpeed,
                attackableResourceTiles = Gathering.DescribeAttackable(),
            }
        );

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(MarchNews.DescribeAll(player)).Merge(new { incomingMarches = Warnings.DescribeAll(player) });

    /// <summary>
    /// Counts only the troops that are out on marches, and nothing at all while the player is in
    /// the arena.
    /// </summary>
    public override long Power(Player player) =>
        player.IsInArena() ? 0 : player.World.MarchesOf(player.Id).Sum(march => march.Troops.Power);

    private static Expedition Of(World world, GameTimer timer) => new(world, world.Find<March>(timer.Id)!);

    /// <summary>What he holds shows his name and his alliance, as his castle does.</summary>
    private static void ShowHolder(World world, SummaryChanged change)
    {
        var (before, after) = change;
        // Without an earlier summary the left side is a pair of nulls, which counts as a change. A
        // new avatar alone stops here, because neither name nor alliance differs.
        if ((before?.Name, before?.AllianceId) == (after.Name, after.AllianceId))
            return;
        foreach (var march in world.MarchesOf(after.Id).Where(march => march.IsHolding))
            world.Land.MarkChanged(march.Target);
    }

    private static void RegisterErrands(Registry on)
    {
        on.Errand(MarchType.Gather, SiteKind.Field, new Gathering());
        // An attack on a field has the same errand as gathering there.
        on.Errand(MarchType.Attack, SiteKind.Field, new Gathering());
        on.Errand(MarchType.Attack, SiteKind.Castle, new Siege());
        on.Errand(MarchType.Scout, SiteKind.Castle, new Scouting());
        on.Errand(MarchType.Scout, SiteKind.Field, new Scouting());
        // An explorer may be sent to the middle of a cell, whatever stands there, so no kind of
        // site is named.
        on.Errand(MarchType.Explore, site: null, new Exploring());
        on.Errand(MarchType.Trade, SiteKind.Castle, new Trading());
        on.Errand(MarchType.Reinforce, SiteKind.Castle, new Reinforcing());
    }

    private static void Start(Request request)
    {
        var type = ReadType(request);
        Muster.Raise(request.Player, type, request).Send(type, ReadTarget(request, type, "zoneId"));
    }

    private static void Redirect(Request request)
    {
        var (type, expedition) = (ReadType(request), ReadEntity(request));
        var march = expedition.March;
        // A rally and those who march in it move together, so none of them can be turned alone.
        var isOwnMaster = march.Phase != MarchPhase.Rallied && march.Type != MarchType.Rally;
        // A march keeps its nature when it turns: Gather may become Attack, but Scout may not,
        // since a scout has no troops to fight with. Caravans can't be turned at all.
        Require(
            isOwnMaster && !march.Type.IsTrading() && !type.IsTrading() && march.Type.IsScouting() == type.IsScouting(),
            "ServerMarchCannotTurn"
        );
        // This order calls the cell "zone" where startMarch calls it "zoneId".
        expedition.Send(type, ReadTarget(request, type, "zone"));
    }

    private static MarchType ReadType(Request request)
    {
        var type = request.Enum<MarchType>("type");
        // None and Rally have to be named because IsHomeward is false for both: Homeward turns
        // them into Return and ReturningAttack.
        Require(!type.IsHomeward() && type is not (MarchType.None or MarchType.Rally));
        return type;
    }

    /// <summary>
    /// An explorer may be given a cell instead of a tile, and then heads for the cell's middle.
    /// </summary>
    private static Tile ReadTarget(Request request, MarchType type, string cellKey) =>
        type == MarchType.Explore && request.Has(cellKey)
            ? Cell.FromId(request.Int(cellKey, max: Cell.MaxId)).Origin.Offset(Cell.Side / 2, Cell.Side / 2)
            : Tile.Read(request, "finishCoordinateX", "finishCoordinateY");

    /// <summary>The client knows reinforcements by where they stand, and all else by its own id.</summary>
    private static Expedition ReadEntity(Request request)
    {
        // A rally's row of the client's panel names nothing.
        Require(request.Has("entity"), "ServerMarchCannotTurn");
        var (player, id) = (request.Player, request.Long("entityId"));
        if (request.Text("entity") != "reinforcements")
            return player.OwnExpedition(id);
        var garrison = request
            .World.MarchesOf(player.Id)
            .Find(march =>
                march.Phase == MarchPhase.Garrisoned && (march.TargetPlayerId == id || march.Target.Id == id)
            );
        // When no garrison matches, 0 is passed on, which is no march's id, as Muster adds FirstId
        // to each.
        return player.OwnExpedition(garrison?.Id ?? 0);
    }

    private static void CallHome(Request request)
    {
        var expedition = request.Player.OwnExpedition(request.Long("gatheringId"));
        // The id may also be that of a garrison, despite its key. A march on the move is refused
        // here; turning it back takes the recall item.
        Require(expedition.March.IsHolding, "ServerNoSuchTarget");
        expedition.GoHome();
    }

    /// <summary>
    /// Which boost has started is not looked at, so each gathering army is passed to Boost after
    /// any of them.
    /// </summary>
    private static void BoostGatherers(Player player)
    {
        foreach (var march in player.World.MarchesOf(player.Id).Where(march => march.Phase == MarchPhase.Gathering))
            Gathering.Boost(player.OwnExpedition(march.Id));
    }

    private static void Recall(ItemUse use)
    {
        var expedition = use.Player.OwnExpedition(use.Request.Long("marchId"));
        Require(expedition.March is { IsOutbound: true, Type: not MarchType.Rally }, "ServerMarchCannotTurn");
        // A march in a fight can't simply leave. Retreat cuts the fight short, takes the losses so
        // far and lets the errand conclude.
        if (expedition.March.FightId is { } fight)
            Fighting.Retreat(expedition.World, fight);
        else
            expedition.GoHome();
    }

    /// <summary>
    /// Each item takes its share of what the ones before it have left. Two with a multiplier of 0.5
    /// give 1 - 0.5 * 0.5 = 0.75, so halves never add up to the whole way.
    /// </summary>
    private static void SpeedUp(ItemUse use) =>
        use.Player.OwnExpedition(use.Request.Long("marchId")).Hasten(1 - Math.Pow(1 - use.Item.Multiplier, use.Amount));
}
