/*
 * Ties the base upgrade overlay to one piece, which ShowUpgradeOverlay must store before the
 * offer, timer or bonus lines are read.
 */
namespace tovo.Heroes;

public sealed class UIUpgradeEquipmentOverlay : GearUpgradeOverlay
{
    private EquipmentItemState currentItem = null!;

    protected override UpgradeOffer Offer => currentItem.Offer;

    /// <summary>
    /// A timer running for another piece gives null, so it is not taken for this one's.
    /// </summary>
    protected override HeroUpgradeTimer? OwnTimer =>
        Game.Instance.UpgradeEquipmentTimer is { } timer && timer.EquipmentId == currentItem.EquipmentId ? timer : null;

    public void ShowUpgradeOverlay(EquipmentItemState itemState)
    {
        // Stored before Open, because Offer and OwnTimer read it.
        currentItem = itemState;
        var piece = itemState.Definition;
        Open(piece.LocalizedName, piece.IconName, UIHeroItems.GetIconBackgroundSprite(piece));
    }

    protected override void AddBonusLines(Node grid) =>
        UIHeroEquipmentListing.SetUpDetails(grid, Offer, showIncrease: true);

    protected override void StartUpgrade() => GameManager.Instance.UpgradeEquipment(currentItem.EquipmentId);
}
