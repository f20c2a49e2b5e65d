namespace tovo.Construction;

// What nothing calls now.
public sealed partial class BuildingDetailsHeader
{
    public Button demolishButton { get; set; } = null!;
}
