namespace tovo.Heroes;

/// <summary>The running upgrade of a piece of equipment or of a supply.</summary>
public abstract class HeroUpgradeTimer(JsonNode? json) : HelpableTimer(json)
{
    /// <summary>The level that the upgrade reaches.</summary>
    public byte Level { get; } = ConvertJson.ToByte(json.GetValue("details").GetValue("level"));

    public override string Icon => "construction_icon";

    protected byte SubjectId { get; } = ConvertJson.ToByte(json.GetValue("details").GetValue("id"));
}
