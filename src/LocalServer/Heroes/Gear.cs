/*
 * Keeps the lord's pieces and supply stocks in two lists; adding copies either replaces the
 * matching immutable record with a raised count or appends a new one.
 */
namespace Zund.LocalServer.Heroes;

/// <summary>The equipment and the supplies in stock that the lord owns.</summary>
public sealed class Gear
{
    /// <param name="Items">The copies held.</param>
    public sealed record OwnedPiece(int Id, int Level, int Items, bool Equipped = false, int Slot = 1);

    public sealed record SupplyStock(int Id, int Level, int Amount);

    public List<OwnedPiece> Equipment { get; init; } = [];
    public List<SupplyStock> Supplies { get; init; } = [];

    public void AddPieces(int id, int copies)
    {
        // A piece that is already owned keeps its level, slot and equipped state; a new one starts
        // at level 1, not equipped.
        var index = Equipment.FindIndex(piece => piece.Id == id);
        if (index < 0)
            Equipment.Add(new(id, 1, copies));
        else
            Equipment[index] = Equipment[index] with { Items = Equipment[index].Items + copies };
    }

    public void AddSupplies(int id, int amount)
    {
        // Stock is separate for each level, so copies of this id at higher levels are left as they
        // are.
        var index = Supplies.FindIndex(stock => stock.Id == id && stock.Level == 1);
        if (index < 0)
            Supplies.Add(new(id, 1, amount));
        else
            Supplies[index] = Supplies[index] with { Amount = Supplies[index].Amount + amount };
    }
}
