namespace tovo.Boosts;

/// <summary>A bonus's icon. Sprite names are unique across the game, so the name is all it takes.</summary>
public sealed record BonusImageDetails(string imageName);
