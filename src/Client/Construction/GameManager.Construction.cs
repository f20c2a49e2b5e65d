using static tovo.City.BuildingsTypes;

namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The selected building's tile, or else the one whose window was opened last.</summary>
    public int ActiveTileId => CityManager.instance?.selectedItem?.instanceId ?? activeTileId;

    /// <summary>Sets a free builder to work. A building that has no tile yet passes -1.</summary>
    public void CreateBuilding(int buildingType, int x, int y, int instanceId) =>
        StartRoutine(StartCreateBuilding(buildingType, x, y, instanceId));

    /// <summary>Builds or upgrades a building at once: free if the work is short, else for gold.</summary>
    /// <param name="tileId">The building's tile; by default that of the selected building.</param>
    public void InstantBuild(int buildingType, int? tileId = null) =>
        StartRoutine(StartInstantBuild(buildingType, tileId));

    public void InstantDemolish() => StartRoutine(IInstantDemolish(activeTileId));

    public void InstantDemolish(int instanceId) => StartRoutine(InstantDemolishBuilding(instanceId));

    public void UseFreeSpeedUp(QueueTimer? timer)
    {
        SoundManager.Instance.PlaySpeedupSound();
        StartRoutine(StartUseFreeSpeedUp(timer));
    }

    private IEnumerator StartCreateBuilding(int buildingType, int x, int y, int instanceId)
    {
        var slot = Game.Instance.GetFreeBuilder();
        if (slot == 0)
            yield break;
        var tile = instanceId == -1 ? CityManager.instance.GetUnusedInstanceId() : instanceId;
        var response = new Response();
        yield return m_RequestManager.CreateBuilding(response, tile, buildingType, slot, x, y);
        if (!response.Succeeded)
            yield break;

        UIWindow.ShowClean(null);
        if (response.Message.GetValue("upgradeTimer") is { } json)
        {
            var timer = new UpgradeBuildingTimer(json, slot);
            CityManager.instance.ViewOfAccepted(buildingType, tile, x, y);
            SetUpgradeTimer(timer);
            if (timer.Level == 1)
                SetBuildingTile(BuildingFactory.make(buildingType, timer.TileId), timer.TileId, isFinished: true);
        }
        if (Game.Instance.GetFreeBuilder() == 0)
            uiScripts.uiQueue.DestroyBuildingAvailable();
        Game.Instance.SetHasBuilding(buildingType, true);
    }

    private IEnumerator StartInstantBuild(int buildingType, int? tileId)
    {
        var city = CityManager.instance;
        var meant = tileId is { } id ? city.GetBuildingWithTileId(id) : city.selectedItem;
        var standing = meant?.building?.Type == buildingType ? meant : null;
        if ((standing ?? city.AddItem(buildingType, immediate: true, ownedItem: true, force: true)) is not { } view)
            yield break;

        var (tile, x, z) = (view.instanceId, view.GetPositionX(), view.GetPositionZ());
        var level = (buildingTiles.GetValueOrDefault(tile)?.Level ?? 0) + 1;
        var realTime = Game.Instance.ConstructionTime(buildingType, level);
        var price = Game.Instance.IsFreeBuild(realTime) ? 0 : Game.Instance.InstantBuildCosts.getGoldNeeded(realTime);
        MetricsManagerHandler.Log_InstantBuild(stringId[buildingType], $"{level}", price);
        var response = new Response();
        yield return m_RequestManager.InstantBuild(
            response,
            tile,
            buildingType,
            level,
            realTime,
            x,
            z,
            Game.Instance.IsFreeBuild(realTime)
        );

        if (response.Succeeded && response.Message.GetValue("building") is { } built)
        {
            var building = BuildingFactory.make(buildingType, built.Int("id", tile));
            building.Level = level;
            CompleteInstantBuild(building, city.ViewOfAccepted(buildingType, tile, x, z) ?? view);
        }
        else if (standing == null)
        {
            city.RemoveItem(view);
        }
    }

    private void CompleteInstantBuild(Building building, BaseItemScript view)
    {
        SoundManager.Instance.PlayCompleteActionSound();
        view.ownedItem = true;
        view.building = building;
        CameraManager.instance.FocusItem(view.GetCenterPosition());
        CompleteBuilding(building);
        view.HandleFinishUpgrade();
        // A finished road has already offered the next one, which takes the selection a moment later.
        if (view.IsSelected)
            CityManager.instance.ClearTempBuilding();
        UIWindow.ShowClean(null);
        uiScripts.uiQueue.SetBuildingAvailable();
    }

    private IEnumerator IInstantDemolish(int tile)
    {
        BlockUI();
        var type = Game.Instance.GetBuilding(tile)?.Type;
        if (type == EMBASSY)
            yield return ISendReinforcementsHome();
        var response = new Response();
        yield return m_RequestManager.InstantDemolish(tile, response);
        if (response.Succeeded)
        {
            Game.Instance.DemolishBuilding(tile);
            RefreshIncomingMarches();
            ForgetBuilding(tile);
            UIWindow.ShowClean(null);
        }
        UnBlockUI();
    }

    private IEnumerator InstantDemolishBuilding(int tile)
    {
        var response = new Response();
        yield return m_RequestManager.InstantDemolish(tile, response);
        if (response.Succeeded)
            ForgetBuilding(tile);
    }

    private static void ForgetBuilding(int tile)
    {
        buildingTiles.Remove(tile);
        if (CityManager.instance.GetBuildingWithTileId(tile) is { } view)
            CityManager.instance.RemoveItem(view);
    }

    public IEnumerator ISendReinforcementsHome()
    {
        var response = new Response();
        yield return m_RequestManager.SendReinforcementsHome(response);

        if (response.Succeeded)
            Game.Instance.EmbassyDetails?.ReleaseTroops();
        else
            UINotification.Instance.ShowFailure();
    }

    private IEnumerator StartUseFreeSpeedUp(QueueTimer? timer)
    {
        var response = new Response();
        yield return timer is UpgradeBuildingTimer upgrade
            ? m_RequestManager.UseFreeSpeedUpUpgrade(response, upgrade.Index)
            : m_RequestManager.UseFreeSpeedUp(response);

        if (response.Succeeded && UIBuildingDetails.IsCurrent)
            UIWindow.ShowClean(null);
    }
}
