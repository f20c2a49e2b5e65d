/*
 * Lays out the footer as a row of menu buttons with the view switch in the bottom left corner. The
 * entries are made with the object itself, while OnAttached puts them into the row and creates the
 * switch, so SwitchViewButton is null until then.
 */
namespace tovo.UI;

public sealed partial class GameFooter
{
    public const float Height = 224;

    /// <summary>The width of the bar in the middle of a wide window.</summary>
    public const float WideBar = 960;

    private UISwitchViewButton _switchViewButton = null!;

    public Node SwitchViewButton => _switchViewButton;
    public FooterButton itemsButton { get; } = Entry("footer_items", "Items", OpenItems);
    public FooterButton moreButton { get; } = Entry("footer_more", "MoreButton", OpenMore);

    /// <summary>Where each kind of reward lands in the footer.</summary>
    public IEnumerable<UICollectRewardManager.RewardTarget> RewardTargets =>
        [
            new(QuestReward.Item, itemsButton.Face),
            new(QuestReward.Loyalty, allianceButton.Face),
            new(QuestReward.AlliancePoints, allianceButton.Face),
            new(QuestReward.DailyTaskPoints, missionsButton.Face),
        ];

    protected override void OnAttached()
    {
        base.OnAttached();
        // Both arrangements set the same properties on one bar, so neither leaves anything of the
        // other behind: the infinite maximum lifts the limit of 960.
        this.Height(Height)
            .With(
                Ui.Row(commandersButton, missionsButton, itemsButton, allianceButton, moreButton)
                    .Height(132)
                    .Anchor(Align.Bottom)
                    .FillWidth()
                    .Arranged(
                        bar => bar.MaxWidth(float.PositiveInfinity).Pad(220, -24, 12, 6).Background("hud_bottom_bar"),
                        bar => bar.MaxWidth(WideBar).Pad(24, -24, 24, 6).Background("hud_bottom_board")
                    ),
                _switchViewButton = Node.With<UISwitchViewButton>("Switch View").Anchor(Align.BottomLeft, 14, 6)
            );
    }

    /// <summary>
    /// Static, since property initialisers call it and cannot use the instance. Grow lets the
    /// entries share the row's width.
    /// </summary>
    private static FooterButton Entry(string icon, string term, Action onClick) =>
        Theme.HudButton(Theme.Icon(icon, 120), term, onClick).Grow();
}
