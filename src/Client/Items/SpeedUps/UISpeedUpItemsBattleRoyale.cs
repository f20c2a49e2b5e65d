namespace tovo.Items;

/// <summary>In the arena only marches are sped up, and only with the arena's own items.</summary>
public sealed class UISpeedUpItemsBattleRoyale : SpeedUpItemsWindow
{
    public static QueueTimer? timerPressed { get; set; }

    protected override QueueTimer? Pressed => timerPressed;

    protected override IEnumerable<Item> ListItems() =>
        Pressed is MarchTimer
            ? Game
                .Instance.Items.GetPlayerArenaItems(ItemsHandler.ItemCategory.Speedup)
                .OfType<ItemMarchSpeedUp>()
                .OrderBy(item => item.Quantity)
            : [];

    protected override Node Offers() => Theme.Banner("march_road", height: 300);
}
