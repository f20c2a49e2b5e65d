/*
 * Builds a foldable category for each CategoryId when the page is enabled and destroys them when
 * it is disabled, so that each visit shows the current values. The filling is a routine: it adds
 * the categories, waits for the end of the frame, and then leaves the first one open and folds the
 * rest.
 */
namespace tovo.Accounts;

/// <summary>The more menu's notification settings: categories that fold, and a choice of three for each kind.</summary>
public sealed class UIPushSettingsView : View
{
    private readonly List<UIPushSettingsCategory> pushCategoriesList = [];
    private ScrollView scrollView = null!;
    private Node table = null!;

    protected override Node Build() =>
        Theme.Window(
            "PushSettingsTitle",
            Theme.Banner("banner_belfry"),
            scrollView = Theme.List(table = Ui.Column(10)),
            Theme.Caption("PushSettingsStandIn").Centered().Balanced()
        );

    protected override void OnEnabled() => StartRoutine(IUpdateDisplay(Game.Instance.PushSettings));

    protected override void OnDisabled() => CleanView();

    private IEnumerator IUpdateDisplay(IEnumerable<PushSettingsItem> items)
    {
        // Groups come in the order in which their first item appears, so the order of the settings
        // decides which category is first and stays open.
        foreach (var group in items.GroupBy(item => item.CategoryId))
            AddCategory().Set(group, Localization.Get($"PushCategoryTitle{group.Key}"));
        // A header folds itself as it is enabled, which follows this view's own turn.
        yield return Wait.EndOfFrame;
        foreach (var (index, category) in pushCategoriesList.Index())
        {
            category.Header.IsCollapsed = index > 0;
            category.Header.SetCollapsedState();
        }
        scrollView.ScrollToStart();
    }

    private UIPushSettingsCategory AddCategory()
    {
        var category = Node.With<UIPushSettingsCategory>().In(table);
        category.Header.OnCollapsedChanged += RefreshAnchors;
        pushCategoriesList.Add(category);
        return category;
    }

    private void RefreshAnchors()
    {
        // Once every header is folded, little is left to scroll, so the list returns to its start.
        if (pushCategoriesList.TrueForAll(category => category.Header.IsCollapsed))
            scrollView.ScrollToStart();
    }

    private void CleanView()
    {
        // The list has to be emptied together with the table. Otherwise the next visit would work
        // on destroyed categories, and the new first one would get an index above 0 and be folded.
        pushCategoriesList.Clear();
        table.DestroyChildren();
    }
}
