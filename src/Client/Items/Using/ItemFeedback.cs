namespace tovo.Items;

/// <summary>What the player hears and sees on tapping Use.</summary>
internal static class ItemFeedback
{
    /// <summary>Thousands can be used at once, and an icon for each would stall the frame.</summary>
    private const uint MostFlights = 30;

    public static void PlayUseSound(Item item)
    {
        if (item is ItemSpeedUp)
            SoundManager.Instance.PlaySpeedupSound();
        else
            SoundManager.Instance.PlayTapSound();
    }

    /// <summary>Flies what a resource item or a chest gives from <paramref name="origin"/> to its place on the HUD.</summary>
    public static void TryToAnimateCollect(Item item, Node? origin, uint amount) => Fly(origin, Flights(item, amount));

    /// <summary>Flies a ware, or what it holds, to the items.</summary>
    public static void AnimatePurchase(Item item, Node? origin) =>
        Fly(
            origin,
            item is ItemResourcePack ? Flights(item, 1) : [(QuestReward.Item, (string?)item.GetIconSpriteName())]
        );

    /// <summary>What the player hears once so much of a resource is his.</summary>
    public static string Received(long total, string name) =>
        Localization.Get(
            "ItemsResourcesAddedNotification",
            ("TOTAL_RESOURCE", Utils.FormatNumber(total)),
            ("RESOURCE", name)
        );

    internal static IEnumerable<(QuestReward Kind, string? Sprite)> Flights(Item item, uint amount) =>
        item switch
        {
            { ItemCategory: ItemsHandler.ItemCategory.Resource } => Enumerable.Repeat(
                (RewardOf(item), (string?)item.GetIconSpriteName()),
                (int)Math.Min(amount, MostFlights)
            ),
            ItemResourcePack { ItemCategory: ItemsHandler.ItemCategory.Tresure } pack => pack.YieldsPieces
                ? Enumerable.Repeat((QuestReward.Item, (string?)null), pack.ChestItemsAmount)
                : pack.m_Items.Keys.Select(content => (QuestReward.Item, (string?)content.GetIconSpriteName())),
            _ => [],
        };

    private static void Fly(Node? origin, IEnumerable<(QuestReward Kind, string? Sprite)> flights)
    {
        var trigger = origin?.GetOrAdd<UIMovingRewardTrigger>();
        foreach (var (kind, sprite) in flights)
            trigger?.OnCollect(kind, sprite);
    }

    private static QuestReward RewardOf(Item item) =>
        item switch
        {
            ItemResource resource => Resource.RewardOf(resource.Type),
            ItemGold => QuestReward.Gold,
            _ => QuestReward.Experience,
        };
}
