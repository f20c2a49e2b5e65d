/*
 * Draws one city quest as a card and turns its buttons into calls on GameManager and QuestHelper.
 * SetQuest has to supply a quest before a button is used, because the handlers take the stored one
 * as present. UICityQuests uses the card both for the recommended quest and for the recycled rows
 * of its list, so SetQuest must overwrite all that an earlier quest has set.
 */
namespace tovo.Quests;

/// <summary>One city quest of the quests window.</summary>
public sealed partial class QuestDisplay : View
{
    /// <summary>
    /// Also the row height that UICityQuests gives its recycling list, so the card must keep
    /// fitting into it.
    /// </summary>
    public const float Height = 226;

    private CityQuest? quest;
    private Node _card = null!;
    private Label title = null!;
    private Image categoryImage = null!;
    private RewardStrip _rewards = null!;
    private Button collectButton = null!;
    private Button guideMeButton = null!;
    private Button dissmisButton = null!;

    private static GameManager Manager => GameManager.Instance;

    public CityQuest.Category GetQuestCategory() => quest?.QuestCategory ?? CityQuest.Category.None;

    public void SetQuest(CityQuest? q)
    {
        // Null clears the stored quest but leaves the old texts in place; UICityQuests hides the
        // card in that case.
        if ((quest = q) == null)
            return;
        title.Text = BaseQuest.TitleOr(quest.GetShortDescription(), quest.ID);
        _card.Background(quest.IsRecommendedQuest ? "frame_card_gold" : "frame_card");
        // A category without an entry, None included, gets the general city icon.
        categoryImage.SpriteName = QuestArt.CategoryIcons.GetValueOrDefault(GetQuestCategory(), "Icon_Missions_City");
        _rewards.Show(quest);
        setButtons(quest);
    }

    public void ShowQuestDetails() => Manager.uiScripts.uiQuestDetails.StartUpdateDisplay(quest!);

    public void CollectQuest() => Manager.CollectCityQuest(quest!.ID);

    public void GuideMe() => QuestHelper.Instance.GuideQuest(quest!);

    public void DissmisQuest() => Manager.DismissCityQuest(quest!);

    protected override Node Build() =>
        _card = Theme.CardRow(
            Theme
                .Pressable(
                    Ui.Stack(
                            categoryImage = Theme.Icon(size: 100),
                            Theme.Icon("icon_info", 52).Anchor(Align.BottomRight, 10, -10)
                        )
                        .Size(136)
                        .Background("slot_plain"),
                    ShowQuestDetails
                )
                .Named("Quest Details"),
            Ui.Column(4, title = Theme.Strong().OneLine().Shrink(0.55f), _rewards = Node.With<RewardStrip>()).Grow(),
            Ui.Column(
                    4,
                    collectButton = Theme.Button("QuestCollect", CollectQuest).Small().Sound(ButtonSound.Type.Reward),
                    guideMeButton = Theme.Button("QuestGuideMe", GuideMe, Tone.Blue).Deciding().Small(),
                    dissmisButton = Theme.Button("QuestSkip", DissmisQuest, Tone.Plain).Deciding().Small()
                )
                .Width(190)
        );

    /// <summary>
    /// A completed quest offers only collecting. For an unfinished one, skipping and guiding depend
    /// on separate conditions, so both, one or neither may show.
    /// </summary>
    private void setButtons(CityQuest shown)
    {
        collectButton.SetActive(shown.IsCompleted);
        dissmisButton.SetActive(!shown.IsCompleted && shown.Skippable);
        guideMeButton.SetActive(!shown.IsCompleted && shown.ShowGuideMeButton());
    }
}
