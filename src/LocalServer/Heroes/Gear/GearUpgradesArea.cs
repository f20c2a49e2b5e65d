/*
 * Runs the upgrades of pieces and supplies as player timers. Each route works out a target level
 * and hands Start a way to consume copies; Start checks, takes the payment and starts the timer.
 * When the timer ends, FinishPiece or FinishSupply reads the target back from the timer's details
 * and applies it. No upgrade state is kept here, so the timers alone tell whether one is running.
 */
namespace Zund.LocalServer.Heroes;

/// <summary>Upgrades of equipment and of supplies: one at a time, of either kind.</summary>
public sealed class GearUpgradesArea : Area
{
    private const string EquipmentKind = "upgradeEquipment";
    private const string SupplyKind = "upgradeSupply";

    /// <param name="Level">The level that is reached.</param>
    private sealed record Target(int Id, int Level);

    /// <summary>
    /// Stored as the timer's details at the start and read back with To&lt;Job&gt; at the end, so
    /// both sides must agree on this shape.
    /// </summary>
    private sealed record Job(Target Details);

    private static GearTable Table => GearTable.Instance;

    public override void Register(Registry on)
    {
        on.Route("city.heroHandler.upgradeEquipment", UpgradePiece);
        on.Route("city.heroHandler.upgradeSupply", UpgradeSupply);
        on.Timer(EquipmentKind, FinishPiece, Announce("onRefreshEquipmentTimer"));
        on.Timer(SupplyKind, FinishSupply, Announce("onRefreshSupplyTimer"));
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        if (Running(player) is { } timer)
            state.Merge(Describe(player, timer));
    }

    /// <summary>
    /// Looking for one timer of either kind is enough, because Start refuses while any is running.
    /// </summary>
    private static GameTimer? Running(Player player) =>
        player.Timers.Find(EquipmentKind) ?? player.Timers.Find(SupplyKind);

    /// <summary>
    /// The key comes from the kind, for example "upgradeEquipmentTimer", so renaming a kind also
    /// changes what the client receives.
    /// </summary>
    private static JsonObject Describe(Player player, GameTimer timer) =>
        new() { [timer.Kind + "Timer"] = timer.Describe(player) };

    private static Action<Player, GameTimer> Announce(string push) =>
        (player, timer) => player.Push(push, timer.Describe(player));

    // The client takes the consumed copies by itself, so neither kind pushes its new count.
    private static object UpgradePiece(Request request)
    {
        var gear = request.Player.Get<Gear>();
        var piece = gear.Piece(request.Int("equipmentId"));
        // The client names only the piece; the target is always one above its present level.
        return Start(request.Player, EquipmentKind, new(piece.Id, piece.Level + 1), Table.EquipmentLevels, Consume);

        void Consume(int copies)
        {
            Require(copies <= piece.Items, "ServerNotEnoughCopies");
            gear.Change(piece.Id, _ => piece with { Items = piece.Items - copies });
        }
    }

    /// <summary>
    /// The request names the level to reach, at least 2, and the copies consumed are those one
    /// level below: reaching level 3 uses level 2 stock. The negative amount makes AddSupplies
    /// refuse when there are too few.
    /// </summary>
    private static object UpgradeSupply(Request request)
    {
        var target = new Target(request.Int("id"), request.Int("level", min: 2));
        return Start(
            request.Player,
            SupplyKind,
            target,
            Table.SupplyLevels,
            copies => request.Player.Get<Gear>().AddSupplies(target.Id, -copies, target.Level - 1)
        );
    }

    private static JsonObject Start(
        Player player,
        string kind,
        Target target,
        GearTable.Cost[] costs,
        Action<int> consume
    )
    {
        Require(Running(player) is null, "ServerAlreadyInProgress");
        // Level 3 reads index 2; a level past the end of the table has no cost and is refused
        // before copies or silver are taken.
        var cost = costs.ElementAtOrDefault(target.Level - 1) ?? throw Refuse("ServerHighestLevel");
        consume(cost.Requirements);
        player.Wallet.Spend(ResourceType.Silver, cost.Silver);
        return Describe(player, player.Timers.Start(kind, TimeSpan.FromSeconds(cost.Time), new Job(target)));
    }

    private static void FinishPiece(Player player, GameTimer timer)
    {
        var (id, level) = timer.Details.To<Job>().Details;
        // Sets the level that was fixed at the start, and keeps the copies, slot and equipped
        // state that the piece has by now.
        player.Get<Gear>().Change(id, piece => piece with { Level = level });
        player.Push("onFinishEquipmentTimer");
    }

    private static void FinishSupply(Player player, GameTimer timer)
    {
        var (id, level) = timer.Details.To<Job>().Details;
        player.Push("onFinishSupplyTimer");
        // An upgrade yields a single copy of the new level, and GiveSupply pushes the new stock
        // after the finish message.
        player.GiveSupply(id, level: level);
    }
}
