namespace tovo.Core;

public partial class GameManager
{
    public void UseFreeSpeedUp(QueueTimer? timer) => StartRoutine(StartUseFreeSpeedUp(timer));

    private IEnumerator StartUseFreeSpeedUp(QueueTimer? timer)
    {
        var response = new Response();
        yield return timer is UpgradeBuildingTimer upgrade
            ? m_RequestManager.UseFreeSpeedUpUpgrade(response, upgrade.Index)
            : m_RequestManager.UseFreeSpeedUp(response);

        // The queue's row raises the loader, and only a finished timer would take it down.
        if (!response.Succeeded)
            UnBlockUI();
        // TODO(construction): on success, close the building details window if it is the current one
    }
}
