namespace tovo.Core;

// These run on the game manager, so that they finish after the map has closed.
public partial class GameManager
{
    /// <summary>Lets the map arrive at the zone before its fog lifts.</summary>
    private const float FogItemDelay = 1;

    private readonly HashSet<int> _villagesBeingVisited = [];

    /// <summary>The cell that a fog item is being used on. Its fog lifts with a flourish, not with its content.</summary>
    public int? ZoneBeingCleared { get; private set; }

    public void SubscribeToMapZone(JsonArray cellsArray, bool isFirstSubscribe) =>
        StartRoutine(SubscribeToMapZoneIEnum(cellsArray, isFirstSubscribe));

    public IEnumerator SubscribeToMapZoneIEnum(JsonArray cellsArray, bool isFirstSubscribe) =>
        m_RequestManager.SubscribeOnMapZone(cellsArray, new Response(), isFirstSubscribe);

    public void UnsubscribeToMapZone(JsonArray cellsArray, bool isLastUnsubscribe) =>
        StartRoutine(m_RequestManager.UnsubscribeOnMapZone(cellsArray, new Response(), isLastUnsubscribe));

    /// <summary>The answers come as pushes.</summary>
    public void RequestMapZonesDetails(JsonArray cellsArray) =>
        StartRoutine(m_RequestManager.RequestMapZonesDetails(cellsArray, new Response()));

    public void RequestClearedFog() => StartRoutine(RequestClearedFogIEnum());

    public IEnumerator RequestClearedFogIEnum()
    {
        var response = new Response();
        yield return m_RequestManager.RequestClearedFog(response);
        if (response.Succeeded)
            MapHelper.UpdateFogInformation(response.Message);
        MapManager.hasRequestedMpaInfo = response.Succeeded;
    }

    public void UseClearFogZoneItem(Item item, int zoneId) => StartRoutine(IUseClearFogZoneItem(item, zoneId));

    /// <param name="onCompletion">Gets whether the server agreed, and then its message. Not called for a village that is being asked for already.</param>
    public void CollectVillageReward(int villageId, Action<bool, JsonNode?> onCompletion) =>
        StartRoutine(CollectVillageRewardIEnum(villageId, onCompletion));

    private IEnumerator IUseClearFogZoneItem(Item item, int zoneId)
    {
        var response = new Response();
        ZoneBeingCleared = zoneId;
        yield return m_RequestManager.UseClearFogItem(response, item, zoneId);
        yield return Yielders.Get(FogItemDelay);
        ZoneBeingCleared = null;
        if (response.Succeeded)
            MapHelper.RevealFogZone(zoneId, revealedByMarch: true);
        else
            UINotification.Instance.ShowFailure();
    }

    private IEnumerator CollectVillageRewardIEnum(int villageId, Action<bool, JsonNode?> onCompletion)
    {
        if (!_villagesBeingVisited.Add(villageId))
            yield break;
        var response = new Response();
        yield return m_RequestManager.CollectVillageReward(villageId, response);
        _villagesBeingVisited.Remove(villageId);
        if (!response.Succeeded)
            UINotification.Instance.ShowRefusal(response);
        onCompletion(response.Succeeded, response.Succeeded ? response.Message : null);
    }

    private void BindMapPushes()
    {
        OnPush("onRefreshTile", body => OpenedMap?.HandleOnRefreshTileEvent(body));
        OnPush(
            "onRefreshFight",
            body =>
            {
                if (MapBattleManager.HasInstance && MapBattleManager.Instance.IsActiveAndEnabled)
                    MapBattleManager.Instance.HandleOnRefreshFight(body);
            }
        );
        OnPushDirect("onMapZoom", body => OpenedMap?.HandleOnMapZoomEvent(body));
        OnPushDirect(
            "onMap",
            body =>
            {
                if (isOnboardingActive)
                    onboardingCellsSubscriptionNr++;
                OpenedMap?.HandleOnMapEvent(body);
            }
        );
    }
}
