/*
 * Fills the details window for one city quest and handles its collect and guide buttons.
 * StartUpdateDisplay is where the quest is set, so it must run before either button is used;
 * QuestDisplay calls it.
 */
namespace tovo.Quests;

/// <summary>A city quest's story and its rewards.</summary>
public sealed partial class UIQuestDetails : View
{
    private CityQuest quest = null!;
    private bool showGuideMeButton;

    private static GameManager Manager => GameManager.Instance;

    public void StartUpdateDisplay(CityQuest shown)
    {
        quest = shown;
        UIWindow.Show(Node);
        MetricsManagerHandler.Log_ActionCityView("Quest", "Read Quest Details");
        // Must be stored before SetCollectButtonState runs, which reads it to decide on the guide
        // button.
        showGuideMeButton = quest.ShowGuideMeButton();
        SetCollectButtonState(quest.IsCompleted);
        longDescription.Text = quest.GetLongDescription();
        shortDescription.Text = quest.GetShortDescription();
        // The side's number begins the sprite name: a side with value 1 gives "1_advisor_circle".
        _adviser.SpriteName = $"{(int)Game.Instance.User.PlayerSide}_advisor_circle";
        foreach (var line in _lines)
            AddReward(line, quest.GetRewardValue(line.Kind.Type));
    }

    public void SetCollectButtonState(bool isOn)
    {
        collectButton.SetActive(isOn);
        helpQuestButton.SetActive(!isOn && showGuideMeButton);
    }

    private static void AddReward(RewardLine line, long value)
    {
        // Set in both directions, because the same row serves the next quest, which may grant what
        // this one does not.
        line.Row.SetActive(value != 0);
        line.Label.Text = Localization.Fact(line.Kind.Term, Utils.FormatNumber(value));
    }

    private void Collect()
    {
        Manager.CollectCityQuest(quest.ID);
        UIWindow.GoBack();
    }

    private void GuideMe() => QuestHelper.Instance.GuideQuest(quest);
}
