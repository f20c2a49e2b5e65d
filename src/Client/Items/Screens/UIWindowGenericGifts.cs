namespace tovo.UI;

/// <summary>What a chest from the inventory held.</summary>
[NamedScreen("Generic Gifts Modal", Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UIWindowGenericGifts : UIWindowGifts
{
    protected override bool AreRewardsInteractable => false;
}
