/*
 * Gives typed access to three modals, each looked up by its type on every read.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public UIFacebookModal facebookModal => Modal<UIFacebookModal>();
    public UIModalChangeName changeNameModal => Modal<UIModalChangeName>();
    public UIGooglePlayModal GooglePlayModal => Modal<UIGooglePlayModal>();
}
