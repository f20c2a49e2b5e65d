namespace Zund.LocalServer.Heroes;

/// <summary>The equipment and the supplies that the lord owns.</summary>
public sealed class Gear
{
    /// <param name="Items">The copies held. Upgrades may use up all of them; the piece stays.</param>
    public sealed record OwnedPiece(int Id, int Level, int Items, bool Equipped = false, int Slot = 1);

    public sealed record SupplyStock(int Id, int Level, int Amount);

    /// <summary>A copy whose time is running: in a slot, or set aside with slot 0.</summary>
    /// <param name="FinishAt">In Unix seconds.</param>
    public sealed record OpenedSupply(int Id, int Level, int Slot, long FinishAt);

    public List<OwnedPiece> Equipment { get; init; } = [];
    public List<SupplyStock> Supplies { get; init; } = [];
    public List<OpenedSupply> Opened { get; init; } = [];

    public OwnedPiece Piece(int id) => Equipment.Find(piece => piece.Id == id) ?? throw Refuse("ServerGearNotOwned");

    public void Change(int id, Func<OwnedPiece, OwnedPiece> change)
    {
        var piece = Piece(id);
        Equipment[Equipment.IndexOf(piece)] = change(piece);
    }

    public void TakeOff(Func<OwnedPiece, bool> which)
    {
        foreach (var piece in Equipment.Where(which).ToList())
            Change(piece.Id, worn => worn with { Equipped = false });
    }

    public void AddPieces(int id, int copies)
    {
        if (Equipment.Exists(piece => piece.Id == id))
            Change(id, piece => piece with { Items = checked(piece.Items + copies) });
        else
            Equipment.Add(new(id, 1, copies));
    }

    public int StockOf(int id, int level) =>
        Supplies.Find(stock => (stock.Id, stock.Level) == (id, level))?.Amount ?? 0;

    /// <summary>A negative amount takes copies, and refuses when there are too few.</summary>
    public void AddSupplies(int id, int amount, int level = 1)
    {
        var total = checked(StockOf(id, level) + amount);
        Require(total >= 0, "ServerNotEnoughCopies");
        Supplies.RemoveAll(stock => (stock.Id, stock.Level) == (id, level));
        if (total > 0)
            Supplies.Add(new(id, level, total));
    }
}
