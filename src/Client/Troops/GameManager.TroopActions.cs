/*
 * Sends the player's orders to train and heal, and explains a refusal. Both orders go through
 * Server.Ask, and a refusal ends in ExplainRefusal, which shows either that the building is busy
 * or the server's answer.
 */
namespace tovo.Core;

// Training and healing. Their timers, costs and troops all come back as pushes.
public partial class GameManager
{
    public void StartTrain(uint tier, uint type, uint amount, Action? leave = null)
    {
        // Tracked whatever the answer will be, while the startTrain event waits for acceptance.
        AppsFlyerManager.TrackTrainTroops(tier, type, amount);
        // The progress flag is read when the refusal arrives, not when the order is sent.
        Server.Ask(
            this,
            response => m_RequestManager.Train(tier, type, amount, response),
            accepted: _ => AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.startTrain),
            refused: refusal => ExplainRefusal(refusal, isTrainingTroopsInProgress, "BarracksBusy"),
            loader: true,
            leave: leave
        );
    }

    public void StartHeal(JsonObject troops, bool instantHeal, Action? leave = null)
    {
        // Only a normal heal can be refused as busy, and only while the heal timer has time left;
        // the loader shows only if the caller passed a leave action.
        Server.Ask(
            this,
            response => m_RequestManager.StartHeal(response, troops, instantHeal),
            refused: refusal =>
                ExplainRefusal(refusal, !instantHeal && Game.Instance.HealTimer is { TimeLeft: > 0 }, "HospitalBusy"),
            loader: leave != null,
            leave: leave
        );
        MetricsManagerHandler.Log_ActionCityView("Start Heal");
    }

    /// <summary>A hospital that is placed later looks at the wounded by itself.</summary>
    public void SetHospitalIndicatorForInjuredTroops()
    {
        // Without a city the list is empty and nothing happens.
        foreach (var hospital in CityManager.instance?.GetBuildingsOfType(BuildingsTypes.HOSPITAL) ?? [])
            hospital.UpdateBuildingStatus();
    }

    private static void ExplainRefusal(Response refusal, bool isBusy, string busyTerm)
    {
        if (isBusy)
            UINotification.Instance.ShowFailure(busyTerm);
        else
            Server.Explain(refusal);
    }
}
