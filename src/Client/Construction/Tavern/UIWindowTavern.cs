/*
 * Runs the opening of a chest from click to rewards. A click picks the free opening, an owned key
 * or a key for sale; StartOpenChest then asks the server and starts the animation together. The
 * answer arrives through the static SetRewardsToShow, and ShowRewards, started when the animation
 * ends, waits for it, so either may finish first. Rewards open the gifts window; a failure is
 * explained and the chests are shut again.
 */
using ChestKind = tovo.Construction.TavernState.ChestKind;

namespace tovo.Construction;

/// <summary>The tavern's two chests, opened for free, with a key, or with a key bought on the spot.</summary>
[NamedScreen(Constants.WINDOW_TAVERN)]
public sealed partial class UIWindowTavern : SimpleTweenScreen
{
    private static JsonArray? _pendingRewardsToShow;
    private static Response _refusal = new();
    private static bool _isAnswered;

    private readonly Dictionary<ChestKind, TavernChestView> _chests = [];
    /// <summary>
    /// True from the start of an opening until ShowUIData; meanwhile neither chest can be opened.
    /// </summary>
    private bool _waitOpenAnimation;

    /// <summary>The server's answer to an opening. Anything but a list of rewards means that it failed.</summary>
    public static void SetRewardsToShow(JsonNode? loot, Response? refusal = null) =>
        (_pendingRewardsToShow, _refusal, _isAnswered) = (loot as JsonArray, refusal ?? new(), true);

    /// <summary>Shuts the chests and counts the keys anew.</summary>
    public void ShowUIData()
    {
        // Ends a ShowRewards still waiting for an earlier answer, which could otherwise act on the
        // next opening.
        StopAllRoutines();
        _waitOpenAnimation = false;
        foreach (var chest in _chests.Values)
            chest.Shut();
        CountKeys();
        UpdateTimers();
        // This method also runs after a failed opening, with the window still enabled, so the old
        // timer is cancelled before a new one starts.
        CancelInvoke(UpdateTimers);
        Repeat(UpdateTimers, 1, 1);
    }

    /// <summary>
    /// Goes from cheapest to dearest: free, then an owned key, then one from the store. If the
    /// store has no matching key either, the click does nothing.
    /// </summary>
    public void OnOpenChestClick(ChestKind kind)
    {
        if (Game.Instance.TavernState.Chests[kind] is { IsAvailableFree: true })
            StartOpenChest(kind, () => GameManager.Instance.CollectTavernChest(kind));
        else if (OwnedKey(kind) is { } key)
            StartOpenChest(kind, () => GameManager.Instance.UseItem(key, 1));
        else if (KeyAmong(Game.Instance.Items.GetStoreItems(ItemsHandler.ItemCategory.Other), kind) is { } forSale)
            OfferKey(kind, forSale);
    }

    public void OnChestOpenAnimationFinished() => StartRoutine(ShowRewards());

    protected override void OnCreated() => ServiceLocator.Register(this);

    protected override void OnEnabled()
    {
        ShowUIData();
        KeepUpToDate(CountKeys);
    }

    protected override void OnDisabled() => CancelInvoke(UpdateTimers);

    /// <summary>
    /// Items with an amount of 0 are filtered out, so a used-up key leads on to the store offer.
    /// </summary>
    private static ItemLootCrateKey? OwnedKey(ChestKind kind) =>
        KeyAmong(Game.Instance.Items.GetMyItems(ItemsHandler.ItemCategory.Other).Where(item => item.Amount > 0), kind);

    private static ItemLootCrateKey? KeyAmong(IEnumerable<Item> items, ChestKind kind)
    {
        var type = kind == ChestKind.Secret ? ItemLootCrateKey.Type.Silver : ItemLootCrateKey.Type.Gold;
        return items.OfType<ItemLootCrateKey>().FirstOrDefault(key => key.KeyType == type);
    }

    private void CountKeys()
    {
        foreach (var (kind, chest) in _chests)
            chest.Keys = OwnedKey(kind)?.Amount ?? 0;
    }

    private void UpdateTimers()
    {
        foreach (var (kind, chest) in _chests)
            chest.CheckChestTimer(Game.Instance.TavernState.Chests[kind], canOpen: !_waitOpenAnimation);
    }

    private void OfferKey(ChestKind kind, ItemLootCrateKey key)
    {
        UIWindowGeneralPopup
            .ShowGeneral(
                Buy,
                null,
                Localization.Get("LootCrateKeyPopupTitle"),
                Localization.Get("LootCrateKeyPopupText")
            )
            .CustomizeForBuyItem(key.GetTitle(), key.GoldCost);

        void Buy()
        {
            // The gold is compared when the player confirms, not when the offer appears. Exactly
            // the price is enough: 100 gold buys a key for 100.
            if (Game.Instance.GoldAmount < key.GoldCost)
                UIWindowGeneralPopup.ShowGoToStore();
            else
                StartOpenChest(kind, () => GameManager.Instance.BuyAndUseItem(key, 1));
        }
    }

    private void StartOpenChest(ChestKind kind, Action askServer)
    {
        (_pendingRewardsToShow, _isAnswered, _waitOpenAnimation) = (null, false, true);
        askServer();
        _chests[kind].Open();
        // Locks the buttons now instead of at the next tick, up to a second later.
        UpdateTimers();
    }

    private IEnumerator ShowRewards()
    {
        // Checks once per frame; if the answer came during the animation, the loop is skipped.
        while (!_isAnswered)
            yield return null;
        if (_pendingRewardsToShow is { } loot)
        {
            // The chests stay open and locked behind the gifts; ShowUIData is what resets them.
            UIWindowGifts.Show<UIWindowTavernGifts>(ItemModel.ReadAll(loot));
            yield break;
        }
        Server.Explain(_refusal);
        ShowUIData();
    }
}
