/*
 * Opens the tavern's chests and puts the prizes in the inventory. TavernVisits keeps the free
 * openings of each kind; Describe turns them into what the client sees, and Collect relies on the
 * same result to decide whether an opening is due. A key goes straight to Open and leaves the free
 * count alone.
 */
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Construction;

/// <summary>The tavern's chests, opened for free a few times a day or with a key.</summary>
public sealed class TavernArea : Area
{
    /// <summary>
    /// Claimed counts the free openings on the UTC day of LastAt.
    /// </summary>
    public sealed record FreeOpenings(int Claimed, DateTimeOffset LastAt);

    public sealed class TavernVisits
    {
        public Dictionary<ChestKind, FreeOpenings> Chests { get; init; } = [];
    }

    /// <summary>
    /// AvailableAt is in Unix seconds. Null means never opened free, which Collect reads as 0 and
    /// so as due.
    /// </summary>
    private sealed record Crate(ChestKind Type, int Claimed, int DailyCount, long? AvailableAt);

    private static Dictionary<ChestKind, TavernTable.Chest> Chests => TavernTable.Instance.Chests;

    public override bool ChangesAtMidnight => true;

    public override void Register(Registry on)
    {
        on.Route("city.lootCratesHandler.collect", Collect);
        // Single throws unless exactly one chest names the item's type as its key, so two chests
        // cannot share a key.
        on.ItemEffect(
            "lootCrateKey",
            use => use.Reply["loot"] = Open(use.Player, Chests.Values.Single(chest => chest.Key == use.Item.Type))
        );
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state["lootCrates"] = Wire.ToJson(Chests.Keys.Select(kind => Describe(player, kind)));

    private static object Collect(Request request)
    {
        var (player, kind) = (request.Player, request.Enum<ChestKind>("type"));
        var crate = Describe(player, kind);
        // The client rounds its countdown down, so it may ask up to a second early.
        Require((crate.AvailableAt ?? 0) <= player.Now.ToUnixTimeSeconds() + 1, "ServerChestNotFree");
        var dueAt = DateTimeOffset.FromUnixTimeSeconds(crate.AvailableAt ?? 0);
        // An early opening is stored at its due time. Asked for at 23:59:59 and due at midnight,
        // it counts for the new day; stored as now, it would belong to the old day and the chest
        // would be free again at midnight.
        player.Get<TavernVisits>().Chests[kind] = new(crate.Claimed + 1, dueAt > player.Now ? dueAt : player.Now);
        return new { lootCrate = Describe(player, kind), loot = Open(player, Chests[kind]) };
    }

    // Nothing tells the client of a new day, so a chest that is done for today is described as tomorrow's.
    private static Crate Describe(Player player, ChestKind kind)
    {
        var chest = Chests[kind];
        var unopened = new Crate(kind, Claimed: 0, chest.DailyCount, AvailableAt: null);
        if (!player.Get<TavernVisits>().Chests.TryGetValue(kind, out var openings))
            return unopened;

        var renewal = new DateTimeOffset(openings.LastAt.UtcDateTime.Date.AddDays(1), TimeSpan.Zero);
        var next = openings.LastAt.AddSeconds(chest.Cooldown);
        // The chest starts afresh at UTC midnight if the day's openings are used up, the cooldown
        // reaches midnight, or that midnight has passed. With a cooldown of 600 seconds, an
        // opening at 23:55 makes the next one due at 00:00, not 00:05.
        return openings.Claimed >= chest.DailyCount || next >= renewal || player.Now >= renewal
            ? unopened with
            {
                AvailableAt = renewal.ToUnixTimeSeconds(),
            }
            : unopened with
            {
                Claimed = openings.Claimed,
                AvailableAt = next.ToUnixTimeSeconds(),
            };
    }

    private static JsonNode Open(Player player, TavernTable.Chest chest)
    {
        var prizes = chest.Draw(player.World.Random, player.World.CommandersLead());
        prizes.ForEach(prize => player.Get<Inventory>().Give(prize.Id, prize.Amount));
        return Wire.ToJson(prizes.Select(prize => new { id = $"{prize.Id}", prize.Amount }));
    }
}
