/*
 * Lets the lord open supplies into slots, set them aside and take them up again, with bonuses from
 * those in slots only. Opened copies live in Gear.Opened with an absolute end time, apart from the
 * unopened stock in Gear.Supplies. Place and TakeOff rearrange that list, and SetAside and
 * TakeSecondsLeft merge the time of equal copies. A single timer covers the whole list, so each
 * change to it must end with AwaitExpiry, which aims the timer at the earliest end.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Reports;
using static Zund.LocalServer.Heroes.Gear;

namespace Zund.LocalServer.Heroes;

/// <summary>
/// The supplies that the lord carries. An opened copy's time runs on when it is set aside, and copies of one kind and
/// level that meet, in a slot or aside, add up their time.
/// </summary>
public sealed class SuppliesArea : Area
{
    private const string Expiry = "supplyExpiry";
    private const int Aside = 0;

    /// <summary>
    /// Slot n is opened by the research at index n - 1, and the length is also the highest slot
    /// that SlotOf accepts.
    /// </summary>
    private static readonly ResearchType[] SlotResearches =
    [
        ResearchType.UnlockSupplySlot,
        ResearchType.UnlockSupplySlot2,
    ];

    private static GearTable Table => GearTable.Instance;

    public override bool BonusesNeedTheLord => true;

    public override void Register(Registry on)
    {
        on.Route("city.heroHandler.equipSupply", Place);
        on.Route("city.heroHandler.unequipSupply", TakeOff);
        on.Timer(Expiry, (player, _) => Expire(player));
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        var gear = player.Get<Gear>();
        // Opened copies join the stock in one list, each as an amount of 1; their slot and end
        // time set them apart.
        var opened = gear.Opened.Select(supply => Wire.ToJson(supply).AsObject().Merge(new { amount = 1 }));
        state["supplies"] = new JsonArray([.. gear.Supplies.Select(stock => Wire.ToJson(stock)), .. opened]);
    }

    public override IEnumerable<KeyValuePair<BonusType, float>> ClientAddedBonuses(Player player) =>
        from supply in player.Get<Gear>().Opened
        where supply.Slot != Aside && player.HasFreeLord()
        from bonus in Table.SupplyBonuses(supply.Id, supply.Level)
        select bonus;

    private static object Place(Request request)
    {
        var (player, gear, slot) = (request.Player, request.Player.Get<Gear>(), SlotOf(request));
        var (id, level) = (request.Int("id"), request.Int("level"));
        Require(player.Get<Town>().LevelOf(SlotResearches[slot - 1]) > 0, "ServerSlotLocked");

        // A copy that was set aside is used up first; only when there is none does a fresh one
        // leave the stock.
        var seconds = TakeSecondsLeft(player, id, level, Aside) ?? OpenCopy(player, id, level);
        // An equal copy already in the slot gives its time to the new one: 100 seconds from aside
        // and 50 in the slot make 150. As it is removed here, whatever the next search finds in
        // the slot is of another kind or level.
        seconds += TakeSecondsLeft(player, id, level, slot) ?? 0;
        if (gear.Opened.Find(supply => supply.Slot == slot) is { } other)
            SetAside(player, other);
        var placed = new OpenedSupply(id, level, slot, Now(player) + seconds);
        gear.Opened.Add(placed);
        AwaitExpiry(player);
        return new { placed.FinishAt };
    }

    private static void TakeOff(Request request)
    {
        var (player, slot) = (request.Player, SlotOf(request));
        var placed = player.Get<Gear>().Opened.Find(supply => supply.Slot == slot) ?? throw Refuse("ServerSlotEmpty");
        SetAside(player, placed);
        AwaitExpiry(player);
    }

    private static int SlotOf(Request request) => request.Int("slot", min: 1, max: SlotResearches.Length);

    private static long Now(Player player) => player.Now.ToUnixTimeSeconds();

    /// <returns>The seconds that it lasts.</returns>
    private static long OpenCopy(Player player, int id, int level)
    {
        // Refuses when no copy of this id and level is in stock, before the level is used as an
        // index.
        player.Get<Gear>().AddSupplies(id, -1, level);
        long seconds = Table.SupplyLevels[level - 1].Duration ?? 0;
        // The bonus is a percentage in whole-number arithmetic: 3600 seconds with a bonus of 25
        // last 4500.
        return seconds + seconds * player.Bonus(BonusType.SuppliesActiveTime) / 100;
    }

    /// <summary>Removes the opened supply of that kind and level from a slot, if it is there.</summary>
    private static long? TakeSecondsLeft(Player player, int id, int level, int slot)
    {
        var opened = player.Get<Gear>().Opened;
        if (opened.Find(supply => (supply.Id, supply.Level, supply.Slot) == (id, level, slot)) is not { } found)
            return null;
        opened.Remove(found);
        // The end time becomes a remaining time, so that callers can add it to another copy's.
        // Null means that there was no such copy.
        return found.FinishAt - Now(player);
    }

    private static void SetAside(Player player, OpenedSupply supply)
    {
        var earlier = TakeSecondsLeft(player, supply.Id, supply.Level, Aside) ?? 0;
        var opened = player.Get<Gear>().Opened;
        // The index is looked up after the earlier copy is gone, since its removal can shift the
        // list. A supply ending at 1000 that meets one with 60 seconds left then ends at 1060.
        opened[opened.IndexOf(supply)] = supply with { Slot = Aside, FinishAt = supply.FinishAt + earlier };
    }

    private static void Expire(Player player)
    {
        var opened = player.Get<Gear>().Opened;
        // FindAll returns a separate list, which allows removal inside the loop. Several supplies
        // can end together, and those set aside go without a report.
        foreach (var supply in opened.FindAll(supply => supply.FinishAt <= Now(player)))
        {
            opened.Remove(supply);
            if (supply.Slot != Aside)
                player.FileReport("supplyExpired", supply);
        }
        AwaitExpiry(player);
    }

    private static void AwaitExpiry(Player player)
    {
        // The old timer goes first, as the earliest end may have moved either way. With nothing
        // opened, no timer is left running.
        player.Timers.Cancel(Expiry);
        if (player.Get<Gear>().Opened.MinBy(supply => supply.FinishAt) is { } next)
            player.Timers.Start(Expiry, DateTimeOffset.FromUnixTimeSeconds(next.FinishAt) - player.Now);
    }
}
