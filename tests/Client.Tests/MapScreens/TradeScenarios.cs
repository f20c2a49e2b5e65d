/*
 * Covers the page from which resources are sent to an ally: how amounts are cut to the capacity,
 * what tax does to them and what the order finally contains. HandleOverflow is tried on plain
 * arrays, while the scenarios type or drag amounts and read the resources of the startMarch
 * request. Its keys are resource ids, and resources without an amount are left out.
 */
namespace Zund.Client.Tests.MapScreens;

public sealed class TradeScenarios
{
    /// <summary>
    /// The array is changed in place. Taking 100 from 1000 and 10 asks 50 of each, but the second
    /// has only 10, so the first gives 90 and keeps 910. An odd piece comes off the last row, and
    /// an excess above the total leaves zero, not less.
    /// </summary>
    [Theory]
    [InlineData(new[] { 500, 500, 1 }, 1000, new[] { 1, 0, 0 })]
    [InlineData(new[] { 300, 0, 300 }, 1, new[] { 300, 0, 299 })]
    [InlineData(new[] { 1000, 10 }, 100, new[] { 910, 0 })]
    [InlineData(new[] { 5 }, 9, new[] { 0 })]
    public void AnExcessIsTakenEvenly(int[] amounts, int excess, int[] left)
    {
        UISendResources.HandleOverflow(amounts, excess);
        Assert.Equal(left, amounts);
    }

    [Scenario]
    public void ACaravanCarriesWhatFitsAfterTax()
    {
        using var game = Play.From(Saves.Maxed);
        game.OpenTile(game.CastleOf("Brenna")).Tap("TileSendResources").ShouldShow("TradeLoad").Wait(0.5);
        Assert.False(game.Find<Button>("TradeSend").Interactable);
        var most = UISendResources.GetMaxResources();

        // Wood is cut to the most that can be carried. The 1001 stone then exceeds the limit and
        // is taken off the wood, which leaves most - 1001.
        game.Type("Amount wood", "99999999999").Press(Key.Enter).Type("Amount stone", "1001");
        game.Tap("TradeSend").Wait(0.5).ShouldNotShow("TradeLoad");
        Assert.Equal(
            $$"""{"2":{{most - 1001}},"1":1001}""",
            game.Sent("startMarch").Single()["resources"]!.ToJsonString()
        );
        var march = GameManager.Instance.PlayerMarchesInfo.Single();
        Assert.Equal(March.Type.Trade, march.MarchType);
        var line = MarchManager.Instance.GetMarchById(march.MarchID)!.Node.GetInChildren<MarchLine>()!.Line;
        Assert.Equal(new Color(0, 1, 1), line.Color);

        // The window opens empty again, and an amount that is still being typed counts.
        game.Wait(120).OpenTile(game.CastleOf("Brenna")).Tap("TileSendResources").Type("Amount food", "1000");
        game.Tap("TradeSend").Wait(120).ShouldAgreeWithServer();
        Assert.Equal("""{"4":1000}""", game.Sent("startMarch")[1]["resources"]!.ToJsonString());
    }

    [Scenario]
    public void AfterARefusalTheCaravanCarriesWhatThePageSaysNow()
    {
        using var game = Play.From(Saves.Maxed);
        game.OpenTile(game.CastleOf("Brenna")).Tap("TileSendResources").Type("Amount food", "5000");
        game.Server.Intercept = (route, _) => route.EndsWith("startMarch") ? new(500) : null;
        game.Tap("TradeSend").Wait(1).ShouldShow("TradeLoad");
        game.Server.Intercept = null;

        // The 5000 food is still on the page after the refusal. Set to zero it must disappear from
        // the order, so only the 700 wood is sent.
        game.Type("Amount food", "0").Type("Amount wood", "700").Tap("TradeSend").Wait(1).ShouldNotShow("TradeLoad");

        Assert.Equal("""{"2":700}""", game.Sent("startMarch")[^1]["resources"]!.ToJsonString());
    }

    [Scenario]
    public void TheRowsFollowTheMarketplaceAndTheStores()
    {
        using var game = Play.From(Saves.Midgame);
        var (state, ally) = (Game.Instance, game.CastleOf("Brenna"));
        state.hasMarketplaceBuilding = false;
        game.OpenTile(ally).Tap("TileSendResources").ShouldShow("NoTradeHouseMessage").Wait(4);

        (state.hasMarketplaceBuilding, state.MarketplaceTax, state.MarketplaceCapacity) = (true, 10, 9000);
        // The building, tax and stores are set in the client's state before the page opens,
        // because the rows are read from there. An empty store disables its slider.
        state.getResource(ResourcesTypes.SILVER).AmountProperty.Value = 0;
        game.OpenTile(ally).Tap("TileSendResources").ShouldShow("Tax: 10").Wait(0.5);
        Assert.False(game.Find<Slider>("Slider silver").Interactable);
        // Dragged to the end, food shows 10,000 sent, 1,000 lost to the tax of 10 percent and
        // 9,000 arriving, which is the whole capacity.
        game.Drag("Slider food", new Vector2(400, 0)).ShouldShow("10,000", "-1,000", "9,000 / 9,000");
    }
}
