namespace tovo.Core;

// The replies change no commander: that is left to the push which comes before them.
public partial class GameManager
{
    /// <param name="talentSlotIndex">From 1.</param>
    /// <param name="callback">Receives the reply's code.</param>
    public void RecruitCommander(ulong commanderId, int talentSlotIndex, Action<int> callback) =>
        StartRoutine(IRecruitCommander(commanderId, talentSlotIndex, callback));

    /// <inheritdoc cref="RecruitCommander"/>
    public void UpgradeComanderTalent(ulong commanderId, int talentSlotIndex, Action<int> callback) =>
        StartRoutine(
            AskForCommander(
                response => m_RequestManager.UpgradeCommanderTalent(commanderId, talentSlotIndex, response),
                callback
            )
        );

    private IEnumerator IRecruitCommander(ulong commanderId, int talentSlotIndex, Action<int> callback)
    {
        BlockUI();
        yield return AskForCommander(
            response => m_RequestManager.RecruitCommander(commanderId, talentSlotIndex, response),
            callback
        );
        UnBlockUI();
    }

    private IEnumerator AskForCommander(Func<Response, IEnumerator> request, Action<int> callback)
    {
        var response = new Response();
        yield return request(response);
        // The push may still wait its turn, and the screen that opens next shows what it brings.
        while (WaitingTasks > 0)
            yield return null;
        if (response.Code == Response.FAIL)
            Server.Explain(response);
        callback(response.Code);
    }
}
