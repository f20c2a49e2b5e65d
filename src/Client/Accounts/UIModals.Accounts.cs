namespace tovo.UI;

public sealed partial class UIModals
{
    public UIFacebookModal facebookModal => Modal<UIFacebookModal>();
    public UIGooglePlayModal GooglePlayModal => Modal<UIGooglePlayModal>();
}
