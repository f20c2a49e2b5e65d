namespace tovo.Items;

/// <summary>One owned item up close, with whatever can be done with it from the inventory.</summary>
[NamedScreen("Item Information", Priority = ScreenManager.LayerPriority.Popup)]
public sealed partial class UIModalItemInformation : SimpleTweenScreen
{
    private const float CloseDelay = 0.2f;

    private ItemDisplay _itemDisplay = null!;
    private Label _itemTitle = null!;
    private Label _itemDescription = null!;
    private Label _rarityLabel = null!;
    private Node _rarityBackground = null!;
    private Node _itemsSelector = null!;
    private TextField _inputField = null!;
    private Slider _slider = null!;
    private Button _increaseAmount = null!;
    private Button _decreaseAmount = null!;
    private Button _maxAmount = null!;
    private Button _useButton = null!;
    private Button _goToButton = null!;
    private Node _itemContents = null!;
    private Node _itemContentsParent = null!;
    private Item _item = new();
    private int _selectedAmount;
    private bool _isClosing;

    public enum ItemAction
    {
        None,

        /// <summary>The item is spent on another screen.</summary>
        Information,
        MultipleUse,
        SingleUse,
        Pack,
    }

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
        CancelInvoke();
        _isClosing = false;
        _item = Game.Instance.Items.GetPlayerItem(item.Id) ?? item;
        _itemDisplay.SetData(_item, canMarkAsSeen: false, isInteractable: false);
        _itemTitle.Text = item.GetTitle();
        _itemDescription.Text = item.GetDescription() is { Length: > 0 } text ? text : item.GetTooltipDescription();
        ShowRarity(ItemDisplay.ShownRarity(_item));
        (_slider.Min, _slider.Max) = (1, _item.Amount);
        SetAmount(1);
        SetItemAction(ActionOf(_item));
    }

    private void SetItemAction(ItemAction action)
    {
        var isUsable = action is not (ItemAction.None or ItemAction.Information);
        var isLocked = action == ItemAction.SingleUse;
        _itemsSelector.Hidden(!isUsable).Opacity(isLocked ? 0.5f : 1).Require<Panel>().Interactable = !isLocked;
        _useButton.SetActive(isUsable);
        _goToButton.SetActive(action == ItemAction.Information);

        var contents = action == ItemAction.Pack ? ((ItemResourcePack)_item).m_Items : [];
        _itemContents.SetActive(contents.Count > 0);
        IconValueAmount.Fill(_itemContentsParent, contents);
    }

    private void SetAmount(long amount)
    {
        _selectedAmount = (int)Math.Max(1, Math.Min(amount, _item.Amount));
        _increaseAmount.Interactable = _maxAmount.Interactable = _selectedAmount < _item.Amount;
        _decreaseAmount.Interactable = _selectedAmount > 1;
        _inputField.SetSilently($"{_selectedAmount}");
        _slider.SetSilently(_selectedAmount);
    }

    private void IncreaseAmount() => SetAmount(_selectedAmount + 1);

    private void DecreaseAmount() => SetAmount(_selectedAmount - 1);

    private void SetMaxAmount() => SetAmount(_item.Amount);

    private void OnSliderValueChanged(float value) => SetAmount((long)value);

    private void OnValueChanged(string text)
    {
        if (text.Length > 0)
            SetAmount(_inputField.Number);
    }

    private void UseItem()
    {
        if (_isClosing || _inputField.Text.Length == 0)
            return;
        _isClosing = true;
        ItemFeedback.PlayUseSound(_item);
        ItemFeedback.TryToAnimateCollect(_item, _itemDisplay, 1);
        if (_item is ItemBoost boost)
            boost.HandleBoostIfPossible(Use);
        else if (_item is ItemClearFogOnMapZone fog)
            fog.HandleOnUseItem();
        else
            Use();
        Invoke(() => screenManager.Hide(this), CloseDelay);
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
        else if (ScreenThatSpends(_item) is not { } screen)
            GameManager.Instance.ShowComingSoonNotification();
        else if (screenManager.Breadcrumbs.All(below => below.Node.Name != screen))
            screenManager.ShowScreen(screen, force: true);
    }

    private static string? ScreenThatSpends(Item item) =>
        item switch
        {
            ItemBuilderSlot => "Builders Hut",
            ItemLootCrateKey => Constants.WINDOW_TAVERN,
            // TODO(accounts): show "Change Name", forced, for an ItemChangeName
            _ => null,
        };
}
