using Zund.LocalServer.City;

namespace Zund.LocalServer.Heroes;

/// <summary>What the lord may wear where. Every type has slot 1; research opens slot 2 for a second accessory.</summary>
public static class Outfits
{
    public static void Wear(this Player player, int id, int slot)
    {
        var (gear, type) = (player.Get<Gear>(), CheckFit(player, id, slot));
        gear.TakeOff(piece => piece.Slot == slot && GearTable.PieceOf(piece.Id).Type == type);
        gear.Change(id, piece => piece with { Equipped = true, Slot = slot });
    }

    /// <summary>Refuses an outfit, as slots by piece id, that the lord could not put on.</summary>
    public static void CheckOutfit(this Player player, IReadOnlyDictionary<int, int> outfit) =>
        Require(
            outfit.DistinctBy(entry => (CheckFit(player, entry.Key, entry.Value), entry.Value)).Count() == outfit.Count
        );

    /// <summary>Puts on an outfit, as slots by piece id, in place of all that he wears.</summary>
    public static void WearOutfit(this Player player, IReadOnlyDictionary<int, int> outfit)
    {
        player.CheckOutfit(outfit);
        player.Get<Gear>().TakeOff(_ => true);
        foreach (var (id, slot) in outfit)
            player.Wear(id, slot);
    }

    /// <returns>The piece's type.</returns>
    private static string CheckFit(Player player, int id, int slot)
    {
        var type = GearTable.PieceOf(player.Get<Gear>().Piece(id).Id).Type;
        Require(slot == 1 || (slot == 2 && type == GearTable.Accessory));
        Require(slot == 1 || player.Get<Town>().LevelOf(ResearchType.EquipmentSlot) > 0, "ServerSlotLocked");
        return type;
    }
}
