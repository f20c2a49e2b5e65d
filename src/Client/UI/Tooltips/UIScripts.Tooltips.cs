namespace tovo.UI;

public sealed partial class UIScripts
{
    public UITooltipModal UiTooltipModal => Layers.Overlays.Get<UITooltipModal>();
}
