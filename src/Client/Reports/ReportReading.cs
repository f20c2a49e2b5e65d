namespace tovo.Reports;

/// <summary>The values that several kinds of report read alike.</summary>
internal static class ReportReading
{
    public static Vector2 AsGridPosition(this JsonNode? place) => new(place.Int("x"), place.Int("y"));

    public static WonderType Wonder(this JsonNode? json, string key) => (WonderType)json.Int(key, (int)WonderType.NONE);

    public static SpecialEventType Season(this JsonNode? details) => (SpecialEventType)details.Int("specialEvent");

    /// <summary>A fort has a record of its own, so it reads as any unknown target does.</summary>
    public static ReportTargetType Target(this JsonNode? details) =>
        details.Text("targetType") switch
        {
            nameof(ReportTargetType.Player) => ReportTargetType.Player,
            nameof(ReportTargetType.Wonder) => ReportTargetType.Wonder,
            _ => ReportTargetType.Gathering,
        };

    /// <summary>A side's participants by user id. Of two with one id, the first counts.</summary>
    public static Dictionary<uint, RallyMemberReport> Participants(this JsonNode? side, string allianceAcronym) =>
        side.GetValue("members")
            .Elements()
            .Select(member => new RallyMemberReport(member, allianceAcronym))
            .DistinctBy(member => member.ID)
            .ToDictionary(member => member.ID);

    public static RallyMemberReport? Own(this Dictionary<uint, RallyMemberReport> members) =>
        Game.Instance.User.Id is >= 0 and var id ? members.GetValueOrDefault((uint)id) : null;
}
