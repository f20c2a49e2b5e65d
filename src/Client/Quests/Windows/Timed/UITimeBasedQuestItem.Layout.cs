/*
 * Builds the card of a timed quest: the picture, the title above the rewards, the time with the
 * two buttons, and the progress timer beneath. The fields are assigned while the expression is
 * evaluated, so SetQuest can fill them only after Build has run.
 */
namespace tovo.Quests;

public sealed partial class UITimeBasedQuestItem
{
    private Label titleLabel = null!;
    private Label timerLabel = null!;
    private IconSlot _picture = null!;
    private RewardStrip _rewards = null!;
    private Button startButton = null!;
    private Button collectButton = null!;
    private UIQueueTimer progressTimer = null!;

    protected override Node Build() =>
        Theme.Card(
            Ui.Row(
                Theme.Gap,
                _picture = Theme.Slot(size: 150),
                Ui.Column(4, titleLabel = Theme.Strong().OneLine(), _rewards = Node.With<RewardStrip>()).Grow(),
                Ui.Column(
                        8,
                        Theme.IconAmount("icon_hourglass", out timerLabel, 44).Align(Align.Center),
                        startButton = Theme.Button("QuestStart", StartQuest, Tone.Blue).Small(),
                        collectButton = Theme
                            .Button("QuestCollect", CollectQuest)
                            .Small()
                            .Sound(ButtonSound.Type.Reward)
                    )
                    .Width(190)
            ),
            progressTimer = UIQueueTimer.Embedded().Hidden()
        );

    /// <summary>
    /// The whole name is lower-cased, so Epic asks for "timed_quest_epic". None passes null for the
    /// name, but still passes its rarity on.
    /// </summary>
    private void ShowRarity(ItemRarity rarity) =>
        _picture.Show(rarity == ItemRarity.None ? null : $"timed_quest_{rarity}".ToLowerInvariant(), rarity: rarity);
}
