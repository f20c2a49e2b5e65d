/*
 * Reuses the gifts window for a tavern chest, and when it hides, has a tavern still showing draw
 * its data again.
 */
namespace tovo.Construction;

/// <summary>What a tavern chest held.</summary>
[NamedScreen("Tavern Gifts", Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UIWindowTavernGifts : UIWindowGifts
{
    protected override bool AreRewardsInteractable => true;

    protected override void OnHide() => screenManager.Showing<UIWindowTavern>()?.ShowUIData();
}
