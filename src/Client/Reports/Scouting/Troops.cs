namespace tovo.Reports;

/// <summary>The troops that a scout saw at their own post.</summary>
public sealed class Troops(JsonNode group)
{
    /// <summary>The estimate, then the exact count.</summary>
    public DoubleNodes Number { get; } = DoubleNodes.Count(group);
    public TroopsDetails Details { get; } =
        new(Tables(group, "estimated"), Tables(group, "total"), group.GetValue("details").GetValue("names"));

    private static DoubleNodes? Tables(JsonNode group, string accuracy) =>
        group.GetValue("details").GetValue(accuracy) is { } tables
            ? new(tables.GetValue("types"), tables.GetValue("tiers"))
            : null;
}

/// <summary>Each pair is a table by kind, then one by tier. The keys of the names are the kinds that were seen.</summary>
public readonly record struct TroopsDetails(DoubleNodes? estimated, DoubleNodes? total, JsonNode? names);
