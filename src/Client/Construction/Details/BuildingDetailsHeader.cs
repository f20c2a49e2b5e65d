namespace tovo.Construction;

/// <summary>The widgets of the details window that every building has.</summary>
public sealed partial class BuildingDetailsHeader
{
    public Button upgradeButton { get; set; } = null!;
    public Button requestHelpButton { get; set; } = null!;
    public Button freeSpeedUpButton { get; set; } = null!;
    public Button useSpeedUpButton { get; set; } = null!;
    public Label buildingLevel { get; set; } = null!;
    public Image buildingIcon { get; set; } = null!;
}
