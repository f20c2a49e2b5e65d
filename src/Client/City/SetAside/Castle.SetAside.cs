namespace tovo.City;

// What nothing calls now.
public sealed partial class Castle
{
    public string GetDetails() => Localization.Get("CastleBuildingDetails");
}
