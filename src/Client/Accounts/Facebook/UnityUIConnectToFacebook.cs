/*
 * Shows the link flow as a popup screen; the flow's close button goes through the screen's Close,
 * and a finished or failed link hides all screens before the main view returns.
 */
namespace tovo.Accounts;

[NamedScreen(Constants.CONNECT_TO_FACEBOOK, Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UnityUIConnectToFacebook : SimpleTweenScreen
{
    private FacebookLinkFlow _flow = null!;

    public override void Close()
    {
        // Told before the screen closes, so an abandoned choice is undone by whichever way Close
        // is reached.
        _flow.OnCloseModal();
        base.Close();
    }

    protected override Node Build() => _flow = new Node("Flow").Add(new Flow(this));

    protected override void OnCreated() => ServiceLocator.Register(this, overwrite: true);

    private sealed class Flow(BaseScreen screen) : FacebookLinkFlow
    {
        protected override Node BuildTerms() => TermsConsent.Notice();

        protected override void Close() => screen.Close();

        protected override void ReturnToMainView()
        {
            screen.screenManager.HideAll();
            base.ReturnToMainView();
        }
    }
}
