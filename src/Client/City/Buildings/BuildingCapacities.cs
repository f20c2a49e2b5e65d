namespace tovo.City;

/// <summary>What all hospitals and all barracks hold together, as the server last pushed it.</summary>
public sealed partial class BuildingCapacities(JsonNode? json)
{
    public enum Id
    {
        HOSPITAL_BEDS = 1,
        BARACKS_SLOTS,
    }

    public JsonNode? BuildingCapacitiesJson { get; } = json;

    public int GetHospitalBeds() => Get(Id.HOSPITAL_BEDS);

    private int Get(Id id) => BuildingCapacitiesJson.Int(id.ToString("D"));
}
