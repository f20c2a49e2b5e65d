/*
 * Compares the lord's equipment, what he wears in the arena, his supplies and the two upgrade
 * timers. Describe and Name build the texts for both sides, so a change to the wording stays in
 * step. This applies to games led by a lord: when commanders lead, the server's side is empty.
 */
using Zund.LocalServer.Heroes;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class GearLedger : Ledger
{
    /// <summary>
    /// A change still pending for one lord is enough to mark the whole ledger as being edited.
    /// </summary>
    public override bool IsBeingEdited =>
        Enum.GetValues<GameType>().Any(lord => HeroEquipmentState.Of(lord).PendingChange != null);

    /// <summary>
    /// With several heroes enabled neither timer is compared, nor its row in the queue.
    /// </summary>
    public override IEnumerable<(string Kind, QueueTimer? Timer)> Timers =>
        Client.MultipleHeroesEnabled
            ? []
            : [("upgradeEquipment", Client.UpgradeEquipmentTimer), ("upgradeSupply", Client.UpgradeSuppliesTimer)];

    public override Entries OfClient()
    {
        Entries entries = [];
        foreach (var piece in Client.HeroCurrentEquipment.CurrentEquipmentItems)
            entries[$"piece {piece.EquipmentId}"] = Describe(
                piece.CurrentLevel,
                piece.ItemsOwned,
                piece.IsEquipped,
                piece.SlotId
            );
        // The client lists all arena pieces, the server only the worn ones by slot, so those not
        // worn are filtered out.
        foreach (var piece in Client.HeroBattleRoyaleEquipment.CurrentEquipmentItems.Where(piece => piece.IsEquipped))
            entries[$"arena slot {piece.SlotId}"] = $"{piece.EquipmentId}";
        // A supply in stock has no slot of its own, so null is passed to give it the server's
        // stock key. Expired ones are not written.
        foreach (var supply in Client.HeroCurrentSupplies.CurrentSuppliesItems.Where(supply => !supply.IsExpired))
            entries[Name(supply.SuppliesId, supply.CurrentLevel, supply.IsStock ? null : supply.SlotId)] =
                $"{supply.ItemsOwned}";
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        Entries entries = [];
        // Whatever the client still lists is then compared with "0".
        if (player.World.CommandersLead())
            return entries;
        var gear = player.Get<Gear>();
        foreach (var piece in gear.Equipment)
            entries[$"piece {piece.Id}"] = Describe(piece.Level, piece.Items, piece.Equipped, piece.Slot);
        foreach (var (slot, id) in player.Get<ArenaGear>().Worn)
            entries[$"arena slot {slot}"] = $"{id}";
        foreach (var stock in gear.Supplies)
            entries[Name(stock.Id, stock.Level, null)] = $"{stock.Amount}";
        // An opened supply sits in a slot and counts as one, apart from the stock of the same id
        // and level.
        foreach (var supply in gear.Opened)
            entries[Name(supply.Id, supply.Level, supply.Slot)] = "1";
        return entries;
    }

    /// <summary>
    /// The slot is named only while the piece is worn: "level 3 x 2 in slot 1", otherwise just
    /// "level 3 x 2".
    /// </summary>
    private static string Describe(int level, int copies, bool isWorn, int slot) =>
        $"level {level} x {copies}{(isWorn ? $" in slot {slot}" : "")}";

    /// <summary>
    /// The place is part of the key, so a supply moving from stock to a slot changes two entries.
    /// </summary>
    private static string Name(int id, int level, int? slot) =>
        $"supply {id} level {level} in {(slot == null ? "stock" : $"slot {slot}")}";
}
