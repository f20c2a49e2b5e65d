namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Clears what the last log-in left, before every log-in. Scenes, screens and the link stay.</summary>
    public void ResetData()
    {
        TaskQueue.Clear();
        // TODO(queue): empty the timer queue
        Game.Instance.ResetGameData();
        ResetCityProgress();
        onHelpRequest = false;
        isArenaQueue = false;
        // TODO(queue): UIQueue.ResetData, which offers the three hints again

        ResetMarches();
        ResetQuests();
        AccountManager.ResetData();

        blockedUsers.Clear();
        // TODO(chat): tell the chat manager that the link is gone

        // TODO(hud): hide the kingdom view, the help-all button, the march menu button and the chat preview
    }
}
