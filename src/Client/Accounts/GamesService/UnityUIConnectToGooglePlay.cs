/*
 * Shows the games-service link flow as the content of a popup screen; closing from the flow or
 * from the screen ends in the screen's Close, which tells the flow first.
 */
namespace tovo.Accounts;

[NamedScreen(Constants.CONNECT_TO_GOOGLE_PLAY, Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UnityUIConnectToGooglePlay : SimpleTweenScreen
{
    private GooglePlayLinkFlow _flow = null!;

    public override void Close()
    {
        _flow.OnCloseModal();
        base.Close();
    }

    protected override Node Build() => _flow = new Node("Flow").Add(new Flow(this));

    private sealed class Flow(BaseScreen screen) : GooglePlayLinkFlow
    {
        protected override void Close() => screen.Close();
    }
}
