/*
 * Lays out a quest card from left to right: an icon slot, a growing middle with the title over a
 * sideways reward strip, and a narrow column of buttons. Build stores the nodes in fields while it
 * creates them, and the Setup methods later write to those fields, so none of them may run before
 * Build has.
 */
namespace tovo.Quests;

public sealed partial class QuestElement
{
    private Image questIconHolder = null!;
    private Image questIcon = null!;
    private Label questIconText = null!;
    /// <summary>
    /// Hidden until SetupQuestIconText gives it a text, so a card without points shows no empty
    /// pill.
    /// </summary>
    private Node _points = null!;
    private Label questTitleLabel = null!;
    private Node questTitleBackground = null!;
    private ScrollView rewardsScrollRect = null!;
    private Node _buttons = null!;
    /// <summary>
    /// The root that Build returns, kept so that StandOut can change the frame later.
    /// </summary>
    private Node _card = null!;

    public Button collectButton { get; private set; } = null!;
    public Button guideMeButton { get; private set; } = null!;
    public Button skipButton { get; private set; } = null!;

    /// <summary>For the recommended quest, which stands above the list.</summary>
    public void StandOut() => _card.Background("frame_card_gold");

    /// <summary>
    /// The assignments sit inside the tree, so a node that is moved keeps its field. Dropping an
    /// assignment leaves the field null, and the Setup method that uses it then throws.
    /// </summary>
    protected override Node Build() =>
        _card = Theme.CardRow(
            Ui.Stack(
                    questIconHolder = Ui.Image("slot_plain").Size(136),
                    questIcon = Theme.Icon(size: 100),
                    _points = Theme
                        .Pill(
                            Theme.Icon("dailytasks-activity-points", 40),
                            questIconText = Theme.Strong().FontSize(28).OneLine()
                        )
                        .Pad(10, 0, 16, 0)
                        .MinHeight(46)
                        .Anchor(Align.Bottom, 0, -20)
                        .Hidden()
                )
                .Size(136),
            Ui.Column(
                    4,
                    Ui.Stack(
                        questTitleBackground = Ui.Box(Color.Hex(0xA4E463), 12).Cover(),
                        questTitleLabel = Theme.Body().OneLine().Shrink(0.55f).Margin(8, 2).TextAlign(Align.Left)
                    ),
                    rewardsScrollRect = Ui.ScrollSideways(Ui.Row(6))
                )
                .Grow(),
            _buttons = Ui.Column(
                    4,
                    collectButton = Theme.Button("QuestCollect").Small().Sound(ButtonSound.Type.Reward),
                    guideMeButton = Theme.Button("QuestGuideMe", tone: Tone.Blue).Deciding().Small(),
                    skipButton = Theme.Button("QuestSkip", tone: Tone.Plain).Deciding().Small()
                )
                .Width(190)
        );
}
