namespace tovo.Core;

// The replies change no commander: that is left to the push which comes before them.
public partial class GameManager
{
    /// <param name="talentSlotIndex">From 1.</param>
    /// <param name="callback">Receives the reply's code.</param>
    public void RecruitCommander(ulong commanderId, int talentSlotIndex, Action<int> callback) =>
        AskForCommander(
            response => m_RequestManager.RecruitCommander(commanderId, talentSlotIndex, response),
            callback,
            loader: true
        );

    /// <inheritdoc cref="RecruitCommander"/>
    public void UpgradeComanderTalent(ulong commanderId, int talentSlotIndex, Action<int> callback) =>
        AskForCommander(
            response => m_RequestManager.UpgradeCommanderTalent(commanderId, talentSlotIndex, response),
            callback
        );

    private void AskForCommander(Func<Response, IEnumerator> request, Action<int> callback, bool loader = false) =>
        Server.Ask(
            this,
            request,
            accepted: _ => callback(Response.OK),
            refused: refusal =>
            {
                Server.Explain(refusal);
                callback(refusal.Code);
            },
            loader: loader
        );
}
