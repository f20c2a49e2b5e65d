/*
 * Loads VIP data and brings the interface in line with it. LoadVipConfig fills the table of levels
 * and LoadVip the player's state; an active level needs both.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>VIP finishes some listed timed quest without a wait, which earns the quests button its tick.</summary>
    public bool HasAutoCompletableQuests =>
        Game.Instance.ActiveVipLevel is { } vip
        && (
            vip.AutoCompleteDailyQuests && dailyQuests.Count > 0
            || vip.AutoCompleteAllianceQuests && allianceQuests.Count > 0
            || vip.AutoCompleteVipQuests && vipQuests.Count > 0
        );

    public void RefreshVip(JsonNode? data)
    {
        // The state must be replaced before the interface is updated, since
        // HasAutoCompletableQuests reads the active level from it.
        Game.Instance.VipState.Value = new(data);
        UpdateVIPInterface();
    }

    public void UpdateVIPInterface()
    {
        UIManager.Instance.GameHeader.VipIndicator.UpdateInformation();
        // Only switches the tick on; otherwise its state is left as it is.
        if (HasAutoCompletableQuests)
            uiComponents.questsButtonTick.SetActive(true);
    }

    public void LaunchActivateVIPWindow() => StartRoutine(ILaunchActivateVIPWindow());

    private IEnumerator ILaunchActivateVIPWindow()
    {
        // Keeps the interface blocked until the modal is up at the end of the frame.
        BlockUI();
        yield return Yielders.EndOfFrame;
        UIModal.Instance.Show(uiModals.activateVipModal);
        UnBlockUI();
    }

    private static void LoadVipConfig(JsonNode config)
    {
        // A config without levels keeps those already loaded.
        if (config.GetValue("vipLevels") is { } levels)
            Game.VIPLevels = levels.ToUnsignedMap(level => new VipLevel(level));
    }

    private void LoadVip(JsonNode player) => RefreshVip(player.GetValue("vip"));
}
