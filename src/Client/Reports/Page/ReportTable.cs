/*
 * Builds one titled card of rows, which the report modules fill from a report's data. Create makes
 * it hidden; Add and ShowTotal reveal it, and the row helpers reach the grid through Add, so a
 * table that got no row and no total stays out of sight. A module that shows a second report calls
 * Clear first, or the new rows would follow the old ones.
 */
namespace tovo.Reports;

/// <summary>A heading with an optional total, over rows. It shows only while it has something to say.</summary>
public sealed class ReportTable : View
{
    private const float IconSize = 80;

    private Node grid = null!;
    private Label _total = null!;

    public Label Heading { get; } = Theme.Heading();

    public static ReportTable Create(string? term = null) =>
        Node.With<ReportTable>(term ?? "Table").Hidden().Do(table => table.Heading.Term = term);

    public void Clear()
    {
        grid.DestroyChildren();
        _total.SetActive(false);
        SetActive(false);
    }

    public void ShowTotal(string total)
    {
        _total.Text = total;
        _total.SetActive(true);
        SetActive(true);
    }

    public T Add<T>(T row)
        where T : IHasNode
    {
        // The count is read before the row joins the grid, so rows are numbered 0, 1, 2 from the
        // top.
        Theme.TableRow(grid.Children.Count, row.Node).In(grid);
        SetActive(true);
        return row;
    }

    public void AddRow(string name, string value, string? sprite)
    {
        var row = Add(Node.With<UIRowListing>());
        row.icon.Size(IconSize);
        row.leftLabel.Plain();
        row.Set(name, value, sprite);
    }

    /// <summary>Items that the catalogue lacks are left out.</summary>
    public void AddItems(JsonNode? items)
    {
        foreach (var entry in items.Elements())
        {
            if (Game.Instance.Items.GetItem(entry.Int("id")) is { } item)
                AddRow(item.GetTitle(), Utils.FormatNumber(entry.Int("amount")), item.GetIconSpriteName());
        }
    }

    /// <param name="amount">Null for a row without one.</param>
    public void AddLoot(int itemId, int? amount = null)
    {
        // An id that the catalogue lacks adds nothing, so it does not reveal the table either.
        if (Game.Instance.Items.GetItem(itemId) is not { } item)
            return;
        var row = Add(Node.With<UIMonsterReportLootItem>());
        if (amount is { } count)
            row.Set(item, count);
        else
            row.Set(item);
    }

    public void AddResource(int type, long amount)
    {
        // A type that maps to 0 gets no row, and its name is not looked up.
        if (ResourcesTypes.GetMapGatherResourceType(type) != 0)
            AddRow(ResourcesTypes.names[type], Utils.FormatNumber(amount), ResourcesTypes.IconOf(type));
    }

    public void AddResources(JsonNode? amounts)
    {
        // Rows come in ascending order of type, whatever order the JSON has, and a type whose key
        // is absent is passed over.
        foreach (var type in ResourcesTypes.InOrder.Order().Where(type => amounts.Has($"{type}")))
            AddResource(type, amounts.Long($"{type}"));
    }

    protected override Node Build() =>
        Theme.Card(
            Ui.Row(Theme.Gap, Heading.FontSize(36).Grow(), _total = Theme.Heading().FontSize(36).OneLine().Hidden())
                .Pad(12, 0),
            grid = Ui.Column(0)
        );
}
