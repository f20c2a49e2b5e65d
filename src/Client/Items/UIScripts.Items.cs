namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIItems uiItems => Window<UIItems>();
}
