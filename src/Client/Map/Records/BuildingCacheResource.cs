/// <summary>A map object that a player and an alliance own.</summary>
public abstract class BuildingCacheResource(JsonNode? details) : MapCacheResource(details)
{
    /// <summary>
    /// The country code until a message brings one.
    /// </summary>
    private const string NoCountry = "XX";

    public int AllianceID { get; set; }

    /// <summary>Inside angle brackets; empty without an alliance.</summary>
    public string AllianceAcronym { get; set; } = "";
    public string AllianceName { get; set; } = "";

    /// <summary>The map's messages never carry it.</summary>
    public string? AllianceStatus { get; set; }
    public string AllianceCountryCode { get; set; } = NoCountry;
    public string CountryCode { get; set; } = NoCountry;
    public int WatchtowerLevel { get; set; }

    /// <summary>
    /// Can run again on a living record: a key that is absent keeps the present value, because that
    /// value is passed as the fallback. The acronym is the exception.
    /// </summary>
    public override void ConstructResource(JsonNode? details)
    {
        base.ConstructResource(details);
        AllianceID = details.Int("allianceId", AllianceID);
        // An absent key clears the acronym, so a castle whose owner left the alliance loses it.
        // "ABC" is stored with its brackets, and GetDisplayName_RichText relies on the empty
        // string to mean none.
        AllianceAcronym = details.Has("allianceAcronym") ? $"<{details.Text("allianceAcronym")}>" : "";
        AllianceName = details.Text("allianceName", AllianceName);
        WatchtowerLevel = details.Int("watchtowerLevel", WatchtowerLevel);
        CountryCode = details.Text("countryCode", CountryCode);
        AllianceCountryCode = details.Text("allianceCountryCode", AllianceCountryCode);
    }

    /// <summary>
    /// Gives the acronym in bold, a space and the owner's name, or the bare name when there is no
    /// acronym.
    /// </summary>
    public override string GetDisplayName_RichText() =>
        AllianceAcronym == "" ? OwnerName : $"<b>{AllianceAcronym}</b> {OwnerName}";
}
