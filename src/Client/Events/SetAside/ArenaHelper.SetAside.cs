/*
 * Moves the arena on to its next zone and turns its warning tiles off, and picks the arena's atlas
 * only for tiles inside it during a battle royale.
 */
namespace tovo.Events;

// What nothing calls now.
public sealed partial class ArenaHelper
{
    public void SwitchArena()
    {
        CurrentZone = NextZone;
        ArenaShowWarningTiles = false;
    }

    public string GetTileAtlasForGameMode(float x, float y) =>
        GameManager.gameType == GameType.BattleRoyale && TileInsideArena(x, y)
            ? TextureHandler.Instance.arenaMapAtlas.Reference
            : TextureHandler.Instance.kingdomMapAtlas.Reference;

    public void JoinArena() => Manager.JoinArena();
}
