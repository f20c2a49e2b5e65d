namespace tovo.Map;

/// <summary>The hallowed ground round a wonder.</summary>
public sealed class MiniWonderPatch() : GroundPatch("map_wonder_ground", width: 15);
