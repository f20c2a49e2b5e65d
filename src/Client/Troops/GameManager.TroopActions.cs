namespace tovo.Core;

// Training and healing. Their timers, costs and troops all come back as pushes.
public partial class GameManager
{
    public void StartTrain(uint tier, uint type, uint amount) => StartRoutine(IStartTrain(tier, type, amount));

    public void StartHeal(JsonObject troops, bool instantHeal)
    {
        StartRoutine(IStartHeal(troops, instantHeal));
        MetricsManagerHandler.Log_ActionCityView("Start Heal");
    }

    /// <summary>A hospital that is placed later looks at the wounded by itself.</summary>
    public void SetHospitalIndicatorForInjuredTroops()
    {
        foreach (var hospital in CityManager.instance?.GetBuildingsOfType(BuildingsTypes.HOSPITAL) ?? [])
            hospital.UpdateBuildingStatus();
    }

    private IEnumerator IStartTrain(uint tier, uint type, uint amount)
    {
        var response = new Response();
        BlockUI();
        AppsFlyerManager.TrackTrainTroops(tier, type, amount);
        yield return m_RequestManager.Train(tier, type, amount, response);
        if (response.Succeeded)
            AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.startTrain);
        ExplainRefusal(response, isTrainingTroopsInProgress, "BarracksBusy");
        UnBlockUI();
    }

    private IEnumerator IStartHeal(JsonObject troops, bool instantHeal)
    {
        var response = new Response();
        yield return m_RequestManager.StartHeal(response, troops, instantHeal);
        ExplainRefusal(response, !instantHeal && Game.Instance.HealTimer is { TimeLeft: > 0 }, "HospitalBusy");
    }

    // The screen has closed by now, so without a word the order would seem to have been taken.
    private static void ExplainRefusal(Response response, bool isBusy, string busyTerm)
    {
        if (response.Code == Response.FAIL)
            UINotification.Instance.ShowFailure(isBusy ? busyTerm : "PleaseTryAgainLater");
    }
}
