namespace tovo.Core;

// These run on the game manager, so that they finish after the map has closed.
public partial class GameManager
{
    /// <summary>Lets the map arrive at the zone before its fog lifts.</summary>
    private const float FogItemDelay = 1;

    /// <summary>The cell that a fog item is being used on. Its fog lifts with a flourish, not with its content.</summary>
    public int? ZoneBeingCleared { get; private set; }

    public IEnumerator SubscribeToMapZoneIEnum(JsonArray cellsArray, bool isFirstSubscribe) =>
        m_RequestManager.SubscribeOnMapZone(cellsArray, new Response(), isFirstSubscribe);

    public void UnsubscribeToMapZone(JsonArray cellsArray, bool isLastUnsubscribe) =>
        StartRoutine(m_RequestManager.UnsubscribeOnMapZone(cellsArray, new Response(), isLastUnsubscribe));

    /// <summary>The answers come as pushes.</summary>
    public Routine RequestMapZonesDetails(JsonArray cellsArray) =>
        StartRoutine(m_RequestManager.RequestMapZonesDetails(cellsArray, new Response()));

    public Routine RequestClearedFog() =>
        Server.Ask(
            this,
            response => m_RequestManager.RequestClearedFog(response),
            accepted: MapHelper.UpdateFogInformation,
            answered: succeeded => MapManager.hasRequestedMpaInfo = succeeded
        );

    public void UseClearFogZoneItem(Item item, int zoneId) => StartRoutine(IUseClearFogZoneItem(item, zoneId));

    /// <param name="onCompletion">Gets whether the server agreed, and then its message. Not called for a village that is being asked for already.</param>
    public void CollectVillageReward(int villageId, Action<bool, JsonNode?> onCompletion) =>
        Server.Ask(
            this,
            response => m_RequestManager.CollectVillageReward(villageId, response),
            accepted: reply => onCompletion(true, reply),
            refused: refusal =>
            {
                Server.Explain(refusal);
                onCompletion(false, null);
            },
            once: ("village", villageId)
        );

    private IEnumerator IUseClearFogZoneItem(Item item, int zoneId)
    {
        var isCleared = false;
        ZoneBeingCleared = zoneId;
        yield return Server.Ask(
            this,
            response => m_RequestManager.UseClearFogItem(response, item, zoneId),
            accepted: _ => isCleared = true
        );
        yield return Yielders.Get(FogItemDelay);
        ZoneBeingCleared = null;
        if (isCleared)
            MapHelper.RevealFogZone(zoneId, revealedByMarch: true);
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
        OnPushInTurn(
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
