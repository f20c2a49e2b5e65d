/*
 * Builds the research page: a header whose title follows the chosen category, a tab for each
 * category, the scrolled column that RootOf fills with trees, and a footer with a tip.
 */
namespace tovo.UI;

public sealed partial class UIResearchTrees
{
    protected override Node Build()
    {
        var group = new ToggleGroup();
        // ShowCategory later reads _tabs to mark the current tab and to turn away a category
        // without one.
        foreach (var category in ResearchTreeLayout.Categories)
            _tabs[category] = Theme.Tab(ResearchTreeLayout.TermOf(category), group, () => Select(category));

        return Theme.DarkPage(
            Theme.Header(windowTitleLabel = Theme.Title(), () => UIWindow.ShowClean(null), UIWindow.GoBack),
            Theme.TabBar([.. _tabs.Values]),
            _scroll = Ui.Scroll(content = Ui.Column()).WithScrollBar().Margin(top: -Theme.Gap, right: -ScrollBar.Width),
            Theme.Footer(Theme.Plus(56), Theme.Body("ResearchTreeTip").FontSize(30).Grow())
        );
    }
}
