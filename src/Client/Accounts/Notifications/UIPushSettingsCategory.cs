/*
 * A titled group of notification rows under a header that can fold. Set stores the items and the
 * title but builds no rows; AddItems and ClearItems, which Build hands to the header, create and
 * destroy them.
 */
namespace tovo.Accounts;

public sealed class UIPushSettingsCategory : View
{
    private List<PushSettingsItem> pushRowsList = [];
    private Label titleLabel = null!;
    private Node grid = null!;

    public CollapsableGridHeader Header { get; private set; } = null!;

    public void Set(IEnumerable<PushSettingsItem> items, string title) =>
        (pushRowsList, titleLabel.Text) = ([.. items], title);

    public void ClearItems() => grid.DestroyChildren();

    /// <summary>
    /// Appends to what the grid holds, so ClearItems has to run between two calls. The list
    /// outlives the rows, which lets them be built again with the items' current values.
    /// </summary>
    public void AddItems() => pushRowsList.ForEach(AddRow);

    protected override Node Build()
    {
        var arrow = Ui.Stack(Theme.Icon("icon_next", 44).Rotate(-90));
        var band = Theme
            .Section(titleLabel = Theme.Heading())
            .Height(84)
            .With(Ui.Stack(arrow).Size(44).Anchor(Align.Right, -48));
        Header = Theme.Pressable(band).Node.Add(new CollapsableGridHeader(arrow, AddItems, ClearItems));
        return Ui.Column(6, band, grid = Ui.Column(6));
    }

    private void AddRow(PushSettingsItem item) => Node.With<UIPushSettingsItem>().In(grid).Set(item, item.Title);
}
