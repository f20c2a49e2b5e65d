/*
 * Keeps the builders' constructions in step with the data received, from loading the player to the
 * finished building. LoadConstruction reads the slots and passes each timer to SetUpgradeTimer,
 * which enters it in the slot, the list of tiles and the queue. OnRefreshTimerUpdate changes its
 * times, and OnFinishUpgradeTimer takes it out again and completes the building. The slots and
 * currentlyBuildingTileId must change together, because the details window reads both.
 * WatchBuilders checks every second whether the number of builders has changed.
 */
using System.Globalization;

namespace tovo.Core;

public partial class GameManager
{
    /// <summary>
    /// The number of builders when ShowIdleBuilders last ran; WatchBuilders compares against it.
    /// </summary>
    private int _buildersSeen;

    /// <summary>The tiles under construction.</summary>
    public static List<int> currentlyBuildingTileId { get; } = [];

    /// <summary>Puts a construction into its builder's slot.</summary>
    public void SetUpgradeTimer(UpgradeBuildingTimer upgradeTimer)
    {
        var timers = Game.Instance.BuildingTimers;
        // A timer still in the slot is expired before its place is taken. The slot needs an entry,
        // if only null, which InitUpgradeTimers provides.
        timers[upgradeTimer.Index]?.ExpireTimer();
        timers[upgradeTimer.Index] = upgradeTimer;
        currentlyBuildingTileId.Add(upgradeTimer.TileId);
        uiScripts.uiQueue.DisplayTimer(upgradeTimer);
        WaitForSelectedItem(upgradeTimer);
    }

    /// <summary>
    /// The timer is changed in place, so a window that holds it sees the new times. The event fires
    /// last, when both are set.
    /// </summary>
    public void OnRefreshTimerUpdate(UpgradeBuildingTimer? timer, JsonNode? data)
    {
        if (timer == null)
            return;
        UpdateUserHelp(timer, data);
        timer.TimeLeft = data.Int("time_left", 1);
        timer.RealTime = data.Int("real_time", 1);
        CloseScreensIfEnded(timer);
        UpdateSpeedupWindow.Fire();
    }

    public void OnFinishUpgradeTimer(UpgradeBuildingTimer? timer, JsonNode? data)
    {
        if (timer == null)
            return;
        uiScripts.uiQueue.SetBuildingAvailable();
        // The slot and the tile are freed before CompleteBuilding, so whatever looks at them from
        // there finds no work under way.
        Game.Instance.FreeUpgradeTimer(timer.Index);
        UnBlockUI();
        currentlyBuildingTileId.Remove(timer.TileId);

        var building = BuildingFactory.make(timer.TypeId, timer.TileId);
        building.Level = timer.Level;
        CompleteBuilding(building);

        // Optional: the local server pushes all resources by themselves.
        if (data.GetValue("resource") is { } json)
        {
            var resource = new Resource();
            resource.SetResourceData(json);
            Game.Instance.UpdateResourceData(resource);
        }
    }

    private static void LoadSkinAndBuilders(JsonNode player)
    {
        Game.Instance.ActiveSkin = new ActiveSkin(player.GetValue("activeSkin"));
        Game.Instance.BuilderSlots = new BuilderSlots(player.GetValue("builderSlots"));
    }

    private static void LoadTavern(JsonNode player)
    {
        // Without crates in the data the present TavernState stays.
        if (player.GetValue("lootCrates") is { } crates)
            Game.Instance.TavernState = new TavernState(crates);
    }

    private void LoadConstruction(JsonNode player)
    {
        if (player.GetValue("helpsRequested") is JsonArray requests)
            SetHelpRequests(requests);
        LoadHiredKnights(player.GetValue("knights"));
        LoadTavern(player);
        StartCheckTavernTimers();
        WatchCastleSkin();

        // SetUpgradeTimer only appends, so loading a second time would otherwise list old tiles
        // and repeat current ones.
        currentlyBuildingTileId.Clear();
        foreach (var slot in Game.AllBuilderSlots)
            LoadUpgradeTimer(slot, player.GetValue($"upgrade{UpgradeBuildingTimer.SlotSuffix(slot)}Timer"));
        // This must follow the loading of the slots, since it looks for a free one.
        ShowIdleBuilders();
        // Cancelled first, so that loading again does not leave two checks running.
        CancelInvoke(WatchBuilders);
        Repeat(WatchBuilders, 1, 1);
    }

    // No push tells of the end of a hire.
    private void WatchBuilders()
    {
        if (!IsLoggedIn || Game.Instance.NrOfBuilders == _buildersSeen)
            return;
        ShowIdleBuilders();
        RefreshBuildersHutBubble(Common.BuildingState.IDLE);
        ScreenManager.Showing<UIWindowBuildersHut>()?.Refresh();
    }

    private void ShowIdleBuilders()
    {
        _buildersSeen = Game.Instance.NrOfBuilders;
        // GetFreeBuilder returns 0 when nobody is free. With one builder at work in slot 1 it
        // gives 0 and the idle entry goes; with a second builder it gives 2 and the entry is
        // shown.
        if (Game.Instance.GetFreeBuilder() != 0)
            uiScripts.uiQueue.SetBuildingAvailable();
        else
            uiScripts.uiQueue.DestroyBuildingAvailable();
    }

    private void LoadUpgradeTimer(int slot, JsonNode? json)
    {
        if (!ConvertJson.HasChildNodes(json))
            return;
        var timer = new UpgradeBuildingTimer(json, slot);
        // Here -1 stands for no active tile. Slots load in ascending order, so with both at work
        // the tile of slot 1 is taken.
        if (activeTileId == -1)
            activeTileId = timer.TileId;
        SetUpgradeTimer(timer);
        UpdateUserHelp(timer, json);
        Game.Instance.SetHasBuilding(timer.TypeId, true);
    }

    private void RefreshBuilder(JsonNode? body)
    {
        // A time without an offset is read as UTC: 12:00 stays 12:00 UTC, while 12:00+02:00
        // becomes 10:00 UTC. Text that is no date throws before any state changes.
        var expiry = DateTimeOffset.Parse(
            body.Text("expireAt"),
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal
        );
        // Read before ActivateBuilder, which can itself make HasSecondBuilder true. Extending a
        // running hire therefore gives no notification.
        var isNew = !Game.Instance.HasSecondBuilder;
        Game.Instance.BuilderSlots.ActivateBuilder(body.Int("slot"), expiry.UtcDateTime);
        ScreenManager.Showing<UIWindowBuildersHut>()?.Refresh();
        RefreshBuildersHutBubble(Common.BuildingState.IDLE);
        OnRefreshActiveBoosts.Fire();
        if (isNew)
            UINotification.Instance.ShowTerms(
                "SecondBuilderActivatedNotificationTitle",
                "SecondBuilderActivatedNotificationDescription"
            );
    }
}
