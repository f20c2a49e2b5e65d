using static tovo.Map.MapBattleCacheResource;

namespace tovo.Map;

/// <summary>Shows the fights that the server reports between the objects of the close view.</summary>
public sealed partial class MapBattleManager : Singleton<MapBattleManager>
{
    private readonly List<MapBattle> activeBattles = [];

    public IReadOnlyList<MapBattle> Battles => activeBattles;

    public void HandleOnRefreshFight(JsonNode? message) => Report(new MapBattleCacheResource(message));

    /// <summary>A fight that was under way when its cell was subscribed, so its marches may never have been seen.</summary>
    public void HandleZoneSubscribeFight(JsonNode? fight) =>
        Report(new MapBattleDetailedCacheResource(fight))?.CanCreateMarches = true;

    public void DoUpdate()
    {
        for (var i = 0; i < activeBattles.Count; i++)
            if (activeBattles[i].DoUpdate())
                activeBattles.RemoveAt(i--);
    }

    public void ClearActiveBattles() => activeBattles.Clear();

    /// <summary>Lets go of the fights in cells that have been given up, since news of their end would not come.</summary>
    public void ClearUnwatchedBattles() => Drop(battle => !IsWatched(battle.CacheRss));

    /// <summary>
    /// Lets go of a cell's fights that are not among those still running there. They ended while the cell was given up, but
    /// older news of them came after it was asked for again.
    /// </summary>
    public void ClearEndedBattles(int cellId, JsonArray running)
    {
        var ids = running.Select(fight => fight.ULong("id")).ToHashSet();
        Drop(battle =>
            HasPlace(battle.CacheRss) && MapHelper.GetCellId(battle.CacheRss.Cell) == cellId && !ids.Contains(battle.ID)
        );
    }

    public MapBattle? GetBattleWithParticipant(BattleParticipant.ParticipantType type, ulong id)
    {
        foreach (var battle in activeBattles)
            if (battle.GetParticipant(type, id) != null)
                return battle;
        return null;
    }

    /// <summary>A report need not say where the fight is.</summary>
    private static bool HasPlace(MapBattleCacheResource fight) => fight.GridPosition.X >= 0;

    private static bool IsWatched(MapBattleCacheResource fight) =>
        !HasPlace(fight) || CellSubscriptionManager.Instance.subscribedCells.Contains(fight.Cell);

    private void Drop(Predicate<MapBattle> isGone)
    {
        foreach (var battle in activeBattles.FindAll(isGone))
        {
            activeBattles.Remove(battle);
            battle.Part();
        }
    }

    private MapBattle? Report(MapBattleCacheResource record)
    {
        // It can still be on its way when its cell is given up.
        if (!IsWatched(record))
            return null;
        if (activeBattles.Find(battle => battle.ID == record.ID) is { } known)
        {
            known.Refresh(record);
            return known;
        }
        activeBattles.Add(new MapBattle(record));
        return activeBattles[^1];
    }
}
