namespace tovo.Core;

public partial class GameManager
{
    private const string FreeArenaPresetItem = "352";

    private Routine? _arenaPresetUnlock;

    public void SaveHeroPreset(
        GameType type,
        string presetType,
        string name,
        int slot,
        JsonObject skills,
        JsonObject equipment,
        Action? success = null
    ) =>
        StartRoutine(
            ISaveHeroPreset(
                response => m_RequestManager.SaveHeroPreset(response, type, presetType, name, slot, skills, equipment),
                success
            )
        );

    /// <param name="itemId">Tells the server which lord is meant: the arena's has an item of his own.</param>
    public void EquipHeroPreset(string itemId, int slot, GameType type, Action? success = null) =>
        StartRoutine(
            IEquipHeroPreset(response => m_RequestManager.UsePresetItem(response, itemId, slot), slot, type, success)
        );

    public void EquipFreeArenaHeroPreset(int slot, Action? success = null) =>
        StartRoutine(
            IEquipHeroPreset(
                response =>
                    m_RequestManager.UsePresetItemHero(response, FreeArenaPresetItem, slot, GameType.BattleRoyale),
                slot,
                GameType.BattleRoyale,
                success
            )
        );

    public void ResetHeroPreset(ItemResetHeroPreset item, int slot, GameType type) =>
        StartRoutine(IResetHeroPreset(item, slot, type));

    /// <summary>Does not check the gold: ask <see cref="CheckIfEnoughGoldAvailable"/> first.</summary>
    public void UnlockArenaPreset(int slot, Action? success = null)
    {
        if (_arenaPresetUnlock is not { IsDone: false })
            _arenaPresetUnlock = StartRoutine(IUnlockArenaPreset(slot, success));
    }

    private static void ToastPreset(string textTerm) => UINotification.Instance.ShowTerms("HeroPreset", textTerm);

    // A shortcut leaves the lord's own window in front, which fills itself anew as it shows.
    private static void ShowEquippedLord()
    {
        var window = UIWindow.current;
        if (window?.Get<UIHeroPresetsWindow>() != null)
            UIWindow.GoBack();
        else if (window?.Parent == Instance.uiWindows.windowHolder)
        {
            window.SetActive(false);
            window.SetActive(true);
        }
    }

    private IEnumerator BehindLoader(IEnumerator request)
    {
        UIModal.Instance.HideAll();
        BlockUI();
        yield return request;
        UnBlockUI();
    }

    private IEnumerator ISaveHeroPreset(Func<Response, IEnumerator> request, Action? success)
    {
        var response = new Response();
        yield return BehindLoader(request(response));
        if (response.Succeeded)
        {
            Log.Information("Hero Preset SAVED{0}", response.Message);
            success?.Invoke();
            yield break;
        }
        Log.Warning("ERROR SAVING PRESET: {0}", response.Message);
        ToastPreset("NotificationHeroPresetSaveFail");
    }

    private IEnumerator IEquipHeroPreset(Func<Response, IEnumerator> request, int slot, GameType type, Action? success)
    {
        var response = new Response();
        yield return BehindLoader(request(response));
        if (response.Succeeded)
        {
            if (type == GameType.MainGame)
                Game.Instance.EquipPresetItems(slot);
            else
                Game.Instance.EquipArenaPresetItems(slot);
            AppliedPreset.Remember(type, slot);
            GearChanged.Fire();
            Log.Information("Preset equipped[{0}] {1}", slot, response.Message);
            success?.Invoke();
        }
        else
        {
            ToastPreset("NotificationHeroPresetEquipFail");
            Log.Warning("ERROR equipping preset[{0}] {1}", slot, response.Message);
        }
        ShowEquippedLord();
    }

    private IEnumerator IResetHeroPreset(ItemResetHeroPreset item, int slot, GameType type)
    {
        var response = new Response();
        yield return BehindLoader(m_RequestManager.UsePresetItemHero(response, item.Id, slot, type));
        if (response.Succeeded)
        {
            Game.Instance.PresetsOf(type).Erase(slot);
            if (AppliedPreset.Is(type, slot))
                AppliedPreset.Forget(type);
            Log.Information("Reset OK {0}", response.Message);
        }
        else
        {
            Log.Warning("Reset not OK {0}", response.Message);
            ToastPreset("NotificationHeroPresetResetFail");
        }
        UIWindow.GoBack();
    }

    private IEnumerator IUnlockArenaPreset(int slot, Action? success)
    {
        var response = new Response();
        yield return m_RequestManager.UnlockArenaPreset(response, slot);
        if (!response.Succeeded)
        {
            ToastPreset("NotificationHeroPresetUnlockFail");
            yield break;
        }
        Game.Instance.ArenaHeroUnlockedPresets = slot;
        success?.Invoke();
    }
}
