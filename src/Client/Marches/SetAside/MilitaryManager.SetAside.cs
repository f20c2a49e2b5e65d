namespace tovo.Marches;

// What only the older popups call.
public static partial class MilitaryManager
{
    public static void StartExplore()
    {
        ReturnToTileAfterwards();
        Manager.ScreenManager.Show<UIModalExplore>();
    }
}
