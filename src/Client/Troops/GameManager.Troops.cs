/*
 * Keeps troop definitions, troops at home, the wounded, capacities and both batch timers in step
 * with what the server sends. The Load methods read the configuration and the player, the Refresh
 * methods take later pushes, and the Finish methods close a batch. Each timer has a progress flag
 * beside it. A new timer is set before its flag, because AdoptTimer is given the flag as it stood
 * for the previous timer.
 */
namespace tovo.Core;

public partial class GameManager
{
    public static Signal UpdateInjuredTroops { get; } = new();

    /// <summary>
    /// Set from each training timer that arrives and cleared by FinishTraining; StartTrain reads it
    /// to explain a refusal.
    /// </summary>
    public static bool isTrainingTroopsInProgress { get; set; }
    public static bool isHealingTroopsInProgress { get; set; }

    /// <summary>The troop definitions of the main game.</summary>
    public List<Troop> troops { get; private set; } = [];
    public List<Troop> arenaTroops { get; private set; } = [];

    public void SetTrainTimer(TrainTroopsTimer trainTimer)
    {
        // AdoptTimer decides which object is kept, so the city is shown the timer stored in Game
        // and not the argument.
        Game.Instance.TrainTimer = AdoptTimer(Game.Instance.TrainTimer, trainTimer, isTrainingTroopsInProgress);
        CityManager.instance?.ShowTimer(Game.Instance.TrainTimer);
    }

    public void SetHealTroopsTimer(HealTroopsTimer healTroopsTimer)
    {
        Game.Instance.HealTimer = AdoptTimer(Game.Instance.HealTimer, healTroopsTimer, isHealingTroopsInProgress);
        CityManager.instance?.ShowTimer(Game.Instance.HealTimer);
    }

    private void LoadTroopConfig(JsonNode config)
    {
        // A configuration without troops leaves both lists as they are.
        if (config.GetValue("troops") is not { } definitions)
            return;
        // A lookup yields an empty sequence for a missing key, so both lists can be filled even if
        // no troop lies above, or none below, the tier limit.
        var byArena = definitions
            .Elements()
            .Select(json => new Troop(json))
            .ToLookup(troop => troop.Tier > Troop.MaxMainGameTier);
        troops = [.. byArena[false]];
        arenaTroops = [.. byArena[true]];
    }

    private void LoadTroops(JsonNode player)
    {
        // The present capacity is the default, so a player node without the key doesn't reset it.
        Game.Instance.TrainCapacity = player.UInt("trainCapacity", Game.Instance.TrainCapacity);
        if (player.GetValue("healTroopsTimer") is not JsonObject json)
            return;
        var timer = new HealTroopsTimer(json);
        SetHealTroopsTimer(timer);
        // A timer with less than 1 left already counts as ended.
        isHealingTroopsInProgress = timer.TimeLeft >= 1;
    }

    private void BindTroopPushes()
    {
        OnPush("onRefreshTroops", RefreshTroops);
        OnPush("onRefreshTroopsInjured", RefreshInjuredTroops);
        OnPush("onRefreshBuildingsCapacities", body => Game.Instance.BuildingCapacities = new BuildingCapacities(body));
    }

    private static void RefreshTroops(JsonNode? body)
    {
        if (body.GetValue("troops") is { } atHome)
            Game.Instance.UserTroops.Value = atHome;
    }

    private void RefreshInjuredTroops(JsonNode? body)
    {
        if (body.GetValue("troopsInjured") is not { } injured)
            return;
        // Stored before hospitals and listeners are told, so that they find the new wounded when
        // they look.
        Game.Instance.UserInjuredTroops = injured;
        SetHospitalIndicatorForInjuredTroops();
        UpdateInjuredTroops.Fire();
    }

    private void RefreshTrainTimer(JsonNode? body)
    {
        var timer = new TrainTroopsTimer(body);
        SetTrainTimer(timer);
        // CloseScreensIfEnded acts on the screens and also reports whether the timer has ended, so
        // a push with an ended timer clears the flag and makes the queue offer training again.
        isTrainingTroopsInProgress = !CloseScreensIfEnded(timer);
        if (isTrainingTroopsInProgress)
            uiScripts.uiQueue.DestroyTrainAvailable();
        else
            uiScripts.uiQueue.SetTrainAvailable();
        UpdateSpeedupWindow.Fire();
    }

    private void FinishTraining()
    {
        isTrainingTroopsInProgress = false;
        // The timer is expired before the city finishes it, and it stays in Game instead of
        // becoming null.
        Game.Instance.TrainTimer?.ExpireTimer();
        CityManager.instance?.FinishAndCollectTimer(Game.Instance.TrainTimer);
        uiScripts.uiQueue.SetTrainAvailable();
        UINotification.Instance.ShowTerms("TrainingCompleted", "TrainCompleted", "train_icon");
        UpdateSpeedupWindow.Fire();
    }

    private void RefreshHealTimer(JsonNode? body)
    {
        var timer = new HealTroopsTimer(body);
        SetHealTroopsTimer(timer);
        MergeOwnHelp(timer.GetStringType(), body);
        isHealingTroopsInProgress = !CloseScreensIfEnded(timer);
        UpdateSpeedupWindow.Fire();
    }

    private void FinishHealing()
    {
        isHealingTroopsInProgress = false;
        Game.Instance.HealTimer?.ExpireTimer();
        CityManager.instance?.FinishAndCollectTimer(Game.Instance.HealTimer);
        UINotification.Instance.ShowTerms("HealFinished", "HealFinishedDescription", "heal_icon");
    }
}
