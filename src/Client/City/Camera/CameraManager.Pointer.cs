namespace tovo.City;

// Taps and drags. A press belongs to the world only if it began there; one that began on a bubble may still pan.
public sealed partial class CameraManager
{
    public const string BaseItemLayer = "BaseItemCollider";

    private const float RayLength = 1000;
    private const float _minimumMoveDistanceForItemMove = 0.2f;

    private bool _isPressed;
    private Vector3? _tapItemStartPos;
    private BaseItemScript? _tapStartRaycastedItem;
    private BaseItemScript? _selectedBaseItem;
    private bool _isDraggingBaseItem;

    public event Action<CameraEvent>? OnItemTap;
    public event Action<CameraEvent>? OnItemDragStart;
    public event Action<CameraEvent>? OnItemDrag;
    public event Action<CameraEvent>? OnItemDragStop;
    public event Action<CameraEvent>? OnTapGround;

    /// <summary>A point on the ground, and the item concerned if there is one.</summary>
    public readonly record struct CameraEvent(Vector3 point, BaseItemScript? baseItem = null);

    /// <summary>The bubbles and rings that float over the buildings are part of the world.</summary>
    private static bool IsPointerOverWorld =>
        Pointer.Over is not { } widget || widget.GetInParents<FloatingCanvas>() != null;

    public void ResetDrag()
    {
        (_selectedBaseItem, _tapStartRaycastedItem, _tapItemStartPos) = (null, null, null);
        _isDraggingBaseItem = false;
    }

    /// <summary>Lets the next press on the item drag it, as if it had been tapped.</summary>
    public void SetTappedItem(BaseItemScript? item) => _selectedBaseItem = item;

    /// <summary>The item is no longer selected, so a press on it pans again.</summary>
    public void ForgetItem(BaseItemScript item)
    {
        if (_selectedBaseItem == item)
            ResetDrag();
    }

    public Vector3? GroundAt(Vector2 screenPoint) => MainCamera.ScreenToRay(screenPoint).AtHeight();

    /// <summary>The frontmost item whose picture is under the point; failing that, the one whose plot is.</summary>
    public BaseItemScript? ItemAt(Vector2 screenPoint)
    {
        var ray = MainCamera.ScreenToRay(screenPoint);
        return CityManager
                .instance.GetItemInstances()
                .Values.Where(item => item.BoxCollider.IsActiveAndEnabled)
                .OrderByDescending(item => item.Renderer.IsRaised)
                .ThenBy(item => Vector3.Dot(item.GetCenterPosition(), ray.Direction))
                .FirstOrDefault(item => item.Renderer.Covers(ray))
            ?? BoxCollider.Raycast(ray, RayLength, BaseItemLayer)?.Node.Get<BaseItemScript>();
    }

    private void ReadPointer()
    {
        if (Pointer.WentDown && MainCamera.Enabled && IsPointerOverWorld)
            BeginPress();
        if (!_isPressed)
            return;
        if (Pointer.IsDown && MainCamera.Enabled)
            DragItem();
        else
            EndPress();
    }

    private void BeginPress()
    {
        _isPressed = true;
        _tapGroundStartPosition = _tapItemStartPos = GroundAt(Pointer.Position);
        _tapStartRaycastedItem = Pointer.IsOverUi ? null : ItemAt(Pointer.Position);
    }

    private void DragItem()
    {
        if (_selectedBaseItem == null || _selectedBaseItem != _tapStartRaycastedItem || _isPanningScene)
            return;
        if (_tapItemStartPos is not { } start || GroundAt(Pointer.Position) is not { } point)
            return;
        if (!_isDraggingBaseItem)
        {
            if (Vector3.Distance(start, point) < _minimumMoveDistanceForItemMove)
                return;
            _isDraggingBaseItem = true;
            StopMoving();
            OnItemDragStart?.Invoke(new CameraEvent(start, _selectedBaseItem));
        }
        OnItemDrag?.Invoke(new CameraEvent(point, _selectedBaseItem));
    }

    private void EndPress()
    {
        var (dragged, panned) = (_isDraggingBaseItem, _isPanningScene);
        _isPressed = _isDraggingBaseItem = _isPanningScene = false;
        if (dragged)
            OnItemDragStop?.Invoke(default);
        else if (!panned && Pointer.WentUp && MainCamera.Enabled && Pointer.PressedOn == null && !Pointer.IsOverUi)
            Tap();
    }

    private void Tap()
    {
        if (GroundAt(Pointer.Position) is not { } point)
            return;
        _selectedBaseItem = ItemAt(Pointer.Position);
        (_selectedBaseItem == null ? OnTapGround : OnItemTap)?.Invoke(new CameraEvent(point, _selectedBaseItem));
    }
}
