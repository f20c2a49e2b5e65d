namespace tovo.Items;

/// <summary>The button of one section of owned items. Leaving the section marks its items as seen.</summary>
public sealed class UIItemsSubTabButton(ItemsHandler.ItemCategory subTabButton) : RecentItemsBadge
{
    private bool _wasOn;

    protected override bool Counts(ItemsHandler.ItemCategory? category) => category == subTabButton;

    protected override void OnCreated() => Toggle.Changed.Add(OnToggled);

    protected override void OnDisabled()
    {
        if (Toggle.IsOn)
            MarkCategoryAsSeen();
    }

    // A toggle also reports "off" once as it starts, which is no visit.
    private void OnToggled(bool isOn)
    {
        if (_wasOn && !isOn)
            MarkCategoryAsSeen();
        _wasOn = isOn;
    }

    private void MarkCategoryAsSeen() =>
        GameManager.RecentItems = GameManager.RecentItems.Where(entry => !Counts(CategoryOf(entry.Key))).ToDictionary();
}
