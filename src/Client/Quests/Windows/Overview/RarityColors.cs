namespace tovo.UI;

/// <summary>The colour of a quest category's rows.</summary>
public sealed record RarityColors(Rarity rarity, Color color);
