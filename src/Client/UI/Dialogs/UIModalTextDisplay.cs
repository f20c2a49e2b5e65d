/*
 * Popup screen whose body text is set through SetText once it is built.
 */
namespace tovo.UI;

[NamedScreen("Text Display Modal", Priority = ScreenManager.LayerPriority.Popup)]
public sealed partial class UIModalTextDisplay : SimpleTweenScreen
{
    private Label _body = null!;

    public void SetText(string body) => _body.Text = body;
}
