namespace tovo.Heroes;

/// <summary>A page of <see cref="GearListing"/> rows under a picture.</summary>
public abstract class GearListWindow(string banner, string tipTerm, string emptyTerm) : View
{
    private ScrollView scrollView = null!;
    private Node noItems = null!;
    private Label titleLabel = null!;
    private Image headerIcon = null!;

    protected override Node Build() =>
        Theme.Window(
            titleLabel = Theme.Title(),
            Theme
                .Banner(banner, Theme.Strong(tipTerm), height: 320)
                .With(Theme.Slot(size: 180).Anchor(Align.Center, 0, 30).Do(slot => headerIcon = slot.Icon)),
            noItems = Theme.Empty(emptyTerm, "chest_open"),
            scrollView = Theme.List()
        );

    /// <summary>Empties the list for new rows.</summary>
    protected void Begin(string title, string icon, bool isEmpty)
    {
        (titleLabel.Text, headerIcon.SpriteName) = (title, icon);
        Utils.ClearChildren(scrollView.Content);
        scrollView.ScrollToStart();
        noItems.SetActive(isEmpty);
    }

    /// <summary>Fills a row before it shows, as its timed work starts then.</summary>
    protected void AddRow<T>(Action<T> fill)
        where T : GearListing, new() => Node.With<T>().Do(fill).In(scrollView.Content);
}
