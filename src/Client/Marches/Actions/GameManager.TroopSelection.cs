/*
 * Decides which troop selection opens, the arena's or the main one, once a march is still
 * available. Without one the player gets a notice instead, whose text depends on why the marches
 * have run out.
 */
namespace tovo.Core;

// The way into the troop selection while the lord leads, and into the arena's.
public partial class GameManager
{
    public void ShowSelectMarchTroopsWindowUIButton(MarchTarget target) =>
        ShowSelectMarchTroopsWindow(March.Type.None, target);

    /// <param name="maxTargetMarchSize">0 for no cap.</param>
    public void ShowSelectMarchTroopsWindow(
        March.Type marchType,
        MarchTarget target,
        uint maxTargetMarchSize = 0,
        bool isFortRally = false,
        int fortLevel = 0
    )
    {
        // The arena's window takes neither the rally flag nor the fort level, so both are dropped
        // there.
        if (MarchManager.NrOfAvailableMarchesLeft < 1)
            ShowNoMarchLeft();
        else if (gameType == GameType.BattleRoyale)
            uiScripts.uiSelectMarchTroopsBattleRoyale.ShowASelectMarchTroops(marchType, target, maxTargetMarchSize);
        else
            uiScripts.uiSelectMarchTroops.ShowSelectMarchTroops(
                marchType,
                target,
                maxTargetMarchSize,
                isFortRally,
                fortLevel
            );
    }

    /// <summary>
    /// Outside the arena, a current capacity of 2 where 3 are possible asks for a commander; 3 of 3
    /// says the maximum is reached.
    /// </summary>
    public void ShowNoMarchLeft() =>
        UIGeneralModal.Inform(
            Localization.Get("MaxMarchCapacityReached"),
            Localization
                .Get(
                    gameType == GameType.BattleRoyale ? "ArenaMaxMarchCapacityReachedDescription"
                    : MarchManager.MyActiveMarchesCapacity < Game.Instance.ActiveMarchesCapacity ? "MarchNeedsCommander"
                    : "MaxMarchCapacityReachedDescription"
                )
                .WrapRightToLeft(40)
        );
}
