/*
 * Opens the side selector, first setting openFromUserProfile so that AfterProcess leaves the
 * onboarding flag alone.
 */
namespace tovo.Accounts;

public sealed class UIChangePlayerSideButton : ButtonBehaviour
{
    public override void OnClick()
    {
        GameManager.Instance.uiScripts.uiSelectPlayerSide.openFromUserProfile = true;
        GameManager.Instance.ShowPlayerSideSelector();
    }
}
