namespace Zund.LocalServer.Heroes;

/// <summary>What the arena's lord wears. He owns every piece, at its top level.</summary>
public sealed class ArenaGear
{
    /// <summary>Piece ids by slot.</summary>
    public SortedDictionary<int, int> Worn { get; init; } = [];

    /// <summary>Refuses an outfit, as piece ids by slot, that he could not put on.</summary>
    public static void CheckOutfit(IReadOnlyDictionary<int, int> outfit)
    {
        Require(outfit.All(entry => Fits(entry.Value, entry.Key)));
        Require(outfit.Values.Distinct().Count() == outfit.Count);
    }

    public IEnumerable<KeyValuePair<BonusType, float>> Bonuses() =>
        Worn.Values.SelectMany(id => GearTable.PieceOf(id).BonusesAt(GearTable.Instance.EquipmentLevels.Length));

    public void Wear(int id, int slot)
    {
        Require(Fits(id, slot));
        foreach (var earlier in Worn.Keys.Where(key => Worn[key] == id).ToList())
            Worn.Remove(earlier);
        Worn[slot] = id;
    }

    public void TakeOff(int id, int slot)
    {
        Require(Worn.TryGetValue(slot, out var worn) && worn == id, "ServerGearNotWorn");
        Worn.Remove(slot);
    }

    public void WearOutfit(IReadOnlyDictionary<int, int> outfit)
    {
        CheckOutfit(outfit);
        Worn.Clear();
        foreach (var (slot, id) in outfit)
            Worn[slot] = id;
    }

    private static bool Fits(int id, int slot) =>
        GearTable.Instance.ArenaSlots.ElementAtOrDefault(slot - 1) == GearTable.PieceOf(id).Type;
}
