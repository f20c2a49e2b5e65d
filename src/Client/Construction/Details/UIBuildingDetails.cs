/*
 * Shows the window of the building on one tile: its header, running timer, resource figures and a
 * panel chosen by type. ShowDetails sets the tile and picks the panel; from then on KeepUpToDate
 * runs Refresh, which redraws through ShowBuilding or starts again with ShowDetails when a new
 * site gets its first level. Panels read the building through the static Shown, which depends on
 * currentTileId, so the tile is set before a panel is enabled. Each tick of the timer picks anew
 * the button that goes with buildingOnTile.
 */
using static tovo.City.BuildingsTypes;

namespace tovo.Construction;

/// <summary>A building's own window: its level, its running construction, and a panel that depends on its type.</summary>
public sealed partial class UIBuildingDetails : View, IHasOverlay
{
    private readonly BuildingDetailsHeader header = new();
    private Label windowTitle = null!;
    private Label windowTip = null!;
    private Node timeDisplayHolder = null!;
    private UIQueueTimer timerDisplay = null!;
    private Node _statistics = null!;
    /// <summary>
    /// The construction that the timer line shows, or null. ShowBuilding replaces it when the
    /// tile's work changes, and Clear drops it.
    /// </summary>
    private UpgradeBuildingTimer? buildingOnTile;
    /// <summary>
    /// Tells OnEnabled that ShowDetails has already run for this opening; OnDisabled resets it.
    /// </summary>
    private bool detailsVisible;

    public BuildingDetailsTypes contentType { get; private set; } = null!;
    /// <summary>
    /// It is -1 until ShowDetails first finds a building, and it survives disabling, so the window
    /// can come back with the same tile.
    /// </summary>
    public int currentTileId { get; private set; } = -1;
    public int selectedBuildingType { get; private set; }
    public int selectedBuildingLevel { get; private set; }

    /// <summary>The building whose details are open, for the panels.</summary>
    public static Building Shown => BuildingOn(Manager.uiScripts.uiBuildingDetails.currentTileId)!;

    /// <summary>Whether this is the current window. Asking does not build it.</summary>
    public static bool IsCurrent =>
        Manager.uiLayers.Windows.Existing<UIBuildingDetails>() is { } details && UIWindow.current == details.Node;

    private static GameManager Manager => GameManager.Instance;
    private static ConstructRequirements Definitions => Game.Instance.Requirements.ConstructionRequirements;

    /// <summary>Goes back if the details are the current window.</summary>
    public static void CloseIfCurrent()
    {
        if (IsCurrent)
            UIWindow.CheckAndHideWindow(Manager.uiWindows.buildingDetails);
    }

    /// <summary>A building under its first construction is on no tile yet, and counts as one of level 0.</summary>
    public static Building? BuildingOn(int tileId) =>
        GameManager.buildingTiles.GetValueOrDefault(tileId)
        ?? (Game.Instance.IsBuildingOnTile(tileId) is { } site ? BuildingFactory.make(site.TypeId, tileId) : null);

    /// <summary>
    /// Clearing comes first, so a tile without a building leaves no panel and no timer on show;
    /// currentTileId then keeps its earlier value.
    /// </summary>
    public void ShowDetails(int tileId)
    {
        Clear();
        if (BuildingOn(tileId) is not { } building)
            return;
        (detailsVisible, currentTileId) = (true, tileId);
        (selectedBuildingType, selectedBuildingLevel) = (building.Type, building.Level);
        ShowBuilding(building);

        // A site at level 0 gets the panel of NONE instead of its type's. When it goes from 0 to
        // 1, Refresh calls ShowDetails again and the type's own panel takes over.
        var panel = contentType.PanelOf(building.Level > 0 ? building.Type : NONE);
        panel.SetActive(true);
        ShareRoomWith(panel);
        _footer.SetActive(building.Type == WALLS || building.IsResourceType);
    }

    /// <summary>
    /// The order of the cases is the priority: finishing free comes before asking for help, and
    /// speeding up is what remains. Without a construction, offered is null and equals none of the
    /// buttons, so all three are hidden.
    /// </summary>
    public void CheckBuildingState()
    {
        var offered = buildingOnTile switch
        {
            null => null,
            { CanFinishFree: true } => header.freeSpeedUpButton,
            { CanAskForHelp: true } => header.requestHelpButton,
            _ => header.useSpeedUpButton,
        };
        header.freeSpeedUpButton.SetActive(offered == header.freeSpeedUpButton);
        header.requestHelpButton.SetActive(offered == header.requestHelpButton);
        header.useSpeedUpButton.SetActive(offered == header.useSpeedUpButton);
        // A construction with no time left still picks a button above, but the whole line is
        // hidden here.
        timeDisplayHolder.SetActive(buildingOnTile is { TimeLeft: > 0 });
    }

    /// <summary>
    /// CheckBuildingState goes along as the callback that picks the button again.
    /// </summary>
    public void RequestHelp()
    {
        if (buildingOnTile != null)
            Manager.RequestHelp(buildingOnTile, CheckBuildingState);
    }

    public void UseFreeSpeedUp() => Manager.UseFreeSpeedUp(buildingOnTile);

    /// <summary>The menu of the troop that is being trained or healed.</summary>
    public bool CloseOverlay()
    {
        // The result tells the caller whether there was a menu to close; without one, nothing
        // changes.
        var menu = detailsHolder.GetInChildren<TroopAmountMenu>();
        menu?.SetActive(false);
        return menu != null;
    }

    protected override void OnEnabled()
    {
        // When ShowDetails ran before enabling, its work is not repeated. Otherwise the last tile
        // is set up again, because OnDisabled has cleared its panel and timer.
        if (!detailsVisible)
            ShowDetails(currentTileId);
        KeepUpToDate(Refresh);
        // Time alone can change the right button, for instance when CanFinishFree becomes true, so
        // each tick checks it.
        WhileEnabled(timerDisplay.QueueTick.Subscribe(OnQueueTick));
    }

    protected override void OnDisabled()
    {
        detailsVisible = false;
        // Clear reaches into the timer display and the panels, so it is left out while the game
        // shuts down.
        if (!GameManager.isShuttingDown)
            Clear();
    }

    private void OnQueueTick(QueueTimer timer) => CheckBuildingState();

    private void Clear()
    {
        // One expression empties the field and the display together, so they cannot disagree.
        timerDisplay.DisplayTimer(buildingOnTile = null);
        contentType.HideAll();
    }

    /// <summary>
    /// At this point selectedBuildingLevel still holds the level last drawn, since ShowBuilding
    /// updates it afterwards. That is how the step from 0 to a real level is noticed.
    /// </summary>
    private void Refresh()
    {
        if (BuildingOn(currentTileId) is not { } building)
            CloseIfCurrent();
        // A finished site gets its type's own panel.
        else if (selectedBuildingLevel == 0 && building.Level > 0)
            ShowDetails(currentTileId);
        else
            ShowBuilding(building);
    }

    private void ShowBuilding(Building building)
    {
        selectedBuildingLevel = building.Level;
        ShowHeader(building);
        // A timer with no time left counts as no work. The display is touched only when the timer
        // object differs, so a refresh during the same construction leaves it alone.
        var work = Game.Instance.IsBuildingOnTile(building.Tile) is { TimeLeft: > 0 } running ? running : null;
        if (work != buildingOnTile)
            timerDisplay.DisplayTimer(buildingOnTile = work);
        CheckBuildingState();
        // An empty list hides the card, which is also what a resource building at level 0 gets.
        ShowStatistics(building is { IsResourceType: true, Level: > 0 } ? ResourceStats(building) : []);
    }

    private void ShowHeader(Building building)
    {
        windowTitle.Text = building.Name;
        windowTip.Text = building.HelpTip.WrapRightToLeft(40);
        // The parent is the row that holds the adviser and the tip, so both disappear for the
        // university.
        windowTip.Node.Parent!.SetActive(building.Type != UNIVERSITY);
        header.buildingLevel.Text = Utils.FormatLevel($"{building.Level} / {Game.constructionMaxLevel}");
        header.buildingIcon.SpriteName = BuildingPicture.Of(building.Type, building.Level);
        // Idle is judged by the shared list of tiles, not by the timer shown here.
        var isIdle = !GameManager.currentlyBuildingTileId.Contains(building.Tile);
        header.upgradeButton.Interactable = isIdle && building.Level < Game.constructionMaxLevel;
        ShowBin(building, isIdle);
    }

    private void ShowStatistics(IReadOnlyCollection<(string Label, long Value)> statistics)
    {
        _statistics.SetActive(statistics.Count > 0);
        // The sign decides the colour: 1200 is written in blue, while 0 and -300 are written in
        // red.
        _statistics.FillRows(
            statistics,
            (UIBuildingDetailsRow row, (string Label, long Value) line) =>
                row.SetInfos(
                    $"[121212]  {line.Label}",
                    $"[{(line.Value > 0 ? "303CA3" : "FF0000")}]  {Utils.FormatNumber(line.Value)}"
                )
        );
    }

    private static List<(string Label, long Value)> ResourceStats(Building building)
    {
        var resource = Game.Instance.getResource(building.ResourceType);
        List<(string, long)> lines =
        [
            (Localization.Get("HourlyIncome"), Definitions.GetProduction(building.Type, building.Level)),
            (ResourcesTypes.CityCapacityName(building.ResourceType), (long)resource.Capacity),
            (Localization.Get("OverallHourlyIncome"), resource.OverallHourlyIncome),
        ];
        // Upkeep is negated so that it reads as a loss: an upkeep of 500 becomes -500 and is shown
        // in red.
        if (building.Type == FARM)
            lines.Add((Localization.Get("TotalHourlyUpkeep"), -resource.Upkeep));
        return lines;
    }

    // The window is left first: an upgrade would put its level and its timer out of date.
    private void Upgrade()
    {
        var building = Shown;
        UIWindow.Hide(Node);
        UIWindowUpgradeBuilding.Open(building);
    }

    private void ShowMoreInformation() =>
        Manager.uiScripts.buildingInformationOverlay.ShowInformation(selectedBuildingType);
}
