/*
 * Sends preset requests to the server and changes the local state only once they are accepted.
 * Saving, equipping and resetting share SendPreset, which closes the modals, shows the loader and
 * reports a refusal; unlocking an arena slot asks the server directly. An accepted equip changes
 * the lord through Game, fires GearChanged and then runs the caller's callback.
 */
namespace tovo.Core;

public partial class GameManager
{
    private const string FreeArenaPresetItem = "352";

    /// <summary>
    /// Adds nothing to HeroPresets itself: on acceptance only the success callback runs, so
    /// recording the saved preset is left to the caller.
    /// </summary>
    public void SaveHeroPreset(
        GameType type,
        string presetType,
        string name,
        int slot,
        JsonObject skills,
        JsonObject equipment,
        Action? success = null
    ) =>
        SendPreset(
            response => m_RequestManager.SaveHeroPreset(response, type, presetType, name, slot, skills, equipment),
            accepted: success,
            failureTerm: "NotificationHeroPresetSaveFail"
        );

    /// <param name="itemId">Tells the server which lord is meant: the arena's has an item of his own.</param>
    public void EquipHeroPreset(string itemId, int slot, GameType type, Action? success = null) =>
        EquipHeroPreset(response => m_RequestManager.UsePresetItem(response, itemId, slot), slot, type, success);

    public void EquipFreeArenaHeroPreset(int slot, Action? success = null) =>
        EquipHeroPreset(
            response => m_RequestManager.UsePresetItemHero(response, FreeArenaPresetItem, slot, GameType.BattleRoyale),
            slot,
            GameType.BattleRoyale,
            success
        );

    /// <summary>
    /// Erase drops both the gear and the skills of the slot, after which Saved returns null for it.
    /// Going back is passed as the afterwards step, so it is not tied to acceptance.
    /// </summary>
    public void ResetHeroPreset(ItemResetHeroPreset item, int slot, GameType type) =>
        SendPreset(
            response => m_RequestManager.UsePresetItemHero(response, item.Id, slot, type),
            accepted: () => Game.Instance.PresetsOf(type).Erase(slot),
            failureTerm: "NotificationHeroPresetResetFail",
            afterwards: UIWindow.GoBack
        );

    /// <summary>Does not check the gold: ask <see cref="CheckIfEnoughGoldAvailable"/> first.</summary>
    public void UnlockArenaPreset(int slot, Action? success = null) =>
        Server.Ask(
            this,
            response => m_RequestManager.UnlockArenaPreset(response, slot),
            accepted: _ =>
            {
                // The slot's number overwrites the old value, so unlocking slot 3 stores 3
                // whatever stood there. It is set before the callback, which can then read the new
                // value.
                Game.Instance.ArenaHeroUnlockedPresets = slot;
                success?.Invoke();
            },
            refused: refusal => ToastPreset(refusal.ReasonOr("NotificationHeroPresetUnlockFail")),
            once: nameof(UnlockArenaPreset)
        );

    private static void ToastPreset(string textTerm) => UINotification.Instance.ShowTerms("HeroPreset", textTerm);

    // A shortcut leaves the lord's own window in front, which fills itself anew as it shows.
    private static void ShowEquippedLord()
    {
        // The presets window closes. Another window that sits directly in windowHolder is switched
        // off and on instead, because only a change of state makes it show anew.
        var window = UIWindow.current;
        if (window?.Get<UIHeroPresetsWindow>() != null)
            UIWindow.GoBack();
        else if (window?.Parent == Instance.uiWindows.windowHolder)
        {
            window.SetActive(false);
            window.SetActive(true);
        }
    }

    private void EquipHeroPreset(Func<Response, IEnumerator> request, int slot, GameType type, Action? success) =>
        SendPreset(
            request,
            accepted: () =>
            {
                if (type == GameType.MainGame)
                    Game.Instance.EquipPresetItems(slot);
                else
                    Game.Instance.EquipArenaPresetItems(slot);
                // Comes after the lord has changed, so that listeners and the success callback
                // find the new gear and skills.
                GearChanged.Fire();
                success?.Invoke();
            },
            failureTerm: "NotificationHeroPresetEquipFail",
            afterwards: ShowEquippedLord
        );

    /// <summary>
    /// What depends on the server's consent belongs in accepted; afterwards is handed over
    /// separately, as the step for an answer of either kind.
    /// </summary>
    private void SendPreset(
        Func<Response, IEnumerator> request,
        Action? accepted,
        string failureTerm,
        Action? afterwards = null
    )
    {
        // The modals close before the request goes out, so they are gone even if it is refused.
        UIModal.Instance.HideAll();
        Server.Ask(
            this,
            request,
            accepted: _ => accepted?.Invoke(),
            refused: refusal =>
            {
                // The log keeps the server's own message, while the player sees the refusal's
                // reason or, without one, the text of failureTerm.
                Log.Warning("The server refused a preset: {Message}", refusal.Message);
                ToastPreset(refusal.ReasonOr(failureTerm));
            },
            answered: _ => afterwards?.Invoke(),
            loader: true
        );
    }
}
