namespace tovo.Items;

/// <summary>On a tab: a badge that counts the items which the player has received and not yet looked at.</summary>
public abstract class RecentItemsBadge : Component
{
    private CounterBadge _notifier = null!;

    public Toggle Toggle => Node.Require<Toggle>();

    protected abstract bool Counts(ItemsHandler.ItemCategory? category);

    protected static ItemsHandler.ItemCategory? CategoryOf(int itemId) =>
        Game.Instance.Items.GetItemConfig(itemId)?.ItemCategory;

    protected override void OnAttached() =>
        _notifier = Theme.Badge().Named("New").Anchor(Align.TopRight, 0, 8).In(Node);

    protected override void OnEnabled() => WhileEnabled(GameManager.UpdateRecentItems.Subscribe(_ => Recount()));

    private void Recount() =>
        _notifier.Count = GameManager
            .RecentItems.Where(entry => Counts(CategoryOf(entry.Key)))
            .Sum(entry => entry.Value);
}
