namespace tovo.MapScreens;

// What nothing calls now.
public sealed partial class KingdomTileDetailsWindow
{
    public void StartExplore() => MilitaryManager.StartExplore();
}
