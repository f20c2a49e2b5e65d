/*
 * Serves four routes that put a piece on or take it off, for the lord through Gear and Outfits and
 * for the arena's lord through ArenaGear. It also writes both outfits into the initial state and
 * yields the bonuses of what the lord wears.
 */
namespace Zund.LocalServer.Heroes;

/// <summary>Putting equipment on and taking it off, for the lord and for the arena's lord.</summary>
public sealed class EquipmentArea : Area
{
    public override bool BonusesNeedTheLord => true;

    public override void Register(Registry on)
    {
        Serve("city.heroHandler.equip", Outfits.Wear);
        Serve("city.heroHandler.unequip", TakeOff);
        Serve("city.arenaHandler.equip", (player, id, slot) => player.Get<ArenaGear>().Wear(id, slot));
        Serve("city.arenaHandler.unEquip", (player, id, slot) => player.Get<ArenaGear>().TakeOff(id, slot));

        // The four routes share one request shape, so the fields are read here and each handler
        // gets only player, piece id and slot.
        void Serve(string route, Action<Player, int, int> change) =>
            on.Route(route, request => change(request.Player, request.Int("equipmentId"), request.Int("slot")));
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        state.Merge(new { player.Get<Gear>().Equipment });
        state.Section("arenaHero").Merge(new { equipments = player.Get<ArenaGear>().Worn });
    }

    /// <summary>
    /// Yields one entry for each bonus of each equipped piece, so a bonus type can occur several
    /// times. Nothing is yielded while HasFreeLord is false.
    /// </summary>
    public override IEnumerable<KeyValuePair<BonusType, float>> ClientAddedBonuses(Player player) =>
        from owned in player.Get<Gear>().Equipment
        where owned.Equipped && player.HasFreeLord()
        from bonus in GearTable.PieceOf(owned.Id).BonusesAt(owned.Level)
        select bonus;

    private static void TakeOff(Player player, int id, int slot)
    {
        var gear = player.Get<Gear>();
        // Piece refuses an id that is not owned; the pattern then demands that it is worn in this
        // very slot, so a mismatched request changes nothing.
        Require(gear.Piece(id) is { Equipped: true } worn && worn.Slot == slot, "ServerGearNotWorn");
        gear.TakeOff(piece => piece.Id == id);
    }
}
