namespace tovo.Metrics;

/// <summary>Counts a tap on its button as the player's activity, and keeps a record of what the tap meant.</summary>
public sealed class MetricsButton : ButtonBehaviour
{
    public enum MetricActionType
    {
        None,
        CityView,
        KingdomView,
    }

    public MetricActionType m_Type { get; set; } = MetricActionType.CityView;

    /// <summary>The action, then its object.</summary>
    public string[] Parameters { get; set; } = ["", ""];

    protected override bool IsAction => false;

    public override void OnClick()
    {
        GameManager.Instance.BugUserForInput();
        GameManager.Instance.uiScripts.uiRecommendedQuestAdviser.DeactivateArrow();
        if (m_Type == MetricActionType.CityView && Parameters is ["Tile Pressed Rural" or "Tile Pressed Urban", _, ..])
            Parameters[1] = GameManager.buildingTiles.TryGetValue(GameManager.activeTileId, out var building)
                ? BuildingsTypes.stringId[building.Type]
                : "empty";
    }
}
