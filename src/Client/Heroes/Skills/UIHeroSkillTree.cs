/*
 * Shows the leader's skills and gathers the points that the detail view spends until they are
 * sent. SetSkillPoints notes each change in the static skillPointsToBeSent, and ApplySkillPoints
 * sends them when the tree is disabled or the game pauses or quits. A refresh from the server
 * leaves those points out, so OnLeaderRefreshed puts them back before Redraw, while UpdateView
 * drops them. Sheet depends on presetSlot, so OnEnablePresets has to run before the tree is
 * enabled.
 */
namespace tovo.Heroes;

/// <summary>
/// The skills of a lord, of one of his presets, or of the selected commander. Changes count at once, and are sent when
/// the detail view, the tree or the game closes.
/// </summary>
public sealed partial class UIHeroSkillTree(GameType panelType) : View, IHasOverlay
{
    /// <summary>
    /// A reset asked for sooner than this after the last accepted one is ignored, so a double tap
    /// asks once.
    /// </summary>
    private const float ResetPause = 0.5f;

    private static readonly LordWidgets.ItemQuestion ResetQuestion = new(
        "ResetHeroSkillTreeModalTitle",
        "ResetHeroSkillTreeItemDescription",
        "ResetHeroSkillTreeItem",
        "NoResetHeroSkillsItem"
    );

    /// <summary>The points added since the last send, by skill id, both as text.</summary>
    private static JsonObject skillPointsToBeSent = [];

    private Node container = null!;
    private Node treeBranchContainer = null!;
    private Label skillPointsLeftLabel = null!;
    private Button resetSkillsButton = null!;
    private ScrollView scrollView = null!;
    private int presetSlot;
    /// <summary>
    /// Starts below zero so that the first reset passes even at time 0: 0 - (-1) is 1, more than
    /// the pause.
    /// </summary>
    private double lastTime = -1;

    public UIHeroSkillDetailView skillDetailedView { get; private set; } = null!;
    /// <summary>
    /// Made anew on each read, so it follows presetSlot; one held across a change of preset would
    /// still be for the old slot.
    /// </summary>
    public SkillSheet Sheet => new(panelType, presetSlot);

    private static GameManager Manager => GameManager.Instance;
    private static bool IsCommanderMode => Game.Instance.MultipleHeroesEnabled;
    private static Commander? SelectedCommander => Game.Instance.CommandersHandler.SelectedCommander;
    private bool isPreset => Sheet.IsPreset;

    /// <summary>Sends those points, or else the pending ones.</summary>
    public static void ApplySkillPoints(GameType gameType, JsonObject? skills = null)
    {
        var points = skills ?? skillPointsToBeSent;
        if (points.Count == 0)
            return;
        // The pending object is replaced, not emptied, because points still refers to it and is
        // about to be sent. Replacing it before the request keeps a second call from sending the
        // same points again.
        if (points == skillPointsToBeSent)
            skillPointsToBeSent = [];
        if (!IsCommanderMode)
            Manager.AddHeroSkillPoints(points, gameType);
        else if (SelectedCommander is { } commander)
            Manager.AddCommanderSkillPoints(points, commander.CommanderID);
    }

    /// <summary>Call it before showing the tree; preset mode ends when the tree hides.</summary>
    public void OnEnablePresets(int presetSlot)
    {
        this.presetSlot = presetSlot;
        // The preset's remaining points are counted from the lord's full total, before the tree
        // draws any count.
        var allPoints = Game.Instance.HeroHandler.HeroOf(panelType).GetAllSkillPoints();
        Game.Instance.PresetsOf(panelType).CountRemainingPoints(presetSlot, allPoints);
    }

    /// <summary>Redraws everything, and forgets the pending points.</summary>
    public void UpdateView()
    {
        // Must come before Redraw, which passes the pending points to the detail view as the ones
        // to keep.
        skillPointsToBeSent = [];
        if (isPreset)
            scrollView.ScrollToStart();
        Redraw();
    }

    public void UpdateView(uint commanderId)
    {
        // News of another commander is ignored, and so is any news while no commander is selected.
        if (commanderId == SelectedCommander?.CommanderID)
            OnLeaderRefreshed();
    }

    public void UpdateHeroSkillStatus()
    {
        foreach (var item in container.Children)
            item.Get<UIHeroSkillItem>()?.UpdateItem();
        foreach (var branch in treeBranchContainer.Children)
            branch.Get<UIHeroSkillsTreeBranch>()?.UpdateTreeBranch();
    }

    /// <summary>Notes a change of so many points that the detail view has made.</summary>
    public void SetSkillPoints(int skillId, int value, int slotIndex)
    {
        // Points are gathered for sending in slot 0 alone; a change in another slot only redraws
        // the tree.
        if (slotIndex == 0)
        {
            // Changes add up per skill: 2 pending and 3 more are stored as "5". When the sum falls
            // to 0 the key goes, so that points taken back leave nothing to send.
            var count = skillPointsToBeSent.Int($"{skillId}") + value;
            skillPointsToBeSent.Remove($"{skillId}");
            if (count > 0)
                skillPointsToBeSent[$"{skillId}"] = $"{count}";
            resetSkillsButton.Interactable = true;
        }
        RefreshSkillPoints();
    }

    public void RefreshSkillPoints()
    {
        skillPointsLeftLabel.Text = Localization.Fact("SkillPointsAvailable", Sheet.AvailablePoints);
        UpdateHeroSkillStatus();
    }

    public void ResetSkillPoints()
    {
        if (Clock.Time - lastTime < ResetPause || (IsCommanderMode && SelectedCommander == null))
            return;
        lastTime = Clock.Time;
        var items = Game.Instance.Items;
        // Without levels on the server there is nothing to undo there, so the local ones are reset
        // at once, with no request or item. Otherwise a commander's or lord's reset asks to spend
        // an item, except that of the battle royale lord while the main game is running, which is
        // free.
        if (Sheet.Leader.SkillsServerLevel.Count == 0)
            OnReset();
        else if (Sheet.Leader is Commander { CommanderID: var id })
            LordWidgets.ConfirmSpending(
                items.GetCommanderResetSkillsItem(),
                ResetQuestion,
                item => Manager.ResetSkillPoints(item, id, OnReset)
            );
        else if (panelType == GameType.BattleRoyale && GameManager.gameType == GameType.MainGame)
            Manager.ResetArenaSkillPointsFree(OnReset);
        else
            LordWidgets.ConfirmSpending(
                items.GetResetHeroSkillsItem(panelType),
                ResetQuestion,
                item => Manager.ResetSkillPoints(item, panelType, OnReset)
            );
    }

    public bool CloseOverlay()
    {
        // Read before Hide, so that the caller learns whether there was anything to close.
        var wasOpen = skillDetailedView.Node.Active;
        skillDetailedView.Hide();
        return wasOpen;
    }

    protected override void OnEnabled()
    {
        DrawBranches();
        ShowLeader();
        UpdateView();
        WhileEnabled(GameManager.SkillPointsTakenBack.Subscribe(Redraw));
        // One refresh event is followed, chosen by mode. The commander event carries an id and so
        // reaches the UpdateView that takes one.
        if (IsCommanderMode)
            WhileEnabled(GameManager.CommanderRefreshed.Subscribe(UpdateView));
        else if (panelType == GameType.MainGame)
            WhileEnabled(GameManager.UpdateHeroSkillPoints.Subscribe(OnLeaderRefreshed));
        else
            WhileEnabled(GameManager.UpdateArenaHeroSkillPoints.Subscribe(OnLeaderRefreshed));
    }

    protected override void OnDisabled()
    {
        // At shutdown this does nothing and leaves the sending to OnQuit.
        if (GameManager.isShuttingDown)
            return;
        skillDetailedView.Hide();
        if (!isPreset)
            ApplySkillPoints(panelType);
        // Cleared last, because isPreset depends on it; cleared sooner, a preset would be taken
        // for the lord's own skills above.
        presetSlot = 0;
    }

    protected override void OnQuit()
    {
        if (IsActiveAndEnabled)
            ApplySkillPoints(panelType);
    }

    protected override void OnPaused(bool paused)
    {
        // Called with either value of paused, which is not looked at: after the first send the
        // pending object is empty, and the next call ends here.
        if (!IsActiveAndEnabled || skillPointsToBeSent.Count == 0)
            return;
        ApplySkillPoints(panelType);
        skillDetailedView.StartOver();
    }

    // The message knows nothing of the points that have not been sent. One without skills has left their levels in place.
    private void OnLeaderRefreshed()
    {
        // With 10 points free on the server and 2 unsent for a skill at server level 3, the leader
        // gets 8 free points and level 5. A skill that the server does not list counts from 0.
        // Levels that were kept locally already hold the unsent points, so they are left alone.
        var (leader, unsent) = (Sheet.Leader, skillPointsToBeSent.ToIntMap());
        if (unsent.Count > 0)
            leader.SetAvailableSkillPoints(leader.AvailableServerSkillPoints - unsent.Values.Sum());
        if (!leader.KeptLocalLevels)
            foreach (var (skillId, points) in unsent)
                leader.UpdateSkillPoints(skillId, leader.SkillsServerLevel.GetValueOrDefault(skillId) + points);
        Redraw();
    }

    private void OnReset()
    {
        // The leader is reset first, so that UpdateView draws the emptied tree.
        Sheet.Leader.ResetHeroSkillTree();
        UpdateView();
    }

    private void Redraw()
    {
        RefreshSkillPoints();
        // Must follow RefreshSkillPoints, which writes the same label. A preset is judged by all
        // its leader's points, not by those left, so a fully spent preset still shows its count of
        // 0.
        if ((isPreset ? Sheet.Leader.GetAllSkillPoints() : Sheet.AvailablePoints) < 1)
            skillPointsLeftLabel.Text = Localization.Get("NoSkillPointToSpend");
        resetSkillsButton.SetActive(!isPreset);
        resetSkillsButton.Interactable = Sheet.Leader.SkillsCurrentLevel.Count > 0;
        // The pending points go along, so that the detail view starts over without losing them.
        skillDetailedView.StartOver(keeping: skillPointsToBeSent);
    }
}
