namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Clears what the last log-in left, before every log-in. Scenes, screens and the link stay.</summary>
    public void ResetData()
    {
        Resets++;
        Pushes.Clear();
        TaskQueue.Clear();
        uiScripts.uiQueue.ClearQueue();
        Game.Instance.ResetGameData();
        ResetCityProgress();
        onHelpRequest = false;
        ResetArena();

        ResetMarches();
        ResetQuests();
        ResetTutorial();
        AccountManager.ResetData();

        ResetChat();

        uiComponents.kingdomView.SetActive(false);
        uiComponents.helpAllButton.SetActive(false);
        uiComponents.marchMenuButton.SetActive(false);
        uiComponents.incomingMarchButton.SetActive(false);
    }
}
