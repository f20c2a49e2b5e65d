/*
 * Keeps a building's linked items in being and moves the figures among them. A figure alternates
 * walk and pause: WalkTo starts a walk with a callback, the callback starts a routine held in
 * _pause, and that routine ends by choosing the next walk. A builder repeats this at his building
 * until its upgrade is over, then goes home; soldiers wander. UpdateConnectedItems runs again on
 * changes of state, direction or place, so it must create just what is missing. Adopt has to link
 * both sides, since a figure finds its home through its own connectedItems.
 */
using static tovo.City.Common;

namespace tovo.City;

// Builders and soldiers, and the buildings that they belong to.
public sealed partial class BaseItemScript
{
    public const int T1_SOLDIER_ID = 200;
    public const int MAX_TIERS = 4;
    public const int BUILDER_ITEM_ID = 255;

    private const float WorthwhileWalk = 15;
    private const float ShowOffPace = 4;

    private static readonly (float Angle, Direction Facing)[] _angleToDirectionMap =
    [
        (0, Direction.BOTTOM_RIGHT),
        (51, Direction.BOTTOM),
        (110, Direction.BOTTOM_LEFT),
        (153, Direction.LEFT),
        (190, Direction.TOP_LEFT),
        (220, Direction.TOP),
        (290, Direction.TOP_RIGHT),
        (357, Direction.RIGHT),
    ];

    private BaseItemScript? _randomWalkParentItem;
    private bool _hasReachedWork;

    /// <summary>The work or the rest between two walks.</summary>
    private Routine? _pause;

    public static Signal OnCharacterShowOffEvent { get; } = new();

    /// <summary>The building that this builder works on.</summary>
    public BaseItemScript? buildingItem { get; private set; }

    public bool HasWork => buildingItem is { IsUnderConstruction: true };

    /// <summary>Whether this builder has reached his building.</summary>
    public bool IsAtWork => buildingItem != null && _hasReachedWork;

    public void UpdateConnectedItems()
    {
        if (itemData.name == "Tower")
            UpdateTowerTop();
        // A lifted hut has no settled place, so its builder is not sent after it at each step of a
        // drag.
        if (building is BuildersHut && ownedItem && !IsLifted)
            (connectedItems.FirstOrDefault() ?? Adopt(BUILDER_ITEM_ID, GetRandomFrontCellPosition()))?.ReturnBuilder();
        else if (building is Castle)
            AddHQSoldiers();
    }

    public IEnumerator IUpdateConnectedItems()
    {
        yield return Yielders.EndOfFrame;
        UpdateConnectedItems();
    }

    public void BuilderAction(BaseItemScript baseItem)
    {
        if (!IsCharacter)
            return;
        // Must run before buildingItem changes: the flag survives another walk around the same
        // building, but a new building clears it until he gets there.
        _hasReachedWork &= buildingItem == baseItem;
        buildingItem = baseItem;
        WalkTo(baseItem.GetRandomFrontCellPosition(), BuilderLoop);
    }

    public void BuilderLoop()
    {
        if (HasWork)
            _pause = StartRoutine(_BuilderLoop());
        else
        {
            // ReturnBuilder does nothing while a building is set, so it is cleared first.
            buildingItem = null;
            ReturnBuilder();
        }
    }

    public void ReturnBuilder()
    {
        if (itemData.id == BUILDER_ITEM_ID && buildingItem == null && connectedItems is [var hut, ..])
            WalkTo(hut.GetRandomFrontCellPosition(), then: null);
    }

    /// <summary>Any walkable front cell but the last. A building without one offers a cell of its own.</summary>
    public Vector3 GetRandomFrontCellPosition() =>
        Array.FindAll(GetFrontCells(), cell => Ground.pathNodesWithoutWall[(int)cell.X, (int)cell.Z])
            is { Length: > 0 } cells
            ? cells[Rng.Range(0, cells.Length - 1)]
            : Vector3.Clamp(CellAt(0, 1), Vector3.Zero, new Vector3(Ground.nodeWidth - 1, 0, Ground.nodeHeight - 1));

    /// <summary>Wanders for good: over the parent's footprint, or over the whole city.</summary>
    public void WalkRandom(BaseItemScript? parentItem = null)
    {
        if (!IsCharacter)
            return;
        _randomWalkParentItem = parentItem;
        var side = parentItem?.itemData.gridSize ?? 0;
        WalkTo(parentItem?.CellAt(Rng.Range(0, side), Rng.Range(0, side)) ?? GetRandomFreePosition(), WalkRandomLoop);
    }

    public void WalkRandomLoop() => _pause = StartRoutine(_WalkRandomLoop());

    /// <summary>A free cell, far away if one of three draws is.</summary>
    public Vector3 GetRandomFreePosition()
    {
        var cell = Ground.GetRandomFreePosition();
        // The draw above is the first, so at most two follow. A cell 15 or more away ends the
        // search; the third is kept however near it is.
        for (var draws = 1; draws < 3 && Vector3.Distance(cell, GetWorldPosition()) < WorthwhileWalk; draws++)
            cell = Ground.GetRandomFreePosition();
        return cell;
    }

    /// <summary>Fills the castle's troop up to a soldier for every two levels.</summary>
    public void AddHQSoldiers()
    {
        // Level 1 gives 0 by whole division and is raised to 1; level 7 gives 3. With two soldiers
        // already linked, the loop below then adds one. It dismisses none.
        var count = Math.Max(building!.Level / 2, 1);
        var tiers = SoldierTiers.GetNewListWithCount(SoldierTiers.GetOriginalTierList(), count);
        for (var index = connectedItems.Count; index < count; index++)
            Adopt(T1_SOLDIER_ID + SoldierTiers.GetTierFromList(tiers), Ground.GetRandomFreePosition())?.WalkRandom();
    }

    public void OnUserTapCharacter(bool isTrue)
    {
        // Ids 200 to 203 react; the builder's 255 does not, nor does a deselection.
        if (isTrue && itemData.id is >= T1_SOLDIER_ID and < T1_SOLDIER_ID + MAX_TIERS)
            CharacterShowOff();
    }

    /// <summary>
    /// Not kept in _pause, since WalkTo stops that routine: the next walk could then end this one
    /// before the pace is put back.
    /// </summary>
    public void CharacterShowOff() => StartRoutine(ICharacterShowOff());

    /// <summary>
    /// Half the figure's own size is taken off because its position is its corner. For a building
    /// of side 3 at (4, 6) and a figure of side 1, the centre (5.5, 7.5) becomes (5, 7).
    /// </summary>
    public void LookAt(BaseItemScript item) => LookAt(item.GetCenterPosition() - GetSize() / 2);

    public void LookAt(Vector3 point) =>
        SetAngle(
            Utilities.ClockwiseAngleOf3Points(
                Utilities.GetScreenPosition(GetWorldPosition() - Vector3.UnitZ),
                Utilities.GetScreenPosition(GetWorldPosition()),
                Utilities.GetScreenPosition(point)
            )
        );

    /// <summary>Faces a screen angle, clockwise from the direction in which z falls.</summary>
    public void SetAngle(float angle)
    {
        var nearest = _angleToDirectionMap[0];
        // Plain differences decide: 130 is 20 from 110 and 23 from 153, so it gives BOTTOM_LEFT.
        // On a tie the earlier entry stays.
        foreach (var entry in _angleToDirectionMap)
            if (Math.Abs(angle - entry.Angle) < Math.Abs(angle - nearest.Angle))
                nearest = entry;
        SetDirection(nearest.Facing);
    }

    public void SetDirection(Direction direction)
    {
        this.direction = direction;
        UpdateConnectedItems();
    }

    public void SetState(State state)
    {
        if (this.state == state)
            return;
        this.state = state;
        UpdateConnectedItems();
    }

    /// <summary>Shows the piece of wall that joins the walls beside it.</summary>
    public void UpdateWall()
    {
        // 0 means no neighbour, 1 one along x, 2 one along z, 3 both. Walls at smaller x or z do
        // not count, so a new wall alters the frames of its neighbours on those sides.
        var frame = (IsWallAt(0, 1) ? 2 : 0) + (IsWallAt(1, 0) ? 1 : 0);
        Renderer.GetRenderQuads.FirstOrDefault()?.TextureSheetAnimation.SetFrame(frame);

        bool IsWallAt(int x, int z) => Ground.GetItemInPosition(CellAt(x, z)) is { IsWall: true };
    }

    private BaseItemScript? Adopt(int itemId, Vector3 place)
    {
        if (City.AddItem(itemId, immediate: true, ownedItem) is not { } item)
            return null;
        item.SetPosition(place);
        connectedItems.Add(item);
        item.connectedItems.Add(this);
        return item;
    }

    private void UpdateTowerTop()
    {
        var top = connectedItems.FirstOrDefault() ?? Adopt(EditorItems.TowerTop, GetPosition());
        top?.SetPosition(GetCenterPosition() + new Vector3(0, 1.2f, 0));
        top?.SetState(state);
        top?.SetDirection(direction);
    }

    private void ResumeCharacter()
    {
        if (!IsCharacter)
            return;
        SetPace(1);
        if (itemData.id == BUILDER_ITEM_ID)
            BuilderLoop();
        else
            WalkRandom();
    }

    private void WalkTo(Vector3 cell, Action? then)
    {
        // A routine still waiting would wake during the new walk and send the figure elsewhere.
        // When that routine is itself the caller, it has nothing left to do after this call, so
        // stopping it loses nothing.
        StopRoutine(_pause);
        Walker.WalkToPosition(cell);
        Walker.OnFinishWalk += then;
    }

    /// <summary>A dashing character cannot be tapped.</summary>
    private void SetPace(float pace)
    {
        Walker.Speed = itemData.configuration.speed * pace;
        Renderer.SetAnimationSpeed(pace);
        BoxCollider.Enabled = pace == 1;
    }

    private IEnumerator _BuilderLoop()
    {
        var site = buildingItem!;
        _hasReachedWork = true;
        LookAt(site);
        SetState(State.ATTACK);
        yield return Yielders.Get(2);
        // Asked again because the upgrade can end during the pause. With work left, he walks to a
        // newly drawn front cell.
        if (HasWork)
            BuilderAction(site);
        else
            BuilderLoop();
    }

    private IEnumerator _WalkRandomLoop()
    {
        yield return Yielders.Get(3);
        WalkRandom(_randomWalkParentItem);
    }

    private IEnumerator ICharacterShowOff()
    {
        SetPace(ShowOffPace);
        Particles.ShowDestructionParticle();
        WalkRandom();
        OnCharacterShowOffEvent.Fire();
        yield return Yielders.Get(2);
        SetPace(1);
    }
}
