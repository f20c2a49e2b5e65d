namespace tovo.Quests;

// What nothing calls now.
public sealed partial class UIQuestGuide
{
    public void CloseGuide()
    {
        GameManager.isGuideActive = false;
        SetActive(false);
    }
}
