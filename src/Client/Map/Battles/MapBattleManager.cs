using static tovo.Map.MapBattleCacheResource;

namespace tovo.Map;

/// <summary>Shows the fights that the server reports between the objects of the close view.</summary>
public sealed partial class MapBattleManager : Singleton<MapBattleManager>
{
    private readonly List<MapBattle> activeBattles = [];

    public void HandleOnRefreshFight(JsonNode? message) => Report(new MapBattleCacheResource(message));

    /// <summary>A fight that was under way when its cell was subscribed, so its marches may never have been seen.</summary>
    public void HandleZoneSubscribeFight(JsonNode? fight) =>
        Report(new MapBattleDetailedCacheResource(fight)).CanCreateMarches = true;

    public void DoUpdate()
    {
        for (var i = 0; i < activeBattles.Count; i++)
            if (activeBattles[i].DoUpdate())
                activeBattles.RemoveAt(i--);
    }

    public void ClearActiveBattles() => activeBattles.Clear();

    public MapBattle? GetBattleWithParticipant(BattleParticipant.ParticipantType type, ulong id)
    {
        foreach (var battle in activeBattles)
            if (battle.GetParticipant(type, id) != null)
                return battle;
        return null;
    }

    private MapBattle Report(MapBattleCacheResource record)
    {
        if (activeBattles.Find(battle => battle.ID == record.ID) is { } known)
        {
            known.Refresh(record);
            return known;
        }
        activeBattles.Add(new MapBattle(record));
        return activeBattles[^1];
    }
}
