namespace tovo.Core;

// The way into the older troop selection.
public partial class GameManager
{
    public void ShowSelectMarchTroopsWindowUIButton() => ShowSelectMarchTroopsWindow(March.Type.None, Vector2.Zero);

    /// <param name="maxTargetMarchSize">0 for no cap.</param>
    public void ShowSelectMarchTroopsWindow(
        March.Type marchType,
        Vector2 targetCoordinates,
        uint maxTargetMarchSize = 0,
        bool isFortRally = false,
        int fortLevel = 0
    )
    {
        if (MarchManager.NrOfAvailableMarchesLeft < 1)
            ShowNoMarchLeft();
        else if (gameType == GameType.BattleRoyale)
            uiScripts.uiSelectMarchTroopsBattleRoyale.ShowASelectMarchTroops(
                marchType,
                targetCoordinates,
                maxTargetMarchSize
            );
        else
            uiScripts.uiSelectMarchTroops.ShowSelectMarchTroops(
                marchType,
                targetCoordinates,
                maxTargetMarchSize,
                isFortRally,
                fortLevel
            );
    }

    public void ShowNoMarchLeft() =>
        UIGeneralModal.Inform(
            Localization.Get("MaxMarchCapacityReached"),
            Localization
                .Get(
                    gameType == GameType.BattleRoyale
                        ? "ArenaMaxMarchCapacityReachedDescription"
                        : "MaxMarchCapacityReachedDescription"
                )
                .WrapRightToLeft(40)
        );
}
