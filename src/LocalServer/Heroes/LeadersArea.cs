namespace Zund.LocalServer.Heroes;

/// <summary>An extra area that chooses the leaders. Without it the lord leads.</summary>
public sealed class LeadersArea(Leaders leaders) : Area
{
    public static LeadersArea Commanders => new(Leaders.Commanders);

    // Shops and researches are described by what is of use to the leaders.
    public override int Order => int.MinValue;

    public override void Configure(JsonObject config) => config["commandersFeature"] = leaders == Leaders.Commanders;
}
