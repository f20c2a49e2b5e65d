namespace tovo.Events;

/// <summary>A picker for each token shop, whatever its dates.</summary>
public sealed class UIShopEventsListing : View
{
    private readonly Node grid = Ui.Column(Theme.SmallGap);

    protected override Node Build() => grid;

    protected override void OnEnabled()
    {
        foreach (var shopEvent in Game.Instance.ShopEvents)
            Node.With<UIShopEventPicker>("Shop Event").Do(picker => picker.Init(shopEvent)).In(grid);
    }

    protected override void OnDisabled() => grid.DestroyChildren();
}
