/*
 * Adds the monster tile details window to the modals, fetched through Modal at each read.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public Node monsterTileDetails => Modal<MonsterTileDetailsWindow>();
}
