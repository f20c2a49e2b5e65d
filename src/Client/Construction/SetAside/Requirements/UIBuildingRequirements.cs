/*
 * Lists what a building or research needs and brings, and starts it normally or for gold. The
 * chosen plan in _plan is the shared state: the Show methods set it, and SetPanelInfo draws
 * everything from it when the view is enabled or refreshed. Requirement rows go through
 * AddRequirementRow and reward rows come from RewardLines. The footer buttons pass the current
 * plan to UpgradeActions through Run.
 */
namespace tovo.UI;

/// <summary>
/// The older twin of the upgrade screen, which also lists the requirements that are met. Choose a building or a
/// research, then show it through the window history.
/// </summary>
public sealed partial class UIBuildingRequirements : View
{
    private const string Met = "[FFFFFF]";
    private const string Unmet = "[FF2F2F]";

    private Label windowTitle = null!;
    private Label windowTip = null!;
    private Image _researchIcon = null!;
    private UpgradeBanner headerHolder = null!;
    private Label originalTime = null!;
    private Label realTime = null!;
    private ScrollView scrollView = null!;
    private Node requirements = null!;
    private Rewards rewards = null!;
    private Node _overlayCollider = null!;
    private Label buildButtonLabel = null!;
    private Button instantBuildButton = null!;
    private Label instantBuildButtonLabel = null!;
    private Label instantBuildCostButtonLabel = null!;

    /// <summary>
    /// Null until something is chosen, and then the lists stay empty and the buttons do nothing.
    /// Closing the window doesn't reset it.
    /// </summary>
    private UpgradePlan? _plan;

    public Button buildButton { get; private set; } = null!;

    public void ShowConstructionRequirements(Building building) => _plan = UpgradePlan.For(building);

    /// <summary>
    /// A research that is not available only brings up the notification; the earlier plan stays in
    /// place.
    /// </summary>
    public void ShowResearchRequirements(ResearchTypes.Type researchType)
    {
        if (ResearchTypes.IsResearchAvailable((int)researchType))
            _plan = UpgradePlan.For(researchType);
        else
            GameManager.Instance.ShowComingSoonNotification();
    }

    /// <summary>
    /// A hidden window can be skipped, because OnEnabled redraws it when it is shown.
    /// </summary>
    public void ForceRefresh()
    {
        if (Node.Active)
            SetPanelInfo();
    }

    public void HighlightOn(int buildingType, int maxLevel)
    {
        UIWindow.CloseAll();
        UIWindow.Show(GameManager.Instance.uiWindows.cityView);
        GameManager.Instance.HighlighBuilding(buildingType, maxLevel);
    }

    public void StartBuildingUI(BaseItemScript item) => UpgradeActions.OrderPlaced(item);

    public void SetPanelInfo()
    {
        // Clearing first keeps repeated calls from stacking rows, and leaves the lists empty when
        // there is no plan.
        ClearRows();
        if (_plan is not { } plan)
            return;
        ShowHeader(plan);
        SetRequirementsBasic(plan);
        ShowNeeds(plan);
        ShowRewards(plan);
        SetButtons(plan);
    }

    protected override void OnEnabled()
    {
        // Input is let through during the tutorial and blocked otherwise.
        _overlayCollider.BlocksInput(!UIManager.Instance.IsTutorialActive);
        scrollView.ScrollToStart();
        SetPanelInfo();
    }

    protected override void OnDisabled()
    {
        // While the game shuts down the rows are left alone.
        if (!GameManager.isShuttingDown)
            ClearRows();
    }

    /// <summary>
    /// Square brackets hold colour codes for the label and [-] ends a colour. The term stands on
    /// the first line, the formatted time on the second.
    /// </summary>
    private static string TimeText(string term, int seconds) =>
        $"[FAFBAA]{Localization.Get(term)}[-]\n[76FF00]{Utils.FormatTime(seconds)}";

    private static string Coloured(Need need, string text) => $"{(need.IsMet ? Met : Unmet)}{text}[-]";

    /// <summary>
    /// Type is shared by buildings and researches, so IsResearch must be tested too, or a research
    /// with the same number as the gold mine would match.
    /// </summary>
    private static bool NeedsFacebook(UpgradePlan plan) =>
        plan is { IsResearch: false, Type: BuildingsTypes.GOLD_MINE };

    private void ClearRows()
    {
        requirements.DestroyChildren();
        rewards.grid.DestroyChildren();
    }

    private void ShowHeader(UpgradePlan plan)
    {
        (windowTitle.Text, windowTip.Text) = (plan.Name, plan.Description);
        // Banner and research icon take turns: a building shows the first, a research the second.
        headerHolder.SetActive(!plan.IsResearch);
        _researchIcon.SetActive(plan.IsResearch);
        if (plan.IsResearch)
            _researchIcon.SpriteName = plan.Picture;
        else
            headerHolder.ShowBuilding(plan.Picture);
        originalTime.Text = TimeText("OriginalTime", plan.BaseTime);
        realTime.Text = TimeText("RealTime", plan.RealTime);
    }

    private void SetRequirementsBasic(UpgradePlan plan)
    {
        // A busy queue counts as an unmet requirement, and a tap on its row offers a speed-up.
        // Without a running timer there is no row.
        if (plan.Queue is { Timer: { } timer } queue)
            AddRequirementRow(
                queue.Icon,
                $"{Unmet}{queue.Title} {timer.TimeLeftText}",
                isMet: false,
                queue.OfferSpeedUp
            );
        if (NeedsFacebook(plan))
            AddFacebookRow(AccountManager.IsFbAuthentificated);
    }

    private void AddFacebookRow(bool isLinked)
    {
        var row = AddRequirementRow(
            "icon_members",
            (isLinked ? Met : Unmet) + Localization.Get("ConnectToFacebook"),
            isLinked
        );

        // The button replaces the status mark, so a linked account keeps its check mark.
        if (!isLinked)
            row.Offer("Connect", () => UIModal.Instance.Show(GameManager.Instance.uiModals.facebookModal));
    }

    private void ShowNeeds(UpgradePlan plan)
    {
        foreach (var need in plan.Researches)
            AddResearchRow(need);
        foreach (var need in plan.Items)
            AddItemRow(need);
        foreach (var need in plan.Buildings)
            AddBuildingRow(need, plan.Level);
        // Going through InOrder gives the rows a fixed order, whatever the order in the plan. A
        // resource that InOrder lacks gets no row.
        foreach (var need in ResourcesTypes.InOrder.SelectMany(type => plan.Resources.Where(need => need.Id == type)))
            AddResourceRow(need);
    }

    private void AddResearchRow(Need need) =>
        AddRequirementRow(
            ResearchTypes.stringId[need.Id],
            Coloured(need, Utils.AtLevel(ResearchTypes.names[need.Id], need.Required)),
            need.IsMet,
            () => StartRoutine(ShowUnfulfilledResearch((ResearchTypes.Type)need.Id))
        );

    /// <summary>
    /// The picture is that of the level being planned, while the text names the level required. An
    /// unmet need is also set in bold.
    /// </summary>
    private void AddBuildingRow(Need need, int targetLevel) =>
        AddRequirementRow(
            BuildingPicture.Of(need.Id, targetLevel),
            (need.IsMet ? "" : "[b]") + Coloured(need, Utils.AtLevel(BuildingsTypes.names[need.Id], need.Required)),
            need.IsMet,
            () => UpgradeActions.GuideOn(need.Id, need.Required)
        );

    private void AddItemRow(Need need)
    {
        // An id that gives no item is skipped without a row.
        if (Game.Instance.Items.GetItem(need.Id) is not { } item)
            return;
        var text = $"{item.GetTitle()}  {Utils.FormatNumber(need.Owned)} / {Utils.FormatNumber(need.Required)}";
        var row = AddRequirementRow(item.GetIconSpriteName(), Coloured(need, text), need.IsMet);
        if (!need.IsMet)
            row.Offer("GetItem", () => UpgradeActions.OpenGetItemsWindow(item, (uint)need.Required));
    }

    /// <summary>
    /// Only the owned amount is coloured. The shortcut asks for the shortfall: with 300 owned of
    /// 1,000 required it opens for 700. Met rows don't get the shortcut, which matters because a
    /// negative difference would not fit the unsigned cast.
    /// </summary>
    private void AddResourceRow(Need need) =>
        AddRequirementRow(
            ResourcesTypes.IconOf(need.Id),
            $"{Coloured(need, Utils.FormatNumber(need.Owned))} / {Utils.FormatNumber(need.Required)}",
            need.IsMet,
            () => UIResourcesItemsAmount.Open(need.Id, (uint)(need.Required - need.Owned))
        );

    /// <summary>
    /// Adds the row to the requirements list and returns it, so that callers can put an Offer
    /// button on it.
    /// </summary>
    private UIRequirementItem AddRequirementRow(string? icon, string text, bool isMet, Action? shortcut = null) =>
        Node.With<UIRequirementItem>().In(requirements).Do(row => row.ShowRequirement(icon, text, isMet, shortcut));

    private void ShowRewards(UpgradePlan plan)
    {
        foreach (var (icon, text) in RewardLines.Of(plan))
            rewards.row().In(rewards.grid).ShowReward(icon, text);
    }

    private void SetButtons(UpgradePlan plan)
    {
        // The action is also the second half of the instant button's term: an upgrade gives
        // "Upgrade" and "InstantUpgrade".
        var action =
            plan.IsResearch ? "Research"
            : plan.IsNewBuilding ? "Build"
            : "Upgrade";
        (buildButtonLabel.Term, instantBuildButtonLabel.Term) = (action, $"Instant{action}");
        instantBuildCostButtonLabel.Text = Utils.FormatNumber(plan.GoldCost);
        // A new building cannot be finished for gold from here, so only the normal button is left.
        instantBuildButton.SetActive(!plan.IsNewBuilding);
        // Both buttons share one condition, so the instant one also needs the requirements met and
        // the plan affordable.
        buildButton.Interactable = instantBuildButton.Interactable =
            plan.AreRequirementsMet
            && plan.IsAffordable
            && (!NeedsFacebook(plan) || AccountManager.IsFbAuthentificated);
        UpgradeActions.ShowQuestArrow(plan, buildButton, UIManager.Instance.AddNGUIGuideArrow);
    }

    /// <summary>
    /// Empties the lists, waits a tenth of a second, then changes the plan and redraws. If the
    /// research is not available, the old plan is drawn again.
    /// </summary>
    private IEnumerator ShowUnfulfilledResearch(ResearchTypes.Type research)
    {
        ClearRows();
        yield return Wait.Seconds(0.1);
        ShowResearchRequirements(research);
        SetPanelInfo();
    }

    /// <summary>
    /// Reads _plan at the moment of the click, so the handlers made once in Build act on whatever
    /// is chosen by then.
    /// </summary>
    private void Run(Action<UpgradePlan> action)
    {
        if (_plan != null)
            action(_plan);
    }
}
