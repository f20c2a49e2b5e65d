/*
 * Fills a window with tables of what a type of building gives at each level. ShowInformation
 * stores the type and passes a display action to Open; Fill empties the table and runs that
 * action, both on opening and whenever KeepUpToDate calls it. The figures come from
 * BuildingInformation, and a type without any gets only its description.
 */
using static tovo.City.BuildingsTypes;

namespace tovo.Construction;

/// <summary>The "more information" window: what a type of building gives at each level.</summary>
public sealed partial class UIBuildingInformationOverlay : View
{
    private readonly InformationView detailsView = new();
    private Label windowTitle = null!;
    private Label windowDescription = null!;
    private Label totalTroops = null!;

    /// <summary>
    /// What Fill runs after emptying the table; it does nothing until Open replaces it.
    /// </summary>
    private Action _display = () => { };
    private Image _picture = null!;
    private Label _name = null!;

    public int activeBuildingType { get; private set; }

    /// <summary>The building that was asked about; any of its type when the question came from a screen.</summary>
    private Building? Subject =>
        GameManager.buildingTiles.GetValueOrDefault(GameManager.Instance.ActiveTileId) is { } active
        && active.Type == activeBuildingType
            ? active
            : GameManager.buildingTiles.Values.FirstOrDefault(building => building.Type == activeBuildingType);

    public void ShowInformation(int buildingType)
    {
        activeBuildingType = buildingType;
        Open(DisplayBuildingInformation);
    }

    protected override void OnEnabled() => KeepUpToDate(Fill);

    private void Open(Action display)
    {
        _display = display;
        // A window that is already enabled gets no new OnEnabled call, so its content is replaced
        // here. Otherwise OnEnabled registers Fill when the window is shown.
        if (IsActiveAndEnabled)
            Fill();
        UIWindow.Show(Node, hideLauncherWindow: false);
    }

    private void Fill()
    {
        // Headers and rows are only ever appended, so without this each refresh would add the
        // tables once more.
        detailsView.EmptyList();
        _display();
    }

    private void DisplayBuildingInformation()
    {
        windowTitle.Term = "MoreInformationTitleWindow";
        totalTroops.SetActive(activeBuildingType == BARRACKS);
        // Without a building of this type the level is 0.
        var level = Subject?.Level ?? 0;
        _name.Text = names[activeBuildingType];
        _picture.SpriteName = BuildingPicture.Of(activeBuildingType, level);
        // Hidden first, so that the early return below leaves no table on show; it is turned on
        // again once the tables are filled.
        detailsView.SwitchActive(false);
        if (BuildingInformation.Of(activeBuildingType) is not { } information)
        {
            windowDescription.Text = descriptions[activeBuildingType];
            return;
        }

        windowDescription.Term = information.DescriptionTerm;
        DisplayTable(information.Details, level);
        if (information.Bonuses != null)
            DisplayTable(information.Bonuses, level);
        detailsView.SwitchActive(true);
        if (activeBuildingType == BARRACKS)
            totalTroops.Text = Localization.Fact("BarracksTotalTroops", Utils.FormatNumber(TrainingRules.TotalTroops));
    }

    /// <summary>
    /// Each call appends its own header and rows, which puts the bonuses below the details. The
    /// level's header is added in front because the table's columns do not include it. With a
    /// currentLevel of 7, AddRow colours row 7.
    /// </summary>
    private void DisplayTable(BuildingInformation.Table table, int currentLevel)
    {
        detailsView.SetupTableView([
            Localization.Get("Level"),
            .. table.Columns.Select(column => Localization.Get(column.HeaderTerm)),
        ]);
        foreach (var (level, cells) in table.Rows())
            detailsView.AddRow(currentLevel, level, cells);
    }
}
