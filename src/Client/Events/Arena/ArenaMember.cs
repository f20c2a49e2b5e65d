/*
 * Reads one player's entry in a match's lists out of its JSON once, at construction; no property
 * has a setter, so changed data calls for a new record.
 */
namespace tovo.Events;

public sealed class ArenaMember(JsonNode? json)
{
    public string Name { get; } = json.Text("name");
    public int KingdomId { get; } = json.Int("kingdomId");
    public int AllianceId { get; } = json.Int("allianceId");
    public string AllianceName { get; } = json.Text("allianceName");
    public string AllianceAcronym { get; } = json.Text("allianceAcronym");
    public uint Avatar { get; } = json.UInt("avatarId");
    public string CountryCode { get; } = json.Text("countryCode");
    public uint Power { get; } = json.UInt("power");
}
