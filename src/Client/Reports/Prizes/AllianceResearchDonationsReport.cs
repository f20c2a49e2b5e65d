/*
 * Reads the donation list out of the report's details, in the order in which the entries stand
 * there.
 */
namespace tovo.Reports;

/// <summary>The alliance's members by what they have donated to its research, the most generous first.</summary>
public sealed class AllianceResearchDonationsReport(JsonNode? report) : Report(report)
{
    /// <summary>
    /// Any Type other than the daily one counts as weekly.
    /// </summary>
    public AllianceResearchDonationsReportType type =>
        Type == "dailyAllianceResearch"
            ? AllianceResearchDonationsReportType.DAILY
            : AllianceResearchDonationsReportType.WEEKLY;

    public List<AllianceResearchDonationDetails> allianceResearchDonationsDetails =>
        [.. Details.Elements().Select(Read)];

    /// <summary>
    /// Negative points become 0 before the cast, so -5 gives 0 and not a huge unsigned number.
    /// </summary>
    private static AllianceResearchDonationDetails Read(JsonNode? entry) =>
        new((ulong)Math.Max(0, entry.Long("points")), entry.Text("name"), entry.UInt("rank"));
}

public enum AllianceResearchDonationsReportType
{
    DAILY,
    WEEKLY,
}

public readonly record struct AllianceResearchDonationDetails(ulong Points, string Name, uint Rank);
