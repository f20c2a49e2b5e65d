/*
 * Spawns, updates and removes the monsters of the close view, keyed by the id of their record.
 * Tiles report through RegisterWorldTile and UnregisterWorldTile, and DoUpdate moves what is
 * active. The ways of removing meet in the overload that takes a MapMonster: it has the monster
 * leave the map, drops it from activeMonsters and returns it to the pool. OnMonsterClick opens the
 * attack window for a monster that was tapped.
 */
namespace tovo.Monsters;

/// <summary>Keeps a wandering monster for each monster record that a tile of the close view shows.</summary>
public sealed class MonstersManager : Singleton<MonstersManager>
{
    /// <summary>
    /// Ends of the range for LEVEL_1. Level 15 of a highest 30 lies halfway, at 3.5 by 3.5, which
    /// GetGroupComposition cuts to 3 rows of 3; levels past the highest stay at 5 by 5.
    /// </summary>
    private const int monsterGroupMinRows = 2;
    private const int monsterGroupMaxRows = 5;
    private const int monsterGroupMinColumns = 2;
    private const int monsterGroupMaxColumns = 5;

    private readonly Dictionary<ulong, MapMonster> activeMonsters = [];
    /// <summary>
    /// Ids noted for removal, so that activeMonsters is not changed while it is being walked
    /// through. RemoveNoted empties the list.
    /// </summary>
    private readonly List<ulong> toRemoveIds = [];

    /// <summary>
    /// While true, monsters below level 2 get a path that only waits; it is read when the path is
    /// made.
    /// </summary>
    public bool disableMoveForLevel1Monsters { get; set; } = true;

    /// <summary>The zoom level that the groups' sizes are made for.</summary>
    public MapZoomLevel _zoomLevel { get; set; }

    public MapMonster? GetActiveMonsterById(ulong id) => activeMonsters.GetValueOrDefault(id);

    /// <summary>Rows, and figures in a row; the whole parts count.</summary>
    public Vector2 GetMonsterGroupSize(int level) =>
        _zoomLevel switch
        {
            MapZoomLevel.LEVEL_1 => Vector2.Lerp(
                new(monsterGroupMinRows, monsterGroupMinColumns),
                new(monsterGroupMaxRows, monsterGroupMaxColumns),
                Math.Min(1, (float)level / Math.Max(1, Game.Instance.Monsters.MaxMonsterLevel))
            ),
            MapZoomLevel.LEVEL_2 when level > 9 => new(2),
            _ => Vector2.One,
        };

    /// <summary>The tile has taken a record, or has become empty ground.</summary>
    public void RegisterWorldTile(WorldTile tile)
    {
        // The tile no longer has the record and so no id to go by, which leaves its position to
        // find the monster.
        if (tile.CacheResource is not MonsterCacheResource record)
            RemoveMonster(tile.GetGridPosition, forceRemove: false);
        else if (!activeMonsters.ContainsKey(record.ID))
        {
            // Reached only for a new id: a monster that is already active keeps its figures and
            // its place on the loop when its tile registers again.
            var monster = activeMonsters[record.ID] = MapObjectReferences.Instance._mapMonster.Spawn();
            monster.Set(MapController.Instance.MapParent, record);
            // Read after Set, which builds the figures and so settles the radius.
            tile.CollisionHelper.Radius = monster.CollisionHelper.Radius;
        }
    }

    public void UnregisterWorldTile(WorldTile tile)
    {
        if (tile.CacheResource is MonsterCacheResource record)
            RemoveMonster(record.ID, forceRemove: false);
    }

    public void RemoveMonster(ulong id, bool forceRemove) => RemoveMonster(GetActiveMonsterById(id), forceRemove);

    public void RemoveMonster(Vector2 gridPosition, bool forceRemove)
    {
        foreach (var monster in activeMonsters.Values)
            if (monster.GridPosition == gridPosition)
            {
                // Leaves the loop straight after the removal, which may have taken an entry out of
                // the dictionary under it.
                RemoveMonster(monster, forceRemove);
                return;
            }
    }

    /// <param name="forceRemove">Does not wait until the monster has taken itself off the map.</param>
    public void RemoveMonster(MapMonster? monster, bool forceRemove)
    {
        // Turns away null as well as a monster already marked for the pool, so a second removal
        // does nothing.
        if (monster is not { MarkedForRepool: false })
            return;
        // Raises OnMonsterDestroy, whose handler switches the node off, so the check below
        // normally lets the removal finish in the same call.
        if (monster.Node.ActiveInHierarchy)
            monster.DestroyMonster();
        if (!forceRemove && monster.Node.ActiveInHierarchy)
            return;
        activeMonsters.Remove(monster.ID);
        monster.Repool();
    }

    public void DoUpdate(float dt)
    {
        foreach (var (id, monster) in activeMonsters)
        {
            monster.UpdateMonster(dt);
            // Catches monsters whose node was switched off without a call to RemoveMonster.
            if (!monster.Node.Active)
                toRemoveIds.Add(id);
        }
        RemoveNoted(forceRemove: false);
    }

    public void ClearActiveMonsters()
    {
        // Copies the ids first, because each removal takes one out of activeMonsters.
        toRemoveIds.AddRange(activeMonsters.Keys);
        RemoveNoted(forceRemove: true);
    }

    public void OnMonsterClick(MapMonster monster)
    {
        // Becomes the active tile before the fog is checked, so it is set whichever way the tap
        // goes.
        var tile = GameManager.Instance.activeKingdomTile = MapController.Instance.GetWorldTile(monster.GridPosition);
        // The fog hides the figures, but not what a tap hits.
        if (tile is { IsVisible: false })
        {
            tile.OnClick();
            return;
        }
        GameManager.Instance.ScreenManager.Show<UIModalBanditAttack>();
    }

    private void RemoveNoted(bool forceRemove)
    {
        foreach (var id in toRemoveIds)
            RemoveMonster(id, forceRemove);
        toRemoveIds.Clear();
    }
}
