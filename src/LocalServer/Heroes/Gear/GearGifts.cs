/*
 * Gives pieces or supplies to a player through extension methods that check the arguments, change
 * Gear and then push the resulting entry.
 */
namespace Zund.LocalServer.Heroes;

/// <summary>Gear as a reward, for monsters, quests and the like. The client is told.</summary>
public static class GearGifts
{
    public static void GivePiece(this Player player, int id, int copies = 1)
    {
        Require(copies > 0);
        var gear = player.Get<Gear>();
        // PieceOf refuses an unknown id before anything is added.
        gear.AddPieces(GearTable.PieceOf(id).Id, copies);
        var piece = gear.Piece(id);
        player.Push("onRefreshEquipment", Wire.ToJson(piece).AsObject().Merge(new { slotId = piece.Slot }));
    }

    public static void GiveSupply(this Player player, int id, int amount = 1, int level = 1)
    {
        var table = GearTable.Instance;
        Require(amount > 0 && table.SupplyIds.Contains(id) && level >= 1 && level <= table.SupplyLevels.Length);
        var gear = player.Get<Gear>();
        gear.AddSupplies(id, amount, level);
        // Carries the whole stock after the gift, not the amount given: 3 held and 2 given sends
        // 5.
        player.Push("onRefreshSupply", new Gear.SupplyStock(id, level, gear.StockOf(id, level)));
    }
}
