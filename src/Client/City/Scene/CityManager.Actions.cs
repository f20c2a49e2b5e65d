/*
 * Carries out the player's collections and building moves: the views change on this side,
 * Server.Ask sends the request, and its callbacks settle the outcome. Timers for healing, training
 * and research share CollectTimer, which finds the buildings concerned through HostsOf. The game
 * state keeps a collected timer until the server accepts, because a refusal needs it to restore
 * the views.
 */
namespace tovo.City;

// Collecting and moving. The city shows each at once, and takes it back if the server refuses.
public sealed partial class CityManager
{
    private static GameManager Manager => GameManager.Instance;
    private static RequestManager Requests => Manager.m_RequestManager;

    public void CollectResource(int resourceType, Action<bool>? onCompletion = null)
    {
        CollectAllResourcesOfType(resourceType);
        // Holds the tick for all five resources, not just this one. The callback below lifts it
        // whether or not the collection succeeded, before the caller is told.
        Manager.PauseUpdateResources(true);
        Game.Instance.getResource(resourceType).ResourceCollectStatusProperty.Value = Common.ResourceCollectStatus.NONE;
        Server.Ask(
            this,
            response => Requests.CollectResource(response, resourceType),
            refused: Server.Explain,
            answered: collected =>
            {
                Manager.PauseUpdateResources(false);
                onCompletion?.Invoke(collected);
            }
        );
    }

    public void CollectAllResourcesOfType(int resourceType) =>
        GetBuildingsOfType(ProducerOf(resourceType)).ForEach(item => item.DoCollect(resourceType));

    public void CollectHealedTroops(QueueTimer timer) => CollectTimer(timer, Requests.CollectHealedTroops);

    public void CollectTrainedTroops(QueueTimer timer) => CollectTimer(timer, Requests.CollectTrainedTroops);

    public void CollectResearch(QueueTimer timer) => CollectTimer(timer, Requests.CollectResearch);

    /// <summary>
    /// Changes the views only; it sends no request and leaves the timer in the game state. A null
    /// timer is ignored.
    /// </summary>
    public void FinishAndCollectTimer(QueueTimer? timer)
    {
        if (timer == null)
            return;
        foreach (var item in HostsOf(timer))
        {
            item.DoCollect(0);
            item.OnFinishTimer(timer);
            item.OnCollectFinishedTimer(timer);
        }
    }

    /// <summary>Shows a training, healing or research on every building of its kind.</summary>
    public void ShowTimer(QueueTimer timer) => HostsOf(timer).ForEach(item => item.ShowProgress(timer));

    /// <summary>
    /// The building is looked up when the reply comes, as its view may be gone by then. The grid's
    /// y becomes z in the scene.
    /// </summary>
    public void MoveBuilding(int tileId, int x, int y) =>
        Server.Ask(
            this,
            response => Requests.MoveBuilding(response, tileId, x, y),
            accepted: _ => GetBuildingWithTileId(tileId)?.ConfirmMove(new Vector3(x, 0, y)),
            refused: refusal =>
            {
                GetBuildingWithTileId(tileId)?.UndoMove();
                Server.Explain(refusal);
            }
        );

    /// <summary>
    /// Food has no arm of its own: it falls to the farm, as does any unlisted type.
    /// </summary>
    private static int ProducerOf(int resourceType) =>
        resourceType switch
        {
            ResourcesTypes.STONE => BuildingsTypes.QUARRY,
            ResourcesTypes.WOOD => BuildingsTypes.LUMBER_CAMP,
            ResourcesTypes.IRON => BuildingsTypes.IRON_MINE,
            ResourcesTypes.SILVER => BuildingsTypes.HOUSE,
            _ => BuildingsTypes.FARM,
        };

    // Left in the state, a collected timer would be offered again by the next building of its kind.
    private static void DropFromState(QueueTimer timer)
    {
        // Compares with the timer that was collected, so one that took its place during the
        // request stays. Training and healing also need less than a second left: at 0 the timer
        // goes, at 1 it stays. Research is dropped whatever its time.
        var game = Game.Instance;
        if (game.ResearchTimer == timer)
            game.ResearchTimer = null;
        else if (game.TrainTimer == timer && timer.TimeLeft < 1)
            game.TrainTimer = null;
        else if (game.HealTimer == timer && timer.TimeLeft < 1)
            game.HealTimer = null;
    }

    /// <summary>
    /// When IsCollected is false the list is empty, so showing, finishing and restoring do nothing
    /// for that timer.
    /// </summary>
    private List<BaseItemScript> HostsOf(QueueTimer timer) =>
        timer.IsCollected ? GetBuildingsOfType(timer.Workplace) : [];

    private void CollectTimer(QueueTimer timer, Func<Response, IEnumerator> request)
    {
        // Runs before the request so that the player need not wait for the reply.
        FinishAndCollectTimer(timer);
        Server.Ask(
            this,
            request,
            accepted: _ => DropFromState(timer),
            refused: refusal =>
            {
                Server.Explain(refusal);
                // The timer is still in the state here, so the buildings can find it again.
                HostsOf(timer).ForEach(item => item.CheckExistingTimers());
            }
        );
    }
}
