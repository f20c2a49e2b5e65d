namespace tovo.Chat;

public sealed partial class UIMail
{
    private const float QuickActionHeight = 108;

    private Toggle mailTab = null!;
    private Toggle reportsTab = null!;
    private Node quickActionHeightModifier = null!;
    private Node quickActionPanel = null!;
    private Toggle quickActionToggle = null!;
    private Label deleteMessagesButtonLabel = null!;

    protected override Node Build()
    {
        var (tabs, views) = (new ToggleGroup(), Ui.Stack().Grow());
        mailView = new MailView(views);
        return Theme.Screen(
            "MailTitle",
            CloseWindow,
            Theme.TabBar(
                mailTab = Theme.Tab("MailMenu", tabs).OnClick(() => OnTab(View.Inbox)),
                reportsTab = Theme.Tab("ReportsTab", tabs).OnClick(() => OnTab(View.Reports))
            ),
            Ui.Column(views, quickActionHeightModifier = Ui.Stack(quickActionPanel = QuickActions()).Height(0)).Grow()
        );
    }

    private Node QuickActions() =>
        Theme
            .Footer(
                quickActionToggle = Theme.Checkbox("SelectAll").OnClick(ToggleAllMessages),
                Ui.Spacer(),
                Theme.Button(out deleteMessagesButtonLabel, "Delete", DeleteMessages, Tone.Red).Small()
            )
            .Margin(-36, 0, -36, -36)
            .Height(QuickActionHeight + 32)
            .Anchor(Align.Top, 0, -4)
            .FillWidth()
            .Opacity(0)
            .Hidden();
}
