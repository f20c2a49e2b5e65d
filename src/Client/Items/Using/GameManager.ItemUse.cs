namespace tovo.Core;

// Using and buying items. The counts themselves change only with the server's item push.
public partial class GameManager
{
    /// <summary>The items whose use the server has not answered yet.</summary>
    private readonly List<Item> _itemsUnderWay = [];

    /// <summary>Raised when a rename has ended, with whether it succeeded.</summary>
    public static Signal<bool> UpdateUserName { get; } = new();

    /// <param name="timer">What a speed-up applies to.</param>
    /// <param name="info">The new name, for a rename.</param>
    /// <param name="extraParams">Further members of the request.</param>
    public void UseItem(
        Item item,
        uint amount,
        QueueTimer? timer = null,
        object? info = null,
        IReadOnlyDictionary<string, JsonNode?>? extraParams = null
    ) => StartRoutine(Server.UntilLogIn(IUseItem(item, amount, timer, getAndUse: false, info, extraParams)));

    /// <summary>Does not check the gold: ask <see cref="CheckIfEnoughGoldAvailable"/> first.</summary>
    public void BuyItem(Item item, uint amount) =>
        Server.Ask(
            this,
            response => m_RequestManager.PurchaseItem(response, item.Id, amount),
            accepted: _ =>
            {
                ToastItems(
                    amount == 1 ? "ItemsGetMessageConfirmation" : "ItemsMultipleGetMessageConfirmation",
                    item,
                    amount
                );
                AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.purchaseStoreItem);
            },
            refused: UIGeneralModal.InformOfRefusal,
            loader: true
        );

    public void BuyAndUseItem(Item item, uint amount, QueueTimer? timer = null, object? info = null) =>
        StartRoutine(Server.UntilLogIn(IUseItem(item, amount, timer, getAndUse: true, info, extraParams: null)));

    /// <summary>Uses owned items and buys others, by id and amount, for a total of one resource.</summary>
    public void BuyAndUseAmountItems(
        KeyValuePair<int, uint>[] useItems,
        KeyValuePair<int, uint>[] buyItems,
        int totalQuantity,
        string resourceName,
        string iconName,
        Action? onSuccess = null,
        Action? leave = null
    )
    {
        // The upgrade screen's older twin, which only a test opens. Any other screen follows the state by itself.
        if (uiLayers.Windows.Existing<UIBuildingRequirements>() is { } requirements)
            QueuedUpdates += requirements.ForceRefresh;
        Server.Ask(
            this,
            response => m_RequestManager.PurchaseUseResourceItems(response, useItems, buyItems),
            accepted: _ =>
            {
                ReceiveTotal(totalQuantity, resourceName, iconName);
                onSuccess?.Invoke();
            },
            refused: UIGeneralModal.InformOfRefusal,
            loader: true,
            leave: leave
        );
    }

    /// <summary>Offers the store when the answer is no.</summary>
    public bool CheckIfEnoughGoldAvailable(long amount)
    {
        if (Game.Instance.GoldAmount >= amount)
            return true;
        ShowGoToStoreModal();
        return false;
    }

    public void ShowGoToStoreModal() => StartRoutine(ItemDialogs.OfferGold());

    private IEnumerator IUseItem(
        Item item,
        uint amount,
        QueueTimer? timer,
        bool getAndUse,
        object? info,
        IReadOnlyDictionary<string, JsonNode?>? extraParams
    )
    {
        // Asked at the click too: the reply to an earlier one may come in the same frame.
        if (IsWaste())
            yield break;
        yield return Wait.EndOfFrame;
        if (IsWaste())
            yield break;
        refreshCycles = 1;
        if (item.ItemCategory == ItemsHandler.ItemCategory.Speedup)
            OnUseItem.Fire(item);
        if (RefuseUse(item))
            yield break;
        if (item is ItemResourcePack)
            refreshCycles = 2;

        _itemsUnderWay.Add(item);
        var (used, list) = (new Response(), ScreenManager.IsInFront ? null : UIWindow.current);
        Server.Ask(
            this,
            response => m_RequestManager.UseItem(used = response, item, amount, timer, getAndUse, info, extraParams),
            accepted: _ =>
            {
                _itemsUnderWay.Remove(item);
                item.AfterUseItem(item, amount, used);
                if (item.LeavesItsList && list != null && list == UIWindow.current)
                    UIWindow.GoBack();
                UINotification.Instance.ShowReceived(item.DescribeUse(amount), item.GetIconSpriteName());
            },
            refused: refusal =>
            {
                _itemsUnderWay.Remove(item);
                item.AfterRefusedUse(refusal);
            },
            answered: isUsed =>
            {
                if (item is ItemChangeName && !Server.IsUncertain)
                    UpdateUserName.Fire(isUsed);
            }
        );

        bool IsWaste() => _itemsUnderWay.Exists(item.WouldWaste);
    }

    private static void ReceiveTotal(int totalQuantity, string resourceName, string iconName)
    {
        if (resourceName == Localization.Get("BookmarkSlots"))
            Game.Instance.BookmarksCapacity += (uint)totalQuantity;
        UINotification.Instance.ShowReceived(ItemFeedback.Received(totalQuantity, resourceName), iconName);
    }

    /// <summary>True after telling the player why the item cannot be used now.</summary>
    private bool RefuseUse(Item item)
    {
        var game = Game.Instance;
        switch (item)
        {
            case ItemBoost { IsPeaceShield: true } when WarZone.IsTileInForest(game.User.GridPosition):
                UINotification.Instance.ShowFailure("NoShieldInForestPopupText", "NoShieldInForestPopupTitle");
                return true;
            case ItemTeleport { TeleportType: ItemTeleport.Type.Random } when UseItemConditions.HasTroopsAway():
                UIGeneralModal.InformTerms("Teleport", "ActiveMarchesTeleportPopUp");
                return true;
            case ItemBuilderSlot when game.HasSecondBuilder:
                UIGeneralModal.InformTerms("builderSlot2Title", "SecondBuilderPopUpInfo");
                return true;
            default:
                return false;
        }
    }

    private static void ToastItems(string term, Item item, uint amount) =>
        UINotification.Instance.ShowReceived(item.Mention(term, amount), item.GetIconSpriteName());
}
