namespace tovo.Core;

public partial class GameManager
{
    /// <summary>An ally has asked for help; the next frame shows the help-all button.</summary>
    public bool onHelpRequest { get; set; }

    protected override void OnUpdate()
    {
        TaskQueue.RunNext();
        CatchUpWithPushes();
        if (!onHelpRequest)
            return;
        onHelpRequest = false;
        uiComponents.helpAllButton.SetActive(Game.Instance.showHelpAll());
    }

    private void CatchUpWithPushes()
    {
        Pushes.CatchUp();
        if (Pushes.IsOverrun && !MustLeaveLinkAlone)
            Reconnect();
    }
}
