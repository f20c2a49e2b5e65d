/*
 * Shows one owned item in a tile that can later be given another. SetData fills it and, where
 * allowed, shows the marker for new items and schedules MarkAsSeen; a tap opens the item's
 * information and marks it at once. Both ways end in UpdateNotification, which reads RecentItems
 * afresh.
 */
namespace tovo.Items;

/// <summary>An owned item's tile: its icon on its rarity's colour, its short value and its count.</summary>
public partial class ItemDisplay : View
{
    private const float SeenAfter = 2;

    private IconSlot _slot = null!;
    private Node _newBubble = null!;
    private Button _button = null!;

    protected Item? Shown { get; private set; }

    /// <summary>An item without a rarity looks and reads as a common one.</summary>
    public static ItemRarity ShownRarity(Item item) => item.Rarity == ItemRarity.None ? ItemRarity.Common : item.Rarity;

    public virtual void SetData(Item? item, bool canMarkAsSeen, bool isInteractable)
    {
        // Drops the MarkAsSeen still pending for the previous item; otherwise it would fire early
        // and mark the new one.
        CancelInvoke();
        Shown = item;
        _button.Enabled = isInteractable;
        SetActive(item != null);
        if (item == null)
            return;

        Node.Name = item.GetTitle();
        _slot.Show(item.GetIconSpriteName(), CountText(item.Amount), ShownRarity(item));
        _slot.Effect = item.GetStoreTypeDisplay();
        _newBubble.SetActive(false);
        if (!canMarkAsSeen)
            return;
        UpdateNotification();
        Invoke(MarkAsSeen, SeenAfter);
    }

    public virtual void OnClick()
    {
        // Needs an item: SetData deactivates the tile when it gets null, so an empty one is not
        // there to tap.
        GameManager.Instance.ScreenManager.Show<UIModalItemInformation>().ShowItemInfo(Shown!);
        MarkAsSeen();
    }

    public void MarkAsSeen()
    {
        if (Shown != null)
            GameManager.MarkItemAsSeen(Shown.IntegerId);
        UpdateNotification();
    }

    public void UpdateNotification() =>
        _newBubble.SetActive(Shown != null && GameManager.RecentItems.ContainsKey(Shown.IntegerId));

    protected virtual string CountText(long amount) => Utils.FormatNumber(amount);

    protected override void OnEnabled()
    {
        // Stops a bounce cut short by hiding and restores full size, so the new one does not start
        // from a distorted scale.
        Node.KillTweens();
        Node.LocalScale = Vector3.One;
        Node.PunchScale(new Vector3(0.1f), 0.2f).SetEase(Ease.OutCirc);
    }
}
