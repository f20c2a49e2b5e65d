/*
 * Builds the window's two tabs over a stack of views; mailView must be created before the stack is
 * wrapped, as the panel properties of the class read from it.
 */
namespace tovo.Chat;

public sealed partial class UIMail
{
    private Toggle mailTab = null!;
    private Toggle reportsTab = null!;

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
            WithQuickActions(views)
        );
    }
}
