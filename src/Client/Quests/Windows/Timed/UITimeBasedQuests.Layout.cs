/*
 * Builds the section for one kind of timed quest: a banner with the refresh countdown, the list,
 * and a footer with the refresh and collect-all buttons. Each row receives this section as its
 * window and reports back through it, while OnItemRefresh gives the row its quest. Build must run
 * before UpdateQuests or UpdateTimer, which write to these fields.
 */
namespace tovo.Quests;

public sealed partial class UITimeBasedQuests
{
    private RecyclingList listWrapper = null!;
    private ScrollView scrollView = null!;
    /// <summary>
    /// Stacked with the list in one place; UpdateQuests shows it only at a count of zero.
    /// </summary>
    private Node noQuestsLeftContainer = null!;
    private Button collectAll = null!;
    private Button _refresh = null!;
    private Label refreshInLabel = null!;

    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            Theme.Banner("quests_board", refreshInLabel = Theme.Outlined(), 300),
            Ui.Stack(
                    scrollView = Theme.UnevenList(
                        out listWrapper,
                        () => new Node("Timed Quest").Add(new UITimeBasedQuestItem(this)),
                        OnItemRefresh
                    ),
                    noQuestsLeftContainer = Theme.Empty("TimedQuestsAllDone", "quest_icon")
                )
                .Grow(),
            Theme.Footer(
                _refresh = Theme.Button("QuestsRefresh", OnRefreshQuestPressed, Tone.Blue).MinWidth(400),
                collectAll = Theme
                    .LockableButton("QuestsCollectAll", OnCollectAllPressed)
                    .MinWidth(400)
                    .Sound(ButtonSound.Type.Reward, when: () => MayCollectAll)
            )
        );
}
