/*
 * Gives the client the item catalogue and handles buying and using items. Single and multiple uses
 * both end in Use, which looks up the effect registered for the category, buys the items first if
 * asked, takes them from the inventory, applies the effect and raises the use as an event.
 * Purchases go to the alliance's store or to Buy, which charges gold. The inventory records what
 * changed, and BeforeCommit pushes the new totals.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Items;

/// <summary>The catalogue, the inventory, and the routes that buy and use items.</summary>
public sealed class ItemsArea : Area
{
    private const int MostAtOnce = 1_000_000;
    private const int Plenty = 250;

    private static readonly Dictionary<Seed, Dictionary<int, int>> StartingItems = Tables.Load<
        Dictionary<Seed, Dictionary<int, int>>
    >("starting-items");

    // Last, so that the push carries what other areas give or take just before the commit.
    public override int Order => int.MaxValue;

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.useItem", UseItem);
        on.Route("city.cityHandler.useItems", UseItems);
        on.Route("city.storeItemsHandler.purchaseItem", Purchase);
        // The catalogue has no chat bubbles, so only the plain one can be chosen.
        on.Route(
            "city.cityHandler.useVanityChatBubble",
            request => Require(request.Int("itemId") == 0, "ServerUnknownItem")
        );
    }

    public override void Configure(JsonObject config)
    {
        ItemCatalogue.Describe(config);
        LeaderLoot.Describe(config);
    }

    public override void LoggedIn(Player player) => LeaderLoot.Exchange(player);

    /// <summary>
    /// A seed without a list of its own in the table gets 250 of each item that is not for the
    /// arena.
    /// </summary>
    public override void Populate(Player player, Seed seed) =>
        player
            .Get<Inventory>()
            .Give(
                StartingItems.GetValueOrDefault(seed)
                    ?? ItemCatalogue.All.Where(item => !item.ArenaItem).ToDictionary(item => item.Id, _ => Plenty)
            );

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state["items"] = Wire.ToJson(player.Get<Inventory>().Counts);

    public override void BeforeCommit(Player player)
    {
        // The exchange must come before Changes is read, or the push would miss the items that it
        // gives and takes. The push carries totals, not differences: an item used up is sent as 0.
        LeaderLoot.Exchange(player);
        if (player.Get<Inventory>().Changes() is { Count: > 0 } items)
            player.Push("onRefreshItems", new { items });
    }

    private static JsonObject UseItem(Request request)
    {
        JsonObject reply = [];
        request.Player.RequireUseFor(ItemOf(request));
        Use(request.Player, request, buyFirst: request.Flag("spendGold"), reply);
        return reply;
    }

    private static JsonObject UseItems(Request request)
    {
        var (owned, bought) = (request.Objects("items"), request.Objects("buyItems"));
        Require(owned.Count + bought.Count > 0);
        JsonObject reply = [];
        // The whole order is checked before anything is used. If the first of two entries of VIP
        // points brings the highest level, the second still goes through; checked one by one, it
        // would be refused.
        foreach (var entry in owned.Concat(bought))
            request.Player.RequireUseFor(ItemOf(entry));
        owned.ForEach(entry => Use(request.Player, entry, buyFirst: false, reply));
        bought.ForEach(entry => Use(request.Player, entry, buyFirst: true, reply));
        return reply;
    }

    private static void Use(Player player, Fields order, bool buyFirst, JsonObject reply)
    {
        var (item, amount) = (ItemOf(order), AmountOf(order));
        var effects = player.World.Loop.Registry.ItemEffects;
        // Arena items have a key of their own, so an arena item finds no effect if its category
        // has one for the main game alone.
        Require(effects.TryGetValue((item.Category, item.ArenaItem), out var effect), "ServerItemCannotBeUsed");
        Require(amount == 1 || effect.Several);
        // Bought items pass through the inventory and are spent below like owned ones. This also
        // raises ItemsBought, whose listeners may refuse.
        if (buyFirst)
            Buy(player, item, amount);
        // Asks just whether the item suits those who lead. Whether it can still do something for
        // the player was settled by the callers, for the order as a whole.
        Require(player.World.HasUseFor(item), "ServerItemCannotBeUsed");
        if (!item.Free)
            player.Get<Inventory>().Spend(item.Id, amount);

        var use = new ItemUse(player, item, amount, order, reply);
        // The items are gone by now, so an effect that counts the inventory sees what is left.
        // Listeners to the use come after the effect and see its result.
        effect.Apply(use);
        player.Raise(use);
    }

    private static void Purchase(Request request)
    {
        var item = ItemOf(request);
        request.Player.RequireUseFor(item);
        // Any other store name, or none, means the store that sells for gold.
        if (request.OptionalText("store") == AllianceStore.Name)
            AllianceStore.Sell(request.Player, item, AmountOf(request));
        else
            Buy(request.Player, item, AmountOf(request));
    }

    private static void Buy(Player player, ItemDefinition item, int amount)
    {
        // PriceOf refuses an item without a store price, before any gold is spent. The event below
        // carries this total, not the price of one.
        var gold = player.World.PriceOf(item, item.Price, amount);
        player.Wallet.SpendGold(gold);
        player.Get<Inventory>().Give(item.Id, amount);
        player.Raise(new ItemsBought(item, amount, gold));
    }

    private static ItemDefinition ItemOf(Fields order) => ItemCatalogue.Get(order.Int("id"));

    /// <summary>
    /// An order without an amount is for one item.
    /// </summary>
    private static int AmountOf(Fields order) => order.OptionalInt("amount", 1, MostAtOnce) ?? 1;
}
