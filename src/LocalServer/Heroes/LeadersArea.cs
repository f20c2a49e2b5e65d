namespace Zund.LocalServer.Heroes;

/// <summary>An extra area that chooses the leaders. Without it the lord leads.</summary>
public sealed class LeadersArea(Leaders leaders) : Area
{
    public static LeadersArea Commanders => new(Leaders.Commanders);

    public override int Order => 1;

    public override void Configure(JsonObject config) => config["commandersFeature"] = leaders == Leaders.Commanders;
}
