namespace tovo.UI;

/// <summary>One research in a tree. A tap opens its next level on the upgrade screen.</summary>
public sealed partial class UIResearchItem : View
{
    private Node _card = null!;
    private Image icon = null!;
    private Image lockSprite = null!;
    private Node availableIndicator = null!;
    private ProgressBar levelProgressBar = null!;
    private Button _button = null!;

    public required ResearchTypes.Type researchType { get; init; }

    /// <summary>For a guide arrow at the top of the tree, where one above the card would be cut off.</summary>
    public Node Foot => levelProgressBar;

    public bool IsLocked => lockSprite.Node.Active;
    public bool IsStartable => availableIndicator.Active;

    /// <summary>What the first level needs of other researches.</summary>
    public static IEnumerable<Need> Prerequisites(ResearchTypes.Type researchType) =>
        UpgradePlan.For(researchType, currentLevel: 0).Researches;

    public static bool areTreeRequirementsMet(ResearchTypes.Type researchType) =>
        Prerequisites(researchType).All(need => need.IsMet);

    /// <summary>Whether the next level can be started right now.</summary>
    public static bool ResearchAvailable(ResearchTypes.Type researchType, int currentLevel) =>
        !GameManager.isResearchInProgress
        && currentLevel < Game.Instance.Researches[(int)researchType].MaxLevel
        && UpgradePlan.For(researchType, currentLevel) is { AreRequirementsMet: true, IsAffordable: true };

    public void UpdateItem()
    {
        var research = Game.Instance.Researches[(int)researchType];
        var (level, maxLevel) = (research.CurrentLevel, research.MaxLevel);
        // One that cannot be started may still come along with another.
        var isOpen = ResearchTypes.IsResearchAvailable((int)researchType)
            ? areTreeRequirementsMet(researchType)
            : level > 0;
        var isComplete = level >= maxLevel;

        levelProgressBar.Text = Utils.FormatLevel($"{level}/{maxLevel}");
        levelProgressBar.Value = isComplete ? 1 : (float)level / maxLevel;
        levelProgressBar.Fill.SpriteName = isComplete ? "bar_gold" : "bar_green";
        lockSprite.SetActive(!isOpen);
        availableIndicator.SetActive(isOpen && ResearchAvailable(researchType, level));
        icon.Grey = !isOpen;
        _card.Background(isComplete ? "frame_card_gold" : "frame_card", isOpen ? Color.White : LockedTint);
        _button.Enabled = !isComplete;
    }

    public void OpenResearchWindow()
    {
        var windows = GameManager.Instance.uiWindows;
        UIWindowUpgradeBuilding.Open(researchType);
        UIWindow.CheckAndHideWindow(windows.researchTrees);
        UIBuildingDetails.CloseIfCurrent();
    }
}
