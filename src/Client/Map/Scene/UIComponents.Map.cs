namespace tovo.UI;

public sealed partial class UIComponents
{
    private MapManager? _mapManager;

    /// <summary>Built at its first use, so that launch stays quick.</summary>
    public MapManager mapManager => _mapManager ??= new Node("Map", uiRoot.Parent) { Active = false }.Add<MapManager>();

    public void HideMap() => _mapManager?.HideMap();
}
