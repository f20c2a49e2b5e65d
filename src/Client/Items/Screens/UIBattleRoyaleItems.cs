/*
 * Wraps the battle royale item list in a window with a banner and hint. While enabled, it reloads
 * the list whenever the player's items are refreshed.
 */
namespace tovo.Items;

/// <summary>The items that the player holds in a battle royale.</summary>
public sealed class UIBattleRoyaleItems : View
{
    public UIBattleRoyaleItemsTabContent itemsContent { get; private set; } = null!;

    public void ReloadCurrentTab() => itemsContent.RefreshView();

    protected override Node Build() =>
        Theme.Window(
            "ArenaItems",
            Theme.Banner("banner_storeroom", Theme.Outlined("ArenaItemsHint")),
            itemsContent = Node.With<UIBattleRoyaleItemsTabContent>().Grow()
        );

    protected override void OnEnabled() => WhileEnabled(GameManager.OnRefreshPlayerItems.Subscribe(ReloadCurrentTab));
}
