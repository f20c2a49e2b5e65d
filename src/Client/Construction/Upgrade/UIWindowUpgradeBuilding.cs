/*
 * Runs the upgrade screen for one subject at a time, a building or a research. Open stores the
 * subject and shows the screen, and Begin drops the old plan and has Refresh make a new one, fill
 * each section and set the buttons. Between refreshes, a change in stock reaches the buttons
 * through HasEnoughResources, and CountDown rewrites the time left. The buttons pass the plan to
 * UpgradeActions with Leave as the callback. A null plan means that there is nothing to order, and
 * each handler checks for it.
 */
namespace tovo.UI;

/// <summary>Shows what the next level of a building or a research needs and brings, and starts it.</summary>
[NamedScreen("Upgrade Building")]
public sealed partial class UIWindowUpgradeBuilding : SimpleTweenScreen
{
    private Label _windowTitle = null!;
    private Label _description = null!;
    private Label _currentLevelLabel = null!;
    private Image _levelArrow = null!;
    private Label _nextLevelLabel = null!;
    private UpgradeBanner _banner = null!;
    private ScrollView _content = null!;
    private Node _requirementsParent = null!;
    private Node _requirementsArea = null!;
    private Node _costParent = null!;
    private UIBuildingRequiredResources _buildingRequiredResources = null!;
    private Node _bonusesParent = null!;
    private Node _bonusesArea = null!;
    private Label _obstacleLabel = null!;

    private Node _buildBtnHolder = null!;
    private Button _buildButton = null!;
    private Button _instantBuildButton = null!;
    private Button _freeBuildButton = null!;
    private Label _buildCaption = null!;
    private Label _buildLabel = null!;
    private Label _instantBuildLabel = null!;
    private Node _researchBtnHolder = null!;
    private Button _researchButton = null!;
    private Label _researchLabel = null!;
    private Label _instantResearchLabel = null!;

    /// <summary>
    /// The Open methods set either a building with research type None, or a research with a null
    /// building.
    /// </summary>
    private Building? _selectedBuilding;
    private ResearchTypes.Type _selectedResearchType;
    private string? _selectedResearchSpriteName;
    /// <summary>
    /// Null until a refresh makes one, when the subject has none, and after Leave.
    /// </summary>
    private UpgradePlan? _plan;
    /// <summary>
    /// The row of the running work, kept so that CountDown can rewrite its time without refilling
    /// the list.
    /// </summary>
    private UIBuildingRequirementItem? _busyRow;
    /// <summary>
    /// Kept from the last Refresh, because UpdateButtons also runs when only the stock has changed.
    /// </summary>
    private bool _areRequirementsMet;

    public ReactiveProperty<bool> HasEnoughResources { get; } = new();

    /// <summary>A finished level replaces the building's record, also while the screen is open.</summary>
    private Building? StandingBuilding =>
        _selectedBuilding is { } shown ? GameManager.buildingTiles.GetValueOrDefault(shown.Tile, shown) : null;

    /// <summary>Sprite names by research type.</summary>
    public Dictionary<int, string> ResearchIcons { get; } = ResearchTypes.stringId.Index().Skip(1).ToDictionary();

    public static void Open(Building building) => Open(building, ResearchTypes.Type.None, null);

    /// <summary>
    /// The research's string id doubles as its sprite name.
    /// </summary>
    public static void Open(ResearchTypes.Type research) => Open(null, research, ResearchTypes.stringId[(int)research]);

    /// <param name="force">Refills the screen, which is showing already.</param>
    public void SetWindow(Building? building, ResearchTypes.Type researchType, string? spriteName, bool force)
    {
        (_selectedBuilding, _selectedResearchType, _selectedResearchSpriteName) = (building, researchType, spriteName);
        // A hidden screen needs only the stored subject, since OnShow calls Begin. One that is
        // already showing would go on displaying the old subject.
        if (force)
            Begin();
    }

    public void StartBuildingUI(BaseItemScript item) => UpgradeActions.OrderPlaced(item);

    protected override void OnCreated()
    {
        // Changed is raised for a new cost and for a new stock, so the buttons follow the player's
        // resources while the screen is open.
        _buildingRequiredResources.Changed += () =>
            HasEnoughResources.Value = _buildingRequiredResources.CanStartBuild();
        WhileAlive(HasEnoughResources.Subscribe(_ => UpdateButtons()));
    }

    protected override void OnShow()
    {
        Begin();
        // Runs until OnHide cancels it.
        Repeat(CountDown, 1, 1);
    }

    protected override void OnHide() => CancelInvoke(CountDown);

    private static void Open(Building? building, ResearchTypes.Type research, string? spriteName)
    {
        var screen = UIManager.Instance.UIWindowUpgradeBuilding;
        // Visibility is read before Show, so it tells whether the screen was already open.
        screen.SetWindow(building, research, spriteName, force: screen.isVisible);
        screen.screenManager.Show(screen);
    }

    private void Begin()
    {
        // Refresh compares levels with the plan before it. Without this, a building at level 3
        // followed by a finished research at level 5 would look like a level gained, and the
        // screen would close.
        _plan = null;
        // The lines below count on Refresh having run by the time this returns.
        KeepUpToDate(Refresh);
        _content.ScrollToStart();
        if (_plan is not { } plan)
            return;
        if (plan.IsResearch)
            MetricsManagerHandler.Log_ActionCityView(
                "Research",
                "Open Research Item Window",
                $"{_selectedResearchType}"
            );
        // The arrow needs the button that this plan uses, as the free and the normal build button
        // are not shown together.
        UpgradeActions.ShowQuestArrow(
            plan,
            plan.IsResearch ? _researchButton
                : plan.IsFree ? _freeBuildButton
                : _buildButton,
            target => UIManager.Instance.AddGuideArrow(target)
        );
    }

    /// <summary>
    /// Rebuilds the plan and redraws everything from it. At the end it leaves if the level has
    /// risen since the last plan and none is left: from 9 to 10 with a planned level of 10 it
    /// closes, from 8 to 9 with a planned level of 10 it stays. With no earlier plan the comparison
    /// is false.
    /// </summary>
    private void Refresh()
    {
        var shown = _plan;
        // Has to precede the plan, which would otherwise be made from a record with the old level.
        _selectedBuilding = StandingBuilding;
        _plan =
            _selectedResearchType != ResearchTypes.Type.None ? UpgradePlan.For(_selectedResearchType)
            : _selectedBuilding != null ? UpgradePlan.For(_selectedBuilding)
            : null;
        if (_plan is not { } plan)
            return;
        // Set before the costs, whose Changed event can reach UpdateButtons in the middle of this
        // method.
        _areRequirementsMet = plan.AreRequirementsMet;
        ShowSubject(plan);
        ShowPrices(plan);
        ShowRequirements(plan);
        SetRequirementsResources(plan);
        ShowGains(plan);
        // Needed even if the costs have already triggered it, since the plan can change while
        // HasEnoughResources keeps its value.
        UpdateButtons();

        // The work that has ended may have been the last level of this very building or research.
        if (shown?.CurrentLevel < plan.CurrentLevel && (plan.IsBeyondLastLevel || plan.CurrentLevel == plan.Level))
            Leave();
    }

    private void ShowSubject(UpgradePlan plan)
    {
        if (plan.IsResearch)
            _banner.ShowResearch(_selectedResearchSpriteName);
        else
            _banner.ShowBuilding(plan.Picture);
        (_windowTitle.Text, _description.Text) = (plan.Name, plan.Description);
        ShowLevels(plan);
    }

    /// <summary>
    /// From level 4 to 5 the plate shows both levels with the arrow between them. From 0 it shows
    /// the word for level and then the planned number.
    /// </summary>
    private void ShowLevels(UpgradePlan plan)
    {
        var isFirst = plan.CurrentLevel == 0;
        _currentLevelLabel.Text = isFirst ? Localization.Get("Level") : Utils.FormatLevel(plan.CurrentLevel);
        _levelArrow.SetActive(!isFirst);
        _nextLevelLabel.Text = $"{plan.Level}";
    }

    private void ShowPrices(UpgradePlan plan)
    {
        _buildLabel.Text = _researchLabel.Text = Utils.FormatTime(plan.RealTime);
        // Comes after the time has been written, as the term takes its place.
        if (plan.IsNewBuilding && plan.IsDoneAtOnce)
            _buildLabel.Term = "BuildsAtOnce";
        _instantBuildLabel.Text = _instantResearchLabel.Text = Utils.FormatNumber(plan.GoldCost);
        _buildCaption.Term = plan.IsNewBuilding ? "Build" : "Upgrade";
        _freeBuildButton.SetActive(plan.IsFree);
        _buildButton.SetActive(!plan.IsFree);
        // A free plan has no use for gold, and a first level is not offered for it.
        _instantBuildButton.SetActive(!plan.IsFree && plan.Level > 1);
    }

    private void ShowRequirements(UpgradePlan plan)
    {
        // Cleared before the rows are refilled, or CountDown could write the time left into a row
        // that now shows something else.
        _busyRow = null;
        _requirementsArea.FillRows(
            Requirements(plan),
            (UIBuildingRequirementItem row, Action<UIBuildingRequirementItem> set) => set(row)
        );
        _requirementsParent.SetActive(_requirementsArea.Children.Count > 0);
    }

    /// <summary>
    /// Yields an action for each row, because the kinds of need call different Set overloads.
    /// Running work comes first, then researches, buildings and items; needs already met are left
    /// out.
    /// </summary>
    private IEnumerable<Action<UIBuildingRequirementItem>> Requirements(UpgradePlan plan)
    {
        if (plan.HasToWait)
            yield return row => (_busyRow = row).Set(plan.Queue);
        foreach (var (type, level, _) in plan.Researches.Where(need => !need.IsMet))
            yield return row =>
                row.Set(
                    level,
                    (ResearchTypes.Type)type,
                    ResearchTypes.names[type],
                    ResearchIcons.GetValueOrDefault(type)
                );
        foreach (var (type, level, _) in plan.Buildings.Where(need => !need.IsMet))
            yield return row => row.Set(level, type, BuildingsTypes.names[type], BuildingPicture.Of(type, level));
        foreach (var (id, required, owned) in plan.Items.Where(need => !need.IsMet))
        {
            // An id that GetItem does not find gets no row.
            if (Game.Instance.Items.GetItem(id) is { } item)
                yield return row => row.Set(item, (int)owned, (uint)required);
        }
    }

    private void SetRequirementsResources(UpgradePlan plan)
    {
        _buildingRequiredResources.UpgradeBuildingSetRequiredResources(plan.Costs);
        // With every cost at 0 the block goes, heading included.
        _costParent.SetActive(plan.Costs.Values.Any(cost => cost > 0));
    }

    private void ShowGains(UpgradePlan plan)
    {
        var gains = new LevelGains(plan).All.ToList();
        _bonusesArea.FillRows(
            gains,
            (UIBuildingRewardItem row, LevelGain gain) => row.Set(gain.Name, gain.Gain, gain.Current, gain.Icon)
        );
        _bonusesParent.SetActive(gains.Count > 0);

        // Many researches have the same words for what they are and for what they bring.
        _description.SetActive(plan.Description != "" && !gains.Exists(gain => gain.Name == plan.Description));
    }

    /// <summary>
    /// Exactly one of the build row, the research row and the obstacle label is active after this.
    /// </summary>
    private void UpdateButtons()
    {
        // The subscription in OnCreated can lead here while there is no plan.
        if (_plan is not { } plan)
            return;
        var canStart = _areRequirementsMet && HasEnoughResources.Value;
        _buildBtnHolder.SetActive(canStart && !plan.IsResearch);
        _researchBtnHolder.SetActive(canStart && plan.IsResearch);
        _obstacleLabel.SetActive(!canStart);
        // The first reason that applies wins, so a running upgrade that also lacks resources is
        // described as running.
        _obstacleLabel.Term =
            !plan.IsOffered ? "UpgradeHintNotOffered"
            : plan.IsRunning ? "UpgradeHintRunning"
            : !_areRequirementsMet ? "UpgradeHintRequirements"
            : "UpgradeHintResources";
    }

    private void CountDown()
    {
        // Without a timer or a busy row there is nothing to rewrite.
        if (_plan is { Queue.Timer: not null } plan)
            _busyRow?.ShowTimeLeft(plan.Queue);
    }

    private void Start()
    {
        // Leave goes along as a callback, so UpgradeActions decides when the screen closes.
        if (_plan != null)
            UpgradeActions.Start(_plan, Leave);
    }

    private void FinishForGold()
    {
        if (_plan != null)
            UpgradeActions.FinishForGold(_plan, Leave);
    }

    private void FinishFree()
    {
        // Checks the current plan again, so a tap does nothing once the plan is no longer free.
        if (_plan is { IsFree: true })
            UpgradeActions.BuildAtOnce(_plan, Leave);
    }

    // The screen takes taps until the stack's next pass; without a plan a second one orders nothing.
    private void Leave()
    {
        (_plan, _busyRow) = (null, null);
        screenManager.HideAll();
    }
}
