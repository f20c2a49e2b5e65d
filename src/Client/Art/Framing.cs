namespace tovo.City;

/// <summary>A picture's square as the camera sees it, in world units from its anchor on the ground, y up.</summary>
public readonly record struct Framing(Vector2 Centre, float Side);
