namespace tovo.Reports;

/// <summary>Reinforcements, a rally or the wounded, as a scout saw them.</summary>
public sealed class AditionalTroops(JsonNode group)
{
    /// <summary>The estimate, then the exact count.</summary>
    public DoubleNodes Number { get; } = DoubleNodes.Count(group);
    public AditionalTroopsDetails Details { get; } =
        new(group.GetValue("details").GetValue("estimated"), group.GetValue("details").GetValue("total"));
}

/// <summary>Tables by tier.</summary>
public readonly record struct AditionalTroopsDetails(JsonNode? estimated, JsonNode? total);
