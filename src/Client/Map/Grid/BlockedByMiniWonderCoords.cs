namespace tovo.Map;

/// <summary>A tile that a wonder keeps clear.</summary>
public readonly record struct BlockedByMiniWonderCoords(Vector2 _miniWonderGridPosition, Vector2 _tileGridPosition);
