namespace tovo.Reports;

/// <summary>Reports, the newest first. Only the rows in sight exist, so a full list opens as quickly as a short one.</summary>
public sealed class ReportList(GameType inboxType, Action<Report> open) : View
{
    private RecyclingList _rows = null!;
    private List<Report> _reports = [];

    public int Count => _reports.Count;
    public IEnumerable<int> Ids => _reports.Select(report => report.Id);

    /// <summary>From the top.</summary>
    public List<UIInboxMessage> RowsInSight =>
        [.. _rows.Items.OrderBy(item => item.Key).Select(item => item.Value.Require<UIReportMessage>())];

    public static ReportList Create(GameType inboxType, Action<Report> open) =>
        new Node(nameof(ReportList)).Add(new ReportList(inboxType, open));

    /// <summary>Kinds that this client does not know are left out.</summary>
    public void Show(IEnumerable<JsonNode?> reports)
    {
        // Of two that were filed in the same instant, the later comes first too.
        _reports =
        [
            .. reports
                .Reverse()
                .Select(Report.Create)
                .OfType<Report>()
                .OrderByDescending(report => report.Timestamp, StringComparer.Ordinal),
        ];
        _rows.Count = Count;
        _rows.View.ScrollToStart();
    }

    public void Clear() => Show([]);

    protected override Node Build() => Theme.UnevenList(out _rows, NewRow, (row, index) => row.Show(_reports[index]));

    private UIReportMessage NewRow()
    {
        var row = Node.With<UIReportMessage>();
        row.inboxType = inboxType;
        row.OnClick(() => open(row.Report));
        return row;
    }
}
