/*
 * Runs the list of buildings to pick from. Open chooses a tab, slides the sheet in and fills the
 * list, and a change of tab fills it again. ListBuildings takes its rows from _rowsByType and
 * records those on show in _listed, which the allowances and the quest guide work from. Close
 * slides the sheet out and deactivates the menu afterwards.
 */
namespace tovo.Construction;

/// <summary>The sheet over the city from which a new building is picked.</summary>
public sealed partial class BuildMenu : WindowScript
{
    private const float SlideSeconds = 0.2f;
    private const float FirstRowDelay = 0.4f;
    private const float RowDelay = 0.2f;

    /// <summary>
    /// Holds one row for each building type listed so far. Rows are hidden and reused, not
    /// destroyed.
    /// </summary>
    private readonly Dictionary<int, BuildMenuItem> _rowsByType = [];
    private readonly List<BuildMenuItem> _listed = [];
    private Toggle _economyToggle = null!;
    private Toggle _militaryToggle = null!;
    private Toggle _decorationToggle = null!;
    private Button _closeButton = null!;
    private ScrollView _scrollRect = null!;
    private ScrollRectEnsureVisible _ensureVisible = null!;
    private Animator _animator = null!;
    private BuildingGroup _activeGroup;

    /// <summary>Set only from the area's SetAside folder.</summary>
    private bool _isTutorial;

    public static BuildMenu Instance { get; private set; } = null!;

    public bool IsOpen { get; private set; }

    public override void Open()
    {
        var city = CityManager.instance;
        // The military tab comes first only if the economy has nothing ready to build and the
        // military has something. If neither has, the economy tab is chosen.
        var military =
            city.BuildingsReadyToBuild(BuildingGroup.ECONOMY) == 0
            && city.BuildingsReadyToBuild(BuildingGroup.MILITARY) > 0;
        (military ? _militaryToggle : _economyToggle).SetSilently(true);

        IsOpen = true;
        // Drops the deactivation that a recent Close left pending, which would otherwise hide the
        // reopened menu before its time.
        CancelInvoke(Deactivate);
        SetActive(true);
        WindowGameOverlay.Instance.OnBuildMenuOpenAction(true);
        _animator.SetTrigger("show");
        // Called directly because OnToggleChange ignores the group that was listed last, and the
        // list has to be fresh on each opening.
        ListBuildings(military ? BuildingGroup.MILITARY : BuildingGroup.ECONOMY);
        KeepUpToDate(ShowAllowances);
        city.ClearTempBuilding();
    }

    public override void Close()
    {
        // A second call must not play the slide or tell the overlay again.
        if (!IsOpen)
            return;
        IsOpen = false;
        _animator.SetTrigger("hide");
        WindowGameOverlay.Instance.OnBuildMenuOpenAction(false);
        // Waits as long as the hide clip lasts, since deactivating at once would cut it off.
        Invoke(Deactivate, SlideSeconds);
    }

    protected override void OnAttached()
    {
        Instance = this;
        base.OnAttached();
    }

    private void Deactivate() => SetActive(false);

    private void ShowAllowances()
    {
        // In the tutorial only the first row can be used.
        foreach (var row in _listed)
            row.ShowAllowance(isLocked: _isTutorial && row != _listed[0]);
    }

    private void CloseUnlessLocked()
    {
        if (_closeButton.Interactable)
            Close();
    }

    private void OnToggleChange(BuildingGroup group)
    {
        if (group != _activeGroup)
            ListBuildings(group);
    }

    private void ListBuildings(BuildingGroup group)
    {
        _activeGroup = group;
        UIManager.Instance.DestroyActiveGuideArrow();
        _listed.ForEach(row => row.SetActive(false));
        _listed.Clear();

        var buildings = Game.Instance.Requirements.ConstructionRequirements.GetConstructionBuildingList(group);
        // False sorts before true, so houses go last. The sort is stable, and the others keep the
        // order of the requirements.
        foreach (var building in buildings.OrderBy(building => building is House))
        {
            if (!_rowsByType.TryGetValue(building.Type, out var row))
                row = _rowsByType[building.Type] = Node.With<BuildMenuItem>().In(_scrollRect.Content);
            // Done for each row in list order, so that reused rows follow this list and not the
            // order in which they were made.
            row.Node.MoveToFront();
            row.SetActive(true);
            // The count is read before the row is added, so it is the row's index: delays run 0.4,
            // 0.6, 0.8 and so on.
            row.Set(building, group, FirstRowDelay + RowDelay * _listed.Count);
            _listed.Add(row);
        }
        ShowAllowances();
        _scrollRect.ScrollToStart();
        FollowGuide();
    }

    private void FollowGuide()
    {
        // A pointer still pending from the previous list would otherwise fire on this one.
        CancelInvoke(PointAtGuidedRow);
        if (QuestHelper.Instance.QuestGuide is not { GuideType: QuestGuideType.Build })
            return;
        // If the guided building is not in this list, the arrow points to another tab: to the
        // economy from the military, and to the military from the economy or the decorations.
        if (GuidedRow() != null)
            Invoke(PointAtGuidedRow, 0.5);
        else
            UIManager.Instance.AddGuideArrow(_militaryToggle.IsOn ? _economyToggle : _militaryToggle);
    }

    /// <summary>
    /// Without a quest guide the wanted type is null and matches no row.
    /// </summary>
    private BuildMenuItem? GuidedRow() =>
        _listed.Find(row => row.Building.Type == QuestHelper.Instance.QuestGuide?.BuildingType);

    private void PointAtGuidedRow()
    {
        // The row is searched for again because the quest may have moved on during the delay.
        if (GuidedRow() is not { } row)
            return;
        _ensureVisible.CenterOnItem(row);
        UIManager.Instance.AddGuideArrow(row);
    }
}
