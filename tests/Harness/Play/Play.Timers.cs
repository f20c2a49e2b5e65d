namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>Starts a building's next level without its screens, and gives the timer.</summary>
    public UpgradeBuildingTimer StartUpgrade(int buildingType)
    {
        var tile = GameManager.buildingTiles.First(entry => entry.Value.Type == buildingType).Key;
        GameManager.Instance.CreateBuilding(buildingType, 0, 0, tile);
        WaitUntil(() => Game.Instance.IsBuildingOnTile(tile) != null);
        return Game.Instance.IsBuildingOnTile(tile)!;
    }
}
