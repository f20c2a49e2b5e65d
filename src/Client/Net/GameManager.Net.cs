namespace tovo.Core;

// What the kicked panel goes by.
public partial class GameManager
{
    public static bool isInitialising { get; set; }
    public static bool isGameInit { get; set; }
    public static bool isKickedActive { get; set; }
}
