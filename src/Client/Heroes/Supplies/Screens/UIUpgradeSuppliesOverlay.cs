/*
 * Offers the upgrade of one supply and starts it. ShowUpgradeOverlay stores the item before it
 * calls Open, because the overrides read their offer, timer and bonus lines from that field.
 */
namespace tovo.Heroes;

public sealed class UIUpgradeSuppliesOverlay : GearUpgradeOverlay
{
    private SuppliesItemState currentItem = null!;

    protected override UpgradeOffer Offer => currentItem.Offer;
    protected override bool HelpComesFirst => currentItem == Game.Instance.HeroCurrentSupplies.UpgradingItem;

    /// <summary>
    /// Only the kind is compared, so a running upgrade of another level of this kind counts too.
    /// </summary>
    protected override HeroUpgradeTimer? OwnTimer =>
        Game.Instance.UpgradeSuppliesTimer is { } timer && timer.SuppliesId == currentItem.SuppliesId ? timer : null;

    public void ShowUpgradeOverlay(SuppliesItemState itemState)
    {
        currentItem = itemState;
        var kind = itemState.Definition;
        Open(kind.LocalizedName, kind.IconName, UIHeroSupplies.GetIconBackgroundSprite(kind));
    }

    protected override void AddBonusLines(Node grid) =>
        UIHeroSuppliesListing.SetUpDetails(grid, Offer, showIncrease: true);

    /// <summary>
    /// The request names the level to reach: from level 2 it asks for 3.
    /// </summary>
    protected override void StartUpgrade() =>
        GameManager.Instance.UpgradeSupply(currentItem.SuppliesId, currentItem.CurrentLevel + 1);
}
