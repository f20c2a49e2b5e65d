namespace tovo.UI;

/// <summary>A tile of the gold shop, which has no count and is never new.</summary>
public sealed class UIGoldShopItemDisplay : ItemDisplay
{
    public override void SetData(Item? item, bool canMarkAsSeen, bool isInteractable) =>
        base.SetData(item, canMarkAsSeen: false, isInteractable);

    public override void OnClick() =>
        GameManager.Instance.ScreenManager.Show<UIModalGoldShopItemInformation>().ShowItemInfo(Shown!);

    protected override string CountText(long amount) => "";
}
