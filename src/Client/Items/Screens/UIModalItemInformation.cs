namespace tovo.Items;

/// <summary>One owned item up close, with whatever can be done with it from the inventory.</summary>
[NamedScreen("Item Information", Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UIModalItemInformation : ItemInfoScreen
{
    private Button _maxAmount = null!;
    private Button _useButton = null!;
    private Button _goToButton = null!;

    public enum ItemAction
    {
        None,

        /// <summary>The item is spent on another screen.</summary>
        Information,
        MultipleUse,
        SingleUse,
        Pack,
    }

    protected override long MaxAmount => _item.Amount;
    protected override Item Latest => Game.Instance.Items.GetPlayerItem(_item.Id) ?? _item;

    public static ItemAction ActionOf(Item item) =>
        item switch
        {
            ItemResource
            or ItemBoost
            or ItemVipItem
            or ItemResetHeroSkills
            or ItemGold
            or ItemRefreshQuests
            or ItemClearFogOnMapZone
            or ItemBookmark
            or ItemStamina => item.CanUseMultiple ? ItemAction.MultipleUse : ItemAction.SingleUse,
            ItemCommanderRankPoint
            or ItemCommanderTalentPart
            or ItemCommanderUniversalTalentPart
            or ItemCommanderXp
            or ItemLootCrateKey
            or ItemBuilderSlot
            or ItemChangeName => ItemAction.Information,
            ItemResourcePack { ChestType: ItemResourcePack.Type.CommanderPartsChest } => ItemAction.MultipleUse,
            ItemResourcePack => ItemAction.Pack,
            ItemTeleport { TeleportType: ItemTeleport.Type.Random } => ItemAction.SingleUse,
            _ => ItemAction.None,
        };

    public void ShowItemInfo(Item item)
    {
        _item = item;
        Describe(Latest);
        SetItemAction(ActionOf(_item));
    }

    protected override Node[] Actions() =>
        [
            _useButton = Theme.UseButton(UseItem).MinWidth(380),
            _goToButton = Theme.Button("GoToItemScreen", InformationAction, Tone.Blue).MinWidth(380),
        ];

    protected override Node Shortcut() => _maxAmount = Theme.Button("UseAll", SetMaxAmount, Tone.Blue).Small();

    protected override void OnAmountChanged() =>
        _increaseAmount.Interactable = _maxAmount.Interactable = _selectedAmount < MaxAmount;

    private void SetItemAction(ItemAction action)
    {
        var isUsable = action is not (ItemAction.None or ItemAction.Information);
        var isLocked = action == ItemAction.SingleUse;
        _itemsSelector.Hidden(!isUsable).Opacity(isLocked ? 0.5f : 1).Require<Panel>().Interactable = !isLocked;
        _useButton.SetActive(isUsable);
        _goToButton.SetActive(action == ItemAction.Information);

        ShowContents(action == ItemAction.Pack ? ((ItemResourcePack)_item).m_Items : []);
    }

    private void SetMaxAmount() => SetAmount(MaxAmount);

    private void UseItem()
    {
        if (!CanAct)
            return;
        ItemFeedback.PlayUseSound(_item);
        FlyAndClose();
        if (_item is ItemClearFogOnMapZone fog)
            fog.HandleOnUseItem();
        else
            _item.HandleItemIfPossible(Use);
    }

    private void Use() => GameManager.Instance.UseItem(_item, (uint)_selectedAmount);

    private void InformationAction()
    {
        screenManager.Hide();
        if (
            _item
            is ItemCommanderRankPoint
                or ItemCommanderTalentPart
                or ItemCommanderUniversalTalentPart
                or ItemCommanderXp
        )
            UIWindowCommandersFullscreen.OpenFor(_item);
        else if (ScreenThatSpends(_item) is { } screen && !screenManager.Breadcrumbs.Contains(screen))
            screenManager.ShowScreen(screen, force: true);
    }

    private BaseScreen? ScreenThatSpends(Item item) =>
        item switch
        {
            ItemBuilderSlot => screenManager.GetScreen<UIWindowBuildersHut>(),
            ItemLootCrateKey => screenManager.GetScreen<UIWindowTavern>(),
            ItemChangeName => screenManager.GetScreen<UnityUIChangeName>(),
            _ => null,
        };
}
