namespace tovo.Reports;

/// <summary>Resources that have changed hands, by trade or as the king's tax.</summary>
public sealed class TradeReportDetails(string scene, string? emblem) : ReportModule
{
    private readonly ReportTable resourceWidget = ReportTable.Create("Resources");

    public void Show(JsonNode? resources)
    {
        resourceWidget.Clear();
        resourceWidget.AddResources(resources);
    }

    protected override Node Build() => Sheet(Scene(scene, emblem == null ? null : Emblem(emblem)), resourceWidget);
}
