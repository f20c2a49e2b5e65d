/*
 * Shows an item in a tile and clears its new-item marker once it has been displayed for a while or
 * tapped. SetData may be called repeatedly on the same tile, and a null item hides it.
 * GameManager.RecentItems decides whether the marker shows.
 */
namespace tovo.Items;

/// <summary>An owned item's tile: its icon on its rarity's colour, its short value and its count.</summary>
public sealed partial class ItemDisplay : View
{
    private const float SeenAfter = 2;

    private IconSlot _slot = null!;
    private Node _newBubble = null!;
    private Button _button = null!;
    private Item? _item;

    /// <summary>An item without a rarity looks and reads as a common one.</summary>
    public static ItemRarity ShownRarity(Item item) => item.Rarity == ItemRarity.None ? ItemRarity.Common : item.Rarity;

    public void SetData(Item? item, bool canMarkAsSeen, bool isInteractable)
    {
        // Drops the pending MarkAsSeen of the previous item; otherwise a refilled tile could mark
        // its new item as seen too early.
        CancelInvoke();
        _item = item;
        _button.Enabled = isInteractable;
        SetActive(item != null);
        if (item == null)
            return;

        Node.Name = item.GetTitle();
        _slot.Show(item.GetIconSpriteName(), Utils.FormatNumber(item.Amount), ShownRarity(item));
        _slot.Effect = item.GetStoreTypeDisplay();
        _newBubble.SetActive(false);
        if (!canMarkAsSeen)
            return;
        UpdateNotification();
        Invoke(MarkAsSeen, SeenAfter);
    }

    public void UpdateAmount()
    {
        // Takes the current count from the item store by id, not from the Amount of the item held
        // here.
        if (_item != null)
            _slot.Amount.Text = Utils.FormatNumber(Game.Instance.Items.GetItemsNoOwned(_item.IntegerId));
    }

    public void OnClick()
    {
        GameManager.Instance.ScreenManager.Show<UIModalItemInformation>().ShowItemInfo(_item!);
        MarkAsSeen();
    }

    public void MarkAsSeen()
    {
        if (_item != null)
            GameManager.MarkItemAsSeen(_item.IntegerId);
        UpdateNotification();
    }

    public void UpdateNotification() =>
        _newBubble.SetActive(_item != null && GameManager.RecentItems.ContainsKey(_item.IntegerId));

    protected override void OnEnabled()
    {
        // A punch cut short could leave the tile at an odd size, so the tween is stopped and the
        // scale reset before a new one starts.
        Node.KillTweens();
        Node.LocalScale = Vector3.One;
        Node.PunchScale(new Vector3(0.1f), 0.2f).SetEase(Ease.OutCirc);
    }
}
