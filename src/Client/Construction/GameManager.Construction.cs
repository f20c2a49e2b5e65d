/*
 * Turns the player's orders to build, upgrade, demolish and speed up into server requests, and
 * applies the replies to the city. The public orders go out through Server.Ask and change the
 * game's state in their accepted callback; InstantBuild alone may place a view beforehand, which
 * it takes away again if no building comes back. A timed build continues in BeginConstruction, an
 * instant one in CompleteInstantBuild and then CompleteBuilding. Building and demolishing pass the
 * same once key for a tile, so the tile must be known before the request is made.
 */
using static tovo.City.BuildingsTypes;

namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The selected building's tile, or else the one whose window was opened last.</summary>
    public int ActiveTileId => CityManager.instance?.selectedItem?.instanceId ?? activeTileId;

    /// <summary>Sets a free builder to work on a new building or on the upgrade of one that stands.</summary>
    /// <param name="instanceId">The building's tile; -1 picks one for a new building.</param>
    public void CreateBuilding(int buildingType, int x, int y, int instanceId, Action? leave = null)
    {
        // Slot 0 stands for no free builder: the order ends here, with no request and no call of
        // leave.
        var slot = Game.Instance.GetFreeBuilder();
        if (slot == 0)
            return;
        // Settled before the request, so that the request, the view, and the once key all name the
        // same tile.
        var tile = instanceId == -1 ? CityManager.instance.GetUnusedInstanceId() : instanceId;
        Server.Ask(
            this,
            response => m_RequestManager.CreateBuilding(response, tile, buildingType, slot, x, y),
            accepted: reply =>
            {
                UIWindow.ShowClean(null);
                // A reply without a timer starts no work on the map, but the type is still marked
                // as built below.
                if (reply.GetValue("upgradeTimer") is { } timer)
                    BeginConstruction(new UpgradeBuildingTimer(timer, slot), buildingType, tile, x, y);
                // Asked again after BeginConstruction, because the timer just set may have taken
                // the last builder.
                if (Game.Instance.GetFreeBuilder() == 0)
                    uiScripts.uiQueue.DestroyBuildingAvailable();
                Game.Instance.SetHasBuilding(buildingType, true);
            },
            loader: leave != null,
            once: ("building", tile),
            leave: leave
        );
    }

    /// <summary>Builds or upgrades a building at once: free if the work is short, else for gold.</summary>
    /// <param name="tileId">The building's tile; by default that of the selected building.</param>
    public void InstantBuild(int buildingType, int? tileId = null, Action? leave = null)
    {
        var city = CityManager.instance;
        // A tile that is given but has no view yields null; the selected building is not used in
        // its place.
        var meant = tileId is { } id ? city.GetBuildingWithTileId(id) : city.selectedItem;
        // The view counts only if its building is of the ordered type. With a type 3 building
        // selected and an order for type 5, standing is null and a new item is placed instead of
        // upgrading the wrong building.
        var standing = meant?.building?.Type == buildingType ? meant : null;
        if ((standing ?? city.AddItem(buildingType, immediate: true, ownedItem: true, force: true)) is not { } view)
            return;

        var (tile, x, z) = (view.instanceId, view.GetPositionX(), view.GetPositionZ());
        // The level to reach, not the present one: an empty tile gives 0 + 1 = 1, a building of
        // level 4 gives 5.
        var level = (buildingTiles.GetValueOrDefault(tile)?.Level ?? 0) + 1;
        var realTime = Game.Instance.ConstructionTime(buildingType, level);
        // The price goes only into the metrics; the request carries the build time and the free
        // flag instead.
        var price = Game.Instance.IsFreeBuild(realTime) ? 0 : Game.Instance.InstantBuildCosts.getGoldNeeded(realTime);
        MetricsManagerHandler.Log_InstantBuild(stringId[buildingType], $"{level}", price);
        Server.Ask(
            this,
            response =>
                m_RequestManager.InstantBuild(
                    response,
                    tile,
                    buildingType,
                    level,
                    realTime,
                    x,
                    z,
                    Game.Instance.IsFreeBuild(realTime)
                ),
            accepted: reply => TakeInstantBuild(reply.GetValue("building")),
            refused: refusal =>
            {
                // Takes the same path as a reply without a building: a view placed for this order
                // is removed, one that stood before stays.
                TakeInstantBuild(null);
                Server.Explain(refusal);
            },
            // A late answer would look like no order at all, and it would be given again.
            loader: standing is { ownedItem: true },
            once: ("building", tile),
            leave: leave
        );

        void TakeInstantBuild(JsonNode? built)
        {
            if (built != null)
            {
                // The reply supplies the id, with the ordered tile as fallback; the level is the
                // one worked out before the request.
                var building = BuildingFactory.make(buildingType, built.Int("id", tile));
                building.Level = level;
                // The view that the city gives for the accepted place comes first, then the one
                // found or placed before the request.
                CompleteInstantBuild(building, city.ViewOfAccepted(buildingType, tile, x, z) ?? view);
            }
            else if (standing == null)
                city.RemoveItem(view);
        }
    }

    /// <summary>
    /// The building leaves the state and the map only once the server has accepted.
    /// </summary>
    public void InstantDemolish(int instanceId) =>
        Server.Ask(
            this,
            response => m_RequestManager.InstantDemolish(instanceId, response),
            accepted: _ => ForgetBuilding(instanceId),
            once: ("building", instanceId)
        );

    /// <summary>
    /// An upgrade is named by its builder's index; a null timer or one of another kind goes out as
    /// the general request, which names no timer.
    /// </summary>
    public void UseFreeSpeedUp(QueueTimer? timer)
    {
        SoundManager.Instance.PlaySpeedupSound();
        Server.Ask(
            this,
            response =>
                timer is UpgradeBuildingTimer upgrade
                    ? m_RequestManager.UseFreeSpeedUpUpgrade(response, upgrade.Index)
                    : m_RequestManager.UseFreeSpeedUp(response),
            accepted: _ =>
            {
                // Closes the building's details only, so that another window the player has opened
                // meanwhile stays.
                if (UIBuildingDetails.IsCurrent)
                    UIWindow.ShowClean(null);
            }
        );
    }

    public Routine ISendReinforcementsHome() =>
        Server.Ask(
            this,
            m_RequestManager.SendReinforcementsHome,
            accepted: _ => Game.Instance.EmbassyDetails?.ReleaseTroops()
        );

    /// <summary>
    /// Only the timer to level 1 belongs to a new building, which has no Building yet. It gets one
    /// here with isFinished true, although work has just begun, because SetBuildingTile hands the
    /// building to the city only then. From level 2 on the standing building is kept.
    /// </summary>
    private void BeginConstruction(UpgradeBuildingTimer timer, int buildingType, int tile, int x, int y)
    {
        CityManager.instance.ViewOfAccepted(buildingType, tile, x, y);
        SetUpgradeTimer(timer);
        if (timer.Level == 1)
            SetBuildingTile(BuildingFactory.make(buildingType, timer.TileId), timer.TileId, isFinished: true);
    }

    private void CompleteInstantBuild(Building building, BaseItemScript view)
    {
        SoundManager.Instance.PlayCompleteActionSound();
        // The view is given its owner mark and new building before CompleteBuilding updates the
        // city, and HandleFinishUpgrade runs only after that.
        view.ownedItem = true;
        view.building = building;
        CameraManager.instance.FocusItem(view.GetCenterPosition());
        // First, or the toast would keep clear of a ring that is gone.
        if (view.IsSelected)
            CityManager.instance.ClearTempBuilding();
        CompleteBuilding(building);
        view.HandleFinishUpgrade();
        UIWindow.ShowClean(null);
        uiScripts.uiQueue.SetBuildingAvailable();
    }

    private static void ForgetBuilding(int tile)
    {
        // The state is cleared even if the city has no view of the tile.
        buildingTiles.Remove(tile);
        if (CityManager.instance.GetBuildingWithTileId(tile) is { } view)
            CityManager.instance.RemoveItem(view);
    }
}
