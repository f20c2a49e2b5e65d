/*
 * Gives access to the arena's matchmaking screen and its button for incoming marches.
 */
namespace tovo.UI;

public sealed partial class UIComponents
{
    public Node battleRoyaleMatchmakingScreen => layers.Screens.Get<BattleRoyaleMatchmaking>().Node;
    public Node battleRoyaleIncomingMarchButton => Overlay.IncomingMarchButton;
}
