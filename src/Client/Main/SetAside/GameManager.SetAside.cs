namespace tovo.Core;

// What nothing calls now.
public partial class GameManager
{
    // What the kicked panel goes by. The game itself has IsLoggedIn.
    public static bool isInitialising { get; set; }
    public static bool isGameInit { get; set; }
    public static bool isKickedActive { get; set; }

    public void ReloadGameRoutine() => CleanView();
}
