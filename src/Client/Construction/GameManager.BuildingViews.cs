namespace tovo.Core;

// Keeps the city's views in step with the buildings.
public partial class GameManager
{
    /// <summary>The castle level that opens the black market and ends the beginner's teleports.</summary>
    public const int VeteranCastleLevel = 6;

    public void SetBuildingTile(Building building, int tileId, bool isFinished)
    {
        if (isFinished)
        {
            CityManager.instance?.UpdateBuilding(tileId, building);
            if (building is Castle { Level: VeteranCastleLevel })
                Game.Instance.Items.RemoveBeginnerTeleports();
        }
        RefreshTileVisuals(building, tileId, Game.Instance.ActiveSkin);
    }

    /// <summary>Gives the castle the look of its level or its skin; other buildings are left alone.</summary>
    public void RefreshTileVisuals(Building building, int tileId, ActiveSkin skin)
    {
        if (building is not Castle || CityManager.instance?.GetBuildingOfType(BuildingsTypes.CASTLE) is not { } view)
            return;
        view.SetCastleLevel(Game.Instance.GetBuildingLevel(BuildingsTypes.CASTLE));
        if (skin.IsCastleSkinActive)
            CityManager.instance.UpdateBuilding(tileId, building);
    }

    /// <summary>Shows a running construction on its building, as soon as the city has a view of that.</summary>
    public void WaitForSelectedItem(UpgradeBuildingTimer timer) => StartRoutine(AttachConstruction(timer));

    private IEnumerator AttachConstruction(UpgradeBuildingTimer timer)
    {
        while (Game.Instance.BuildingTimers[timer.Index] == timer)
        {
            if (CityManager.instance is { } city && city.GetBuildingWithTileId(timer.TileId) is { } view)
            {
                ShowConstruction(city, view, timer);
                yield break;
            }
            yield return null;
        }
    }

    private void ShowConstruction(CityManager city, BaseItemScript view, UpgradeBuildingTimer timer)
    {
        if (!view.ownedItem)
        {
            view.ownedItem = true;
            view.AnimateDragStop();
            view.UI.ShowGrid(false);
        }
        SetBuildingTile(view.building!, timer.TileId, isFinished: false);
        view.ShowProgress(timer);
        city.AddBuilderAnimation(view);
        RefreshBuildersHutBubble(Common.BuildingState.TIMER_RUNNING);
    }

    private static void RefreshBuildersHutBubble(Common.BuildingState state) =>
        CityManager.instance?.GetBuildingOfType(BuildingsTypes.BUILDERS_HUT)?.UI.OnBuildingStateChange(state);

    /// <summary>Takes a building that has reached a new level into the state and the city, and announces it.</summary>
    private void CompleteBuilding(Building building)
    {
        StoreBuilding(building);
        SetBuildingTile(building, building.Tile, isFinished: true);
        if (!building.IsDecoration)
        {
            UINotification.Instance.Show(
                Localization.Get("BuildingCompleted"),
                Utils.AtLevel(building.Name, building.Level),
                "construction_icon"
            );
        }
        if (building is Castle or Watchtower)
            UpdateActiveMarchesViews.Fire();
        if (building is not Castle)
            return;
        if (building.Level == UIBlackMarketBuilding.OpensAtCastleLevel)
            RequestNewBlackMarketItem(inBackground: true);
        CityManager.instance?.SetCityLevel(building.Level);
        CityManager.instance?.UpdateCityForLevel();
    }
}
