/*
 * Reads the items table into typed definitions for the server and into JSON for the client. Rows
 * joins what a family shares with what each item adds, and both forms are built from it. The typed
 * catalogue is made once and keeps the order of the table, while Describe goes through the rows
 * again, strips the server's own keys and adds a price list for each shop.
 */
using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Items;

/// <summary>Every item there is, read from the items table.</summary>
public static class ItemCatalogue
{
    private sealed record Family(JsonObject Shared, JsonObject Items);

    private static readonly string[] ServerKeys = ["price", "alliancePrice", "marketPrice", "free", "leaders"];

    /// <summary>
    /// The id is the key in the table and not a member of the item, so it is merged in before the
    /// conversion. A duplicate id throws here, and with it the catalogue fails to load.
    /// </summary>
    private static readonly OrderedDictionary<int, ItemDefinition> ById = new(
        Rows().Select(row => KeyValuePair.Create(row.Id, row.Keys.Merge(new { row.Id }).To<ItemDefinition>()))
    );

    public static IReadOnlyList<ItemDefinition> All => ById.Values;

    /// <summary>Refuses an unknown id.</summary>
    public static ItemDefinition Get(int id) => ById.GetValueOrDefault(id) ?? throw Refuse("ServerUnknownItem");

    /// <summary>The main game's items of a category, smallest first.</summary>
    public static IEnumerable<ItemDefinition> Of(string category) =>
        All.Where(item => item.Category == category && !item.ArenaItem);

    internal static void Describe(JsonObject config)
    {
        JsonObject definitions = [];
        // Rows makes a new object for each item, so removing keys from it leaves the family's
        // shared keys whole for the next.
        foreach (var (id, keys) in Rows())
        {
            Array.ForEach(ServerKeys, key => keys.Remove(key));
            definitions[$"{id}"] = keys;
        }

        config["gameItems"] = definitions;
        var leaders = LordRules.LeadersOf(config);
        config["storeItems"] = Prices(leaders, item => item.Price);
        config["allianceStoreItems"] = Prices(leaders, item => item.AlliancePrice);
        config["blackMarketStoreItems"] = Prices(leaders, item => item.MarketPrice);
    }

    private static IEnumerable<(int Id, JsonObject Keys)> Rows() =>
        from family in Tables.Load<Family[]>("items")
        from item in family.Items
        select (Fields.ToInt(item.Key), new JsonObject().Merge(family.Shared).Merge(item.Value));

    /// <summary>The shops show what is of use to those who lead.</summary>
    private static JsonNode Prices(Leaders leaders, Func<ItemDefinition, int?> price) =>
        Wire.ToJson(
            All.Where(item => item.IsOfUseTo(leaders) && price(item) is not null).ToDictionary(item => item.Id, price)
        );
}
