using static tovo.City.CameraManager;

namespace tovo.City;

public sealed partial class BaseItemScript
{
    /// <summary>Where the last drag from a free place began.</summary>
    private Vector3 _oldPosition;

    /// <summary>Where the server has the building.</summary>
    private Vector3 _savedPosition;
    private Vector3 _deltaDistance;

    /// <summary>Whether the footprint lies on free ground.</summary>
    public ReactiveProperty<bool> IsPlaceable { get; } = new();

    /// <summary>Off the grid: from the start of a drag until a drop on free ground.</summary>
    public bool IsLifted { get; private set; }

    /// <summary>Whether the building that the player holds cannot be set down because of this one.</summary>
    public bool IsInTheWay =>
        building is not (null or Walls)
        && City.selectedItem is { IsPlaceable.Value: false } held
        && held != this
        && Math.Abs(held.GetCenterPosition().X - GetCenterPosition().X) < (held.GetSize().X + GetSize().X) / 2
        && Math.Abs(held.GetCenterPosition().Z - GetCenterPosition().Z) < (held.GetSize().Z + GetSize().Z) / 2;

    public bool _IsInPlaceablePosition() =>
        Ground.IsPositionPlaceable(GetPosition(), itemData.gridSize, itemData.gridSize, instanceId);

    public void OnItemDragStart(CameraEvent evt)
    {
        AnimateDrag();
        if (ownedItem)
            UI.HideItemOptions();
        _deltaDistance = GetPosition() - evt.point;
        Ground.UpdateBaseItemNodes(this, GroundManager.Action.REMOVE);
        if (!IsLifted)
            _oldPosition = GetPosition();
        IsLifted = true;
        ShowPlaceability();
    }

    public void OnItemDrag(CameraEvent evt)
    {
        var target = evt.point + _deltaDistance;
        var cell = new Vector3(MathF.Floor(target.X), 0, MathF.Floor(target.Z));
        if (cell == GetPosition())
            return;
        SetPosition(cell);
        UpdateConnectedItems();
        ShowPlaceability();
    }

    /// <summary>On a taken place the item stays lifted, until it is dragged on or deselected.</summary>
    public void OnItemDragStop()
    {
        if (!IsMovable)
            return;
        AnimateDragStop();
        IsPlaceable.Value = _IsInPlaceablePosition();
        if (!IsPlaceable.Value)
            return;
        SetDown();
        if (IsEditorItem)
            DataBaseManager.instance?.UpdateItemData(this);
        else if (ownedItem)
        {
            UI.ShowItemOptions();
            City.MoveBuilding(instanceId, GetPositionX(), GetPositionZ());
        }
        else
            _savedPosition = GetPosition();
    }

    public void ConfirmMove(Vector3 position) => _savedPosition = position;

    /// <summary>Goes back to where the server has the building.</summary>
    public void UndoMove()
    {
        Ground.UpdateBaseItemNodes(this, GroundManager.Action.REMOVE);
        SetPosition(_oldPosition = _savedPosition);
        IsPlaceable.Value = true;
        SetDown();
        UpdateConnectedItems();
    }

    public void AnimateDrag() => Renderer.Hover();

    public void AnimateDragStop()
    {
        Renderer.StopHovering();
        Renderer.Punch(-0.1f, 0.1f, vibrato: 2);
        CameraManager.instance.ShakeCamera(0.1f, 0.15f);
    }

    /// <summary>The row and the column just beyond the footprint's far edges, as far as they are on the grid.</summary>
    public Vector3[] GetFrontCells()
    {
        var side = (int)GetSize().X;
        return
        [
            .. Enumerable
                .Range(0, side)
                .SelectMany(i => new[] { CellAt(i, side), CellAt(side, i) })
                .Append(CellAt(side, side))
                .Where(cell => Ground.Contains((int)cell.X, (int)cell.Z)),
        ];
    }

    private Vector3 CellAt(int x, int z) => new(GetPositionX() + x, 0, GetPositionZ() + z);

    private void SetDown()
    {
        IsLifted = false;
        UI.ShowGrid(false);
        Ground.UpdateBaseItemNodes(this, GroundManager.Action.ADD);
    }

    private void ShowPlaceability()
    {
        IsPlaceable.Value = _IsInPlaceablePosition();
        UI.ShowGrid(true);
    }
}
