/*
 * Asks the overlay layer for the tooltips on each access.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UITooltipModal UiTooltipModal => Layers.Overlays.Get<UITooltipModal>();
    public HintBubble Hint => Layers.Overlays.Get<HintBubble>();
}
