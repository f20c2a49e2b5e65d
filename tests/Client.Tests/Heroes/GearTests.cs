/*
 * Checks the rules of worn gear and supplies on the state objects themselves, without opening a
 * window. The equipment tests build a HeroEquipmentState from a few pieces and need no running
 * game. The supplies test starts a blank one, because it uses the game's clock and its shared
 * supplies.
 */
namespace Zund.Client.Tests.Heroes;

public class GearTests
{
    // Helmet 1 is worn when the edit begins. "+2" puts helmet 2 on, "-1" takes helmet 1 off.
    [Theory]
    [InlineData("", "")]
    [InlineData("-1 +1", "")]
    [InlineData("-1", "-1")]
    [InlineData("-1 +2", "+2")]
    [InlineData("+2", "+2")]
    public void AnEditComesToAtMostOneChange(string steps, string expected)
    {
        var equipment = Owning(Piece(1, "helmet", worn: true), Piece(2, "helmet"));
        equipment.StoreInitialState("helmet");

        foreach (var step in steps.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse))
        {
            if (step > 0)
                equipment.EquipItem(equipment.Find(step)!, 1);
            else
                equipment.RemoveItem(equipment.Find(-step)!, 1);
        }

        Assert.Equal(
            expected,
            equipment.PendingChange is var (piece, putOn) ? $"{(putOn ? '+' : '-')}{piece.EquipmentId}" : ""
        );
    }

    [Fact]
    public void TwoAccessoriesAreWornOnlyInDifferentSlots()
    {
        var equipment = Owning(Piece(1, "accessory", worn: true), Piece(2, "accessory"), Piece(3, "accessory"));

        equipment.EquipItem(equipment.Find(2)!, 2);
        // Piece 3 takes slot 1 and pushes out piece 1, which was there; piece 2 in slot 2 stays
        // on.
        equipment.EquipItem(equipment.Find(3)!, 1);

        Assert.Equal([false, true, true], equipment.CurrentEquipmentItems.Select(piece => piece.IsEquipped));
    }

    [Theory]
    [InlineData(1, 2, false)]
    [InlineData(1, 3, true)]
    [InlineData(2, 99, false)]
    public void AnUpgradeNeedsOneCopyMoreThanItConsumes(int level, int owned, bool expected)
    {
        // Level 2 consumes 2 copies, so 2 owned are too few and 3 are enough. From level 2, the
        // maximum, even 99 copies allow nothing.
        var json = """{ "type": "Gauntlet", "maxLevel": 2, "levels": { "1": {}, "2": { "requirements": 2 } } }""";

        Assert.Equal(expected, new EquipmentItemDefinition().Init(JsonNode.Parse(json)).CanUpgrade(level, owned));
    }

    [Scenario]
    public void SuppliesMoveFromStockToSlotsAndMergeWhenSetAside()
    {
        using var game = Play.Blank();
        var now = (int)game.Time.GetUtcNow().ToUnixTimeSeconds();
        var supplies = Game.Instance.HeroCurrentSupplies;
        var stock = new SuppliesItemState().Init(5, 1, 3, 0, -1);
        supplies.ReloadEquipment([stock]);

        supplies.EquipSupplyOnEmptySlot(stock, 1, now + 50);
        supplies.EquipSupplyOnEmptySlot(stock, 2, now + 200);
        // This takes the third and last unit of the stock: slot 1 now ends at 100 instead of 50,
        // the replaced unit does not come back, and no stock entry is left.
        supplies.ReplaceSupplyOnSlot(stock, supplies.CurrentSuppliesItems[1], 1, now + 100);
        Assert.Equal([(1, 100), (2, 200)], Entries());

        // ToList makes a copy to walk through, because setting a supply aside changes the list.
        // The remaining 100 and 200 seconds merge into one entry of 300 in slot 0.
        supplies.CurrentSuppliesItems.ToList().ForEach(supplies.UnequipSupply);
        Assert.Equal([(0, 300)], Entries());

        // Exactly 300 seconds bring the clock to the end of the merged entry, which must already
        // count as expired.
        game.Wait(300);
        Game.Instance.ClearExpiredSupplies();
        Assert.Empty(Entries());

        IEnumerable<(int, int)> Entries() => supplies.CurrentSuppliesItems.Select(s => (s.SlotId, s.FinishAt - now));
    }

    private static EquipmentItemState Piece(int id, string type, bool worn = false) =>
        new EquipmentItemState().Init(id, 1, 1, worn, type, 1);

    private static HeroEquipmentState Owning(params EquipmentItemState[] pieces)
    {
        var equipment = new HeroEquipmentState();
        equipment.InitCurrentEquipmentItems([.. pieces]);
        return equipment;
    }
}
