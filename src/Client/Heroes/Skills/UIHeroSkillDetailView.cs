/*
 * Shows a single skill and edits its level between a floor and the skill's maximum. OnOpenPanel
 * has to come first, since the skill id, and with it the level and the limits, is read through
 * cachedItem. Each button works out a target level and passes it to SpendPoint, which writes it to
 * the sheet, reports the difference to the tree and redraws. Levels and points are read from the
 * sheet each time; only the item and the floor are kept.
 */
namespace tovo.Heroes;

/// <summary>One skill, over its tree. Points added in a visit can be taken back until it closes, which sends them.</summary>
public sealed partial class UIHeroSkillDetailView(UIHeroSkillTree tree) : View
{
    private ProgressBar levelProgress = null!;
    private Label thisLevelReward = null!;
    private Label nextLevelReward = null!;
    private Image icon = null!;
    private Button addPointsButton = null!;
    private Button minPointsButton = null!;
    private Button maxPointsButton = null!;
    private Button unlockOtherSkillsButton = null!;
    private Label skillNameLabel = null!;
    private Label skillDescriptionLabel = null!;
    private Node Lock = null!;
    private Label requirementsLabel = null!;
    private Label _pointsLeft = null!;
    private UIHeroSkillItem cachedItem = null!;
    /// <summary>
    /// The floor for RemovePoint: the level on opening for a leader, or what later skills ask for
    /// in a preset.
    /// </summary>
    private int initialSkillValue;

    private SkillSheet Sheet => tree.Sheet;
    private int skillId => cachedItem.SkillId;
    private int skillCurrentLvl => Sheet.LevelOf(skillId);
    private int skillMaxLvl => Sheet.Leader.GetSkillMaxLevel(skillId);
    private int availablePoints => Sheet.AvailablePoints;
    private int unlockOthersSkillsValue => Sheet.Leader.GetSkillUnlockOthersLevel(skillId);

    public void OnOpenPanel(UIHeroSkillItem item)
    {
        // Set before the floor is worked out, because skillId reads it.
        cachedItem = item;
        initialSkillValue = Sheet.LowestLevelOf(skillId);
        Draw();
    }

    /// <summary>Redraws the view if it is open.</summary>
    public void Set()
    {
        if (Node.Active)
            Draw();
    }

    /// <summary>After the levels have changed under an open view: only points still pending can be taken back.</summary>
    public void StartOver(JsonObject? keeping = null)
    {
        // With the skill at level 7 and 2 points kept for it, the floor becomes 5. A preset's
        // floor rests on its later skills instead, and a closed view gets its floor from
        // OnOpenPanel.
        if (Node.Active && !Sheet.IsPreset)
            initialSkillValue = skillCurrentLvl - keeping.Int($"{skillId}");
        Set();
    }

    public void AddPoint() => SpendPoint(Math.Min(skillCurrentLvl + 1, skillMaxLvl), skillCurrentLvl);

    /// <summary>
    /// On the floor the target equals the current level, so the change is 0: with floor 3 and level
    /// 3, Max(3, 2) gives 3.
    /// </summary>
    public void RemovePoint() => SpendPoint(Math.Max(initialSkillValue, skillCurrentLvl - 1), skillCurrentLvl);

    /// <summary>
    /// From level 4 with a maximum of 10, 3 points lead to level 7, while 10 points stop at level
    /// 10 and spend 6.
    /// </summary>
    public void SetMax() => SpendPoint(Math.Min(skillCurrentLvl + availablePoints, skillMaxLvl), skillCurrentLvl);

    /// <summary>To the level that the skills after this one ask for, downwards too.</summary>
    public void UnlockOthers() =>
        SpendPoint(Math.Min(skillCurrentLvl + availablePoints, unlockOthersSkillsValue), skillCurrentLvl);

    public void SpendPoint(int upgradeValue, int previousValue)
    {
        Sheet.SetLevel(skillId, upgradeValue, previousValue);
        // Uses previousValue because skillCurrentLvl already gives the new level by now. The
        // difference is negative when points are taken back. Slot can be non-zero while IsPreset
        // is false, with multiple heroes enabled, hence the explicit 0.
        tree.SetSkillPoints(skillId, upgradeValue - previousValue, Sheet.IsPreset ? Sheet.Slot : 0);
        Draw();
    }

    public void Hide() => SetActive(false);

    protected override void OnDisabled()
    {
        // Runs whenever the view is disabled, not only through Hide, but sends nothing while the
        // game shuts down.
        if (!GameManager.isShuttingDown)
            UIHeroSkillTree.ApplySkillPoints(Sheet.Lord);
    }

    /// <summary>
    /// Math.Max(1, skillMaxLvl) in the bar's value keeps a maximum of 0 from yielding NaN.
    /// </summary>
    private void Draw()
    {
        var (level, isOpen) = (skillCurrentLvl, Sheet.AreRequirementsMet(skillId));
        skillNameLabel.Text = cachedItem.Detail.Name;
        skillDescriptionLabel.Text = Sheet.IsOfUse(cachedItem.Detail)
            ? cachedItem.Detail.Details
            : Localization.Get("SkillUselessInArena");
        icon.SpriteName = cachedItem.icon.SpriteName;
        (levelProgress.Text, levelProgress.Value) = ($"{level}/{skillMaxLvl}", (float)level / Math.Max(1, skillMaxLvl));
        thisLevelReward.Text = Reward("ThisRank", level);
        nextLevelReward.Text = level < skillMaxLvl ? Reward("NextRank", level + 1) : "-";
        Lock.SetActive(!isOpen);
        requirementsLabel.Text = isOpen
            ? ""
            : Localization.Get("YouRequireTheseToUnlockSkill", ("TEXT", Requirements()));
        _pointsLeft.Text = $"{availablePoints}";
        EnableButtons(level, isOpen);
    }

    private void EnableButtons(int level, bool isOpen)
    {
        var unlockAt = unlockOthersSkillsValue;
        addPointsButton.Interactable = maxPointsButton.Interactable =
            isOpen && availablePoints > 0 && level < skillMaxLvl;
        minPointsButton.Interactable = isOpen && initialSkillValue < level;
        // Enabled only if a press would move the level. With floor 2 and unlockAt 5, level 8 may
        // drop without any points, level 5 has nowhere to go, and level 3 needs at least one
        // point. An unlockAt of 0 or below the floor disables it.
        unlockOtherSkillsButton.Interactable =
            isOpen
            && unlockAt >= Math.Max(1, initialSkillValue)
            && (level > unlockAt || (level < unlockAt && availablePoints > 0));
    }

    private string Reward(string term, int level) =>
        Localization.Fact(term, $"+{Utils.FormatPercent(Sheet.Leader.GetSkillReward(skillId, level))}");

    /// <summary>
    /// Lists all requirements, including those already met. A skill missing from the table yields a
    /// default detail, whose Name is empty.
    /// </summary>
    private string Requirements() =>
        string.Join(
            ", ",
            from required in Sheet.Leader.GetSkillUnlockedBy(skillId)
            let skill = HeroSkillTypes.HeroSkillDetails.GetValueOrDefault((HeroSkillTypes.Type)required.Key)
            select Utils.AtLevel(skill.Name, required.Value)
        );
}
