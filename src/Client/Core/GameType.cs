/*
 * Selects the mode; setting GameManager.gameType to BattleRoyale also calls RememberUnreadReports.
 */
namespace tovo.Core;

public enum GameType
{
    MainGame,
    BattleRoyale,
}
