namespace tovo.UI;

/// <summary>The template of a reward row, and the list that holds such rows.</summary>
public sealed record Rewards(Func<UIRequirementItem> row, Node grid);
