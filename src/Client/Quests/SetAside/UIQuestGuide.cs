/*
 * Holds the target of a tutorial guide and starts its state machine by becoming active. A Set
 * overload stores what its kind of guide needs, then ShowAt hides the quest arrow, stores the tile
 * and activates the node.
 */
namespace tovo.Quests;

/// <summary>What one of the tutorial's guide machines is to point at. The guide lasts for as long as this shows.</summary>
public sealed class UIQuestGuide : Component
{
    public enum GuideType
    {
        None,
        Build,
        Upgrade,
        Research,
        Train,
        SpeedUp,
    }

    private static readonly string[] TroopWords = ["infantry", "ranged", "cavalry", "siege"];

    public StateMachine fsm { get; private set; } = null!;
    public GuideType guideType { get; init; }
    public Node? targetTile { get; private set; }
    public int buildingId { get; private set; }
    public string buildingName { get; private set; } = "";
    public int troopTier { get; private set; }
    public int troopType { get; private set; }
    public ResearchTypes.Type researchID { get; private set; }

    public void Set(Node tile, int building)
    {
        // Zero or a negative number leaves the previous building and its name in place.
        if (building > 0)
            (buildingId, buildingName) = (building, $"{(BuildingsTypes.BuildingsEnum)building}");
        ShowAt(tile);
    }

    public void Set(Node tile, string type, int tier)
    {
        troopTier = tier;
        // Troop types count from 1, so "ranged" at index 1 gives 2. An unknown word gives -1 and
        // leaves the previous type.
        if (Array.IndexOf(TroopWords, type) is >= 0 and var index)
            troopType = index + 1;
        ShowAt(tile);
    }

    public void Set(Node tile, ResearchTypes.Type researchId)
    {
        researchID = researchId;
        ShowAt(tile);
    }

    public void CloseGuide()
    {
        // Cleared here because OnDisabled forgets the tile but does not touch this flag.
        GameManager.isGuideActive = false;
        SetActive(false);
    }

    public void HideQuestArrow() => GameManager.Instance.uiScripts.uiRecommendedQuestAdviser.DeactivateArrow();

    protected override void OnAttached() => fsm = Node.Add(new StateMachine { RestartOnEnable = true });

    protected override void OnEnabled() => GameManager.isGuideActive = true;

    protected override void OnDisabled() => targetTile = null;

    private void ShowAt(Node tile)
    {
        HideQuestArrow();
        // The tile must be in place before activation, since the state machine restarts on enable
        // and may read it at once.
        targetTile = tile;
        SetActive(true);
    }
}
