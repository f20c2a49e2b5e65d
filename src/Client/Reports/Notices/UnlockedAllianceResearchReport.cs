/*
 * Takes a research and its level from the details, where the key is the research's number.
 */
namespace tovo.Reports;

public sealed class UnlockedAllianceResearchReport : Report
{
    public UnlockedAllianceResearchReport(JsonNode? report)
        : base(report)
    {
        // The last entry wins; with none, both stay zero.
        foreach (var (research, reached) in Details.Members())
            (type, level) = ((AllianceResearchType)ConvertJson.ToUInt32(research), reached.AsUInt());
    }

    public AllianceResearchType type { get; }
    public uint level { get; }
}
