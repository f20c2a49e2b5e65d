/*
 * Gives the promotion button, which the game overlay holds as PromoButton.
 */
namespace tovo.UI;

public sealed partial class UIManager
{
    public UIEventPackButton EventPackButton => GameOverlay.PromoButton;
}
