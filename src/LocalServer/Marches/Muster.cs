/*
 * Creates a march at the player's castle, in phase Home, and loads it. Raise first checks that the
 * castle is not under attack, that the arena's rules allow the march and that a slot is free. It
 * then stores the march and notes its id in the player's Roll. A caravan is filled by Pack and an
 * army by Enlist, which also appoints the leader, while a scout carries nothing.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Marches;

/// <summary>Puts a march together from what an order names. The caller then sends it, or has it wait for a rally.</summary>
public static class Muster
{
    // The client finds a fight's sides by id alone, so marches keep clear of the players' ids.
    private const long FirstId = 1_000_000;

    public static long MarchSlots(this Player player)
    {
        if (player.IsInArena())
            return ArenaTable.Instance.Marches;
        var town = player.Get<Town>();
        return town.Total(BuildingType.Castle, BuildingStat.ActiveMarchesCapacity)
            + town.LevelOf(ResearchType.MarchSlot);
    }

    /// <summary>
    /// Scouts have slots of their own, but caravans count. With 3 slots, two armies and a caravan
    /// leave none free, however many scouts are out.
    /// </summary>
    public static bool HasFreeMarch(this Player player) =>
        player.World.MarchesOf(player.Id).Count(march => !march.Type.IsScouting()) < player.MarchSlots();

    /// <param name="order">"troops", and "useHero" or "useCommander"; for a trade, "resources".</param>
    public static Expedition Raise(Player player, MarchType type, Fields order)
    {
        var (world, castle) = (player.World, player.Profile.Castle);
        Require(Fighting.At(world, castle) is null, "ServerCastleUnderAttack");
        // The && binds first: a player in no match passes, while one in a match must be in the
        // arena and may only attack, gather or scout.
        Require(
            !world.IsInMatch(player.Id)
                || player.IsInArena() && type is MarchType.Attack or MarchType.Gather or MarchType.Scout,
            "ServerNotInArena"
        );
        if (type.IsScouting())
            Require(HasFreeScout(player), "ServerNoScoutFree");
        else
            Require(
                player.HasFreeMarch(),
                player.IsInArena() ? "ArenaMaxMarchCapacityReachedDescription" : "MaxMarchCapacityReachedDescription"
            );

        var id = FirstId + world.NextId();
        // The leg from the castle to itself takes no time; it gives the march a place and a target
        // until it is sent.
        var march = new March
        {
            Id = id,
            OwnerId = player.Id,
            Type = type,
            Leg = new(castle, castle, world.Now, world.Now),
        };
        var expedition = new Expedition(world, world.Set(march, id));
        player.Get<March.Roll>().Ids.Add(id);
        if (type.IsTrading())
            Pack(expedition, order.Object("resources"));
        else if (type.HasTroops())
            Enlist(expedition, order);
        return expedition;
    }

    // Without a watchtower there is still one, so that a newcomer can explore.
    private static bool HasFreeScout(Player player) =>
        player.World.MarchesOf(player.Id).Count(march => march.Type.IsScouting())
        < Math.Max(1, player.Get<Town>().Total(BuildingType.Watchtower, BuildingStat.ActiveScoutMarchesCapacity));

    private static void Pack(Expedition caravan, Fields resources)
    {
        foreach (var key in resources.Keys)
        {
            var type = (ResourceType)Fields.ToInt(key);
            // TryAdd refuses a second key that reads as the same resource, so no amount is
            // overwritten.
            Require(Enum.IsDefined(type) && caravan.March.Cargo.TryAdd(type, resources.Int(key)));
        }
        // Paid in one go, after the whole cargo has been read.
        caravan.Owner.Wallet.Spend(caravan.March.Cargo);
    }

    private static void Enlist(Expedition army, Fields order)
    {
        var (player, troops) = (army.Owner, TroopSet.Read(order.Object("troops")));
        Require(troops.Total > 0);
        player.TroopsInCastle().Take(troops);
        army.March.Troops.Add(troops);
        // Comes before the size check, so that Factor sees the army with its leader.
        Appoint(army, order);
        var size = player.IsInArena()
            ? ArenaTable.Instance.MarchCapacity
            : player.Get<Town>().Total(BuildingType.Castle, BuildingStat.MarchCapacity);
        // The limit is rounded up: 1005 troops with a factor of 1.1 make 1105.5, so 1106 may go.
        Require(troops.Total <= Math.Ceiling(size * army.Factor(BonusType.MarchSize)), "ServerMarchTooLarge");
    }

    private static void Appoint(Expedition army, Fields order)
    {
        var (player, march) = (army.Owner, army.March);
        // Only the kind of leader that the player has now is read from the order; the other field
        // is ignored.
        if (player.IsLedByCommanders() && order.OptionalInt("useCommander") is { } id)
        {
            var commander = player.Get<Commanders>().Recruited.Find(commander => commander.Id == id);
            // An id that is not among the recruited finds null and fails here too.
            Require(commander?.Status == Expedition.Resting, "ServerLeaderIsAway");
            march.CommanderId = id;
        }
        else if (!player.IsLedByCommanders() && order.Flag("useHero"))
        {
            Require(player.LordIsHome(), "ServerLeaderIsAway");
            march.HasLord = true;
        }
        army.SetLeaderStatus(Expedition.Marching);
    }
}
