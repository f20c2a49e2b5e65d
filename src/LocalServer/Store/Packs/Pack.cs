using Zund.LocalServer.Items;

namespace Zund.LocalServer.Store;

/// <summary>One pack of the store, as the packs table has it.</summary>
public sealed record Pack
{
    /// <param name="Increase">Added to the gold for each month of the streak, up to the cap.</param>
    public sealed record DailyChest(int Days, int? Gold, int? Increase, int? Cap, Dictionary<int, int>? Items);

    public sealed record GrowingBonus(int Value, int? Increase, int? Cap);

    public static IReadOnlyList<Pack> All { get; } = Tables.Load<Pack[]>("packs");

    public required int Id { get; init; }

    /// <summary>The platform store's id for it.</summary>
    public required string Product { get; init; }
    public required string Section { get; init; }

    /// <summary>The stem of its terms.</summary>
    public string? Title { get; init; }
    public string? Bundle { get; init; }

    public int? Gold { get; init; }
    public int? GoldBonus { get; init; }
    public Dictionary<int, int>? Items { get; init; }

    /// <summary>The gift that the buyer's alliance gets.</summary>
    public int? GiftType { get; init; }

    /// <summary>Makes it a subscription.</summary>
    public DailyChest? Daily { get; init; }
    public Dictionary<BonusType, GrowingBonus>? Bonuses { get; init; }
    public string[]? Perks { get; init; }

    /// <summary>When it is on sale; null for always.</summary>
    public SalePeriod? Sale { get; init; }

    /// <summary>Purchases in one sale. A pack with a sale but no limit is a one-time offer.</summary>
    public int? Limit { get; init; }

    /// <summary>Purchases count for good, not only within their sale.</summary>
    public bool Lifetime { get; init; }

    /// <summary>The pack that must have been bought first.</summary>
    public int? After { get; init; }

    /// <summary>Keys that only concern the pack's look, sent as they stand.</summary>
    public JsonObject? Show { get; init; }

    /// <summary>The platform store renews it by itself. The client tells such a pack by its perks or bonuses.</summary>
    public bool Renews => Perks != null || Bonuses != null;

    /// <summary>What its items would cost in gold.</summary>
    public long GoldWorth => Worth(Items) + Worth(Daily?.Items) * (Daily?.Days ?? 0);

    public static Pack Get(int id) => All.FirstOrDefault(pack => pack.Id == id) ?? throw Refuse("ServerUnknownPack");

    public static Pack OfProduct(string product) =>
        All.FirstOrDefault(pack => pack.Product == product) ?? throw Refuse("ServerUnknownPack");

    /// <summary>What is the same for every player.</summary>
    public JsonObject Describe() =>
        new JsonObject()
            .Merge(
                new
                {
                    internalId = Id,
                    externalId = new { android = Product },
                    storeSection = Section,
                    position = All.TakeWhile(pack => pack.Id != Id).Count() + 1,
                    specialTitle = Title,
                    specialTitleDescription = Title != null && Daily == null ? Title + "Tease" : null,
                    bundleName = Bundle,
                    downloadPath = Bundle == null ? null : BundlePublisher.StoragePath,
                    Gold,
                    GoldBonus,
                    GoldWorth,
                    items = List(Items),
                    GiftType,
                    dailyRewards = DescribeChest(),
                    Bonuses,
                    Perks,
                    Limit,
                }
            )
            .Merge(Show);

    public JsonObject? DescribeChest() =>
        Daily == null
            ? null
            : new JsonObject().Merge(
                new
                {
                    Daily.Days,
                    Daily.Gold,
                    Daily.Increase,
                    Daily.Cap,
                    items = List(Daily.Items),
                }
            );

    private static object? List(Dictionary<int, int>? items) =>
        items?.Select(item => new { id = item.Key, amount = item.Value });

    private static long Worth(Dictionary<int, int>? items) =>
        items?.Sum(item => (long)(ItemCatalogue.Get(item.Key).Price ?? 0) * item.Value) ?? 0;
}
