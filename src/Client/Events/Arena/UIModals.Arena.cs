/*
 * Gives access to the popup of an arena loot tile.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public BattleRoyaleTileGatheringWindow battleRoyaleGatherTileDetails => Modal<BattleRoyaleTileGatheringWindow>();
}
