namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Opens a chest for free; the tavern's screen is told what it held.</summary>
    public void CollectTavernChest(TavernState.ChestKind kind) =>
        Server.Ask(
            this,
            response => m_RequestManager.CollectTavernChest(response, (int)kind),
            accepted: reply =>
            {
                if (reply.GetValue("lootCrate") is { } crate)
                    Game.Instance.TavernState.UpdateChest(crate);
                UIWindowTavern.SetRewardsToShow(reply.GetValue("loot"));
            },
            refused: refusal => UIWindowTavern.SetRewardsToShow(null, refusal)
        );

    /// <summary>Keeps a bubble over the tavern while a chest is free, also over one that is built later.</summary>
    public void StartCheckTavernTimers()
    {
        CancelInvoke(CheckTavernTimers);
        Repeat(CheckTavernTimers, 1, 1);
    }

    private static void CheckTavernTimers()
    {
        if (
            CityManager.instance?.GetBuildingOfType(BuildingsTypes.TAVERN) is
            {
                IsActiveAndEnabled: true,
                BuildingState: Common.BuildingState.NONE or Common.BuildingState.IDLE or Common.BuildingState.NOTIFY
            } tavern
        )
        {
            tavern.BuildingState = Game.Instance.TavernState.HasFreeChest
                ? Common.BuildingState.NOTIFY
                : Common.BuildingState.NONE;
        }
    }
}
