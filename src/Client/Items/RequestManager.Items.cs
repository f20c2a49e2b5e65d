/*
 * Builds the server requests that use, buy or speed things up with items. Each method pairs a
 * server route with a JSON body and returns the routine from Send, which also receives the
 * caller's Response. Several share the useItem route and differ only in the keys they fill, so the
 * key names are what tells the server which kind of use is meant. A change to a key here has to
 * match what the server reads.
 */
namespace tovo.Net;

public partial class RequestManager
{
    /// <summary>
    /// The general form of item use. Keys that do not apply to the item are set to null, so one
    /// body serves speed-ups, marches and renaming; getAndUse becomes the spendGold flag.
    /// </summary>
    public IEnumerator UseItem(
        Response response,
        Item item,
        uint amount,
        QueueTimer? timer = null,
        bool getAndUse = false,
        object? info = null,
        IReadOnlyDictionary<string, JsonNode?>? extraParams = null
    )
    {
        // Stays null unless a march speed-up comes with a MarchTimer; both speedUpType and marchId
        // depend on it.
        var march = item is ItemMarchSpeedUp ? timer as MarchTimer : null;
        // An ordinary speed-up takes its type from the timer, and so has none without a timer; a
        // march speed-up uses a fixed name.
        var speedUpType =
            item is ItemSpeedUp ? timer?.GetStringType()
            : march != null ? "marchSpeedUp"
            : null;
        // A march ID of 0 counts as no march, and info is read only when the item changes a name.
        var body = new JsonObject
        {
            ["id"] = item.Id,
            ["amount"] = Digits(amount),
            ["speedUpType"] = speedUpType.emptyOrNull() ? null : speedUpType,
            ["marchId"] = march is { MarchID: not 0 } ? march.MarchID : null,
            ["name"] = item is ItemChangeName ? ConvertJson.ToString(info) : null,
            ["spendGold"] = Flag(getAndUse),
        };
        // Extra parameters come last and so replace a key of the same name. They are cloned
        // because a JsonNode can have only one parent, and adding one that already sits in another
        // object throws.
        foreach (var (key, value) in extraParams ?? new Dictionary<string, JsonNode?>())
            body[key] = value?.DeepClone();
        return Send("city.cityHandler.useItem", response, body);
    }

    /// <summary>
    /// Sends no amount; the type is "army" when the march is in battle and null otherwise.
    /// </summary>
    public IEnumerator UseItemMarchRecall(
        Response response,
        ItemMarchRecall itemMarchRecall,
        ulong marchId,
        bool marchInBattle
    ) =>
        Send(
            "city.cityHandler.useItem",
            response,
            new()
            {
                ["id"] = itemMarchRecall.Id,
                ["marchId"] = marchId,
                ["type"] = marchInBattle ? "army" : null,
            }
        );

    /// <summary>
    /// The target travels as a nested destination object, with both coordinates passed through
    /// Digits.
    /// </summary>
    public IEnumerator UseItemTeleport(Response response, string id, Vector2 ToPosition) =>
        Send(
            "city.cityHandler.useItem",
            response,
            new()
            {
                ["id"] = id,
                ["destination"] = new JsonObject { ["x"] = Digits(ToPosition.X), ["y"] = Digits(ToPosition.Y) },
            }
        );

    public IEnumerator UseClearFogItem(Response response, Item item, int zoneId) =>
        Send("city.cityHandler.useItem", response, new() { ["id"] = item.Id, ["zoneId"] = zoneId });

    public IEnumerator UseItemResetCommanderSkillPoints(Response response, string itemId, uint commanderId) =>
        Send("city.cityHandler.useItem", response, new() { ["id"] = itemId, ["commanderId"] = commanderId });

    /// <summary>
    /// The flag is true only for the battle royale game type; any other type addresses the ordinary
    /// hero.
    /// </summary>
    public IEnumerator UseItemResetHeroSkillPoints(Response response, string itemId, GameType gameType) =>
        Send(
            "city.cityHandler.useItem",
            response,
            new() { ["id"] = itemId, ["isArenaHero"] = gameType == GameType.BattleRoyale }
        );

    public IEnumerator UsePresetItem(Response response, string itemId, int slotIndex) =>
        Send("city.cityHandler.useItem", response, new() { ["id"] = itemId, ["slot"] = Digits(slotIndex) });

    /// <summary>
    /// Like UsePresetItem, with the flag that tells an arena hero from the ordinary one.
    /// </summary>
    public IEnumerator UsePresetItemHero(Response response, string itemId, int slotIndex, GameType gameType) =>
        Send(
            "city.cityHandler.useItem",
            response,
            new()
            {
                ["id"] = itemId,
                ["slot"] = Digits(slotIndex),
                ["isArenaHero"] = gameType == GameType.BattleRoyale,
            }
        );

    /// <summary>
    /// Uses owned items and buys others in a single request. Both sequences map item ID to amount,
    /// and an empty one is sent as null.
    /// </summary>
    public IEnumerator PurchaseUseResourceItems(
        Response response,
        IEnumerable<KeyValuePair<int, uint>> useItems,
        IEnumerable<KeyValuePair<int, uint>> buyItems
    ) =>
        Send(
            "city.cityHandler.useItems",
            response,
            new() { ["items"] = ItemAmounts(useItems), ["buyItems"] = ItemAmounts(buyItems) }
        );

    /// <summary>
    /// Names the slot to speed up, unlike the overload-like method below, which sends the same
    /// route without a body.
    /// </summary>
    public IEnumerator UseFreeSpeedUpUpgrade(Response response, int index) =>
        Send("city.cityHandler.useFreeSpeedUp", response, new() { ["slot"] = index });

    public IEnumerator UseFreeSpeedUp(Response response) => Send("city.cityHandler.useFreeSpeedUp", response);

    public IEnumerator SendVideoAdWatchedSuccesseful(Response response, string speedUpType) =>
        Send("city.cityHandler.rewardVideoAdd", response, new() { ["speedUpType"] = speedUpType });

    /// <summary>
    /// Turns pairs into objects, so 7 → 3 becomes an entry with id 7 and amount 3. Returns null
    /// rather than an empty array when there are no pairs.
    /// </summary>
    private static JsonArray? ItemAmounts(IEnumerable<KeyValuePair<int, uint>> items)
    {
        JsonArray list =
        [
            .. items.Select(item => new JsonObject { ["id"] = Digits(item.Key), ["amount"] = Digits(item.Value) }),
        ];
        return list.Count > 0 ? list : null;
    }

    /// <summary>
    /// Buys without using, through the store's handler rather than the city's.
    /// </summary>
    public IEnumerator PurchaseItem(Response response, string id, uint amount) =>
        Send("city.storeItemsHandler.purchaseItem", response, new() { ["id"] = id, ["amount"] = Digits(amount) });
}
