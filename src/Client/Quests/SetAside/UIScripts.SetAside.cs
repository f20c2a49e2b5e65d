namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIScripts
{
    public UIQuestHelper uiQuestHelper => QuestHelper.Instance.Node.GetOrAdd<UIQuestHelper>();
}
