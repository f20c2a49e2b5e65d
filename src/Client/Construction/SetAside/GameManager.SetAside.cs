namespace tovo.Core;

// What nothing calls now.
public partial class GameManager
{
    /// <summary>Has no effect: <see cref="GuideBuildingUpgrade"/> has taken over from it.</summary>
    public void HighlighBuilding(int buildingType, int maxLevel) { }
}
