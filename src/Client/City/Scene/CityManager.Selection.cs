using static tovo.City.CameraManager;

namespace tovo.City;

// Selecting and dragging.
public sealed partial class CityManager
{
    private BaseItemScript? _dragItem;
    private Routine? _ShowGridEnumerator;

    /// <summary>Bubbles and guides move the selection on directly, which must not leave a building lifted or unplaced.</summary>
    public BaseItemScript? selectedItem
    {
        get;
        set
        {
            if (
                value != null
                && value != field
                && field is { IsLifted: true, ownedItem: true } or { IsCharacter: false, ownedItem: false }
            )
                ClearTempBuilding();
            if (field != null && field != value)
                CameraManager.instance.ForgetItem(field);
            field = value;
        }
    }

    public void OnItemTap(BaseItemScript item) => Select(item, disableCollect: false);

    public void OnItemTap(CameraEvent evt)
    {
        if (gameMode == Common.GameMode.NORMAL)
            OnItemTap(evt.baseItem!);
        else
            CameraManager.instance.ResetDrag();
    }

    public void OnItemDragStart(CameraEvent evt)
    {
        _dragItem = evt.baseItem;
        if (_dragItem is not { IsMovable: true })
            return;
        _dragItem.OnItemDragStart(evt);
        if (_dragItem.IsWall)
            UpdateWalls();
    }

    public void OnItemDrag(CameraEvent evt)
    {
        if (_dragItem is not { IsMovable: true })
            return;
        _dragItem.OnItemDrag(evt);
        ShowGrid();
    }

    public void OnItemDragStop(CameraEvent evt)
    {
        _dragItem?.OnItemDragStop();
        if (_dragItem is { IsWall: true })
            UpdateWalls();
        _dragItem = null;
    }

    public void OnTapGround(CameraEvent evt)
    {
        if (gameMode == Common.GameMode.NORMAL)
            ClearTempBuilding();
        else
            PlaceUnit(evt.point);
    }

    /// <summary>Ends the selection. A building that was only being placed goes with it.</summary>
    public void ClearTempBuilding()
    {
        if (selectedItem is not { } item)
            return;
        selectedItem = null;
        CameraManager.instance.ForgetItem(item);
        if (item.ownedItem || item.IsCharacter)
            item.SetSelected(false);
        else
            RemoveItem(item);
    }

    /// <summary>For the back key. False when nothing was being placed, and no ring showed.</summary>
    public bool CancelSelection()
    {
        if (selectedItem is not { } item || (item.ownedItem && !item.IsLifted && !item.UI.IsSelectionShown))
            return false;
        ClearTempBuilding();
        return true;
    }

    /// <summary>Shows the placement grid until a second after the last call.</summary>
    public void ShowGrid()
    {
        StopRoutine(_ShowGridEnumerator);
        _ShowGridEnumerator = StartRoutine(ShowGridBriefly());
    }

    /// <summary>Flies to the first building that can be upgraded, shakes it and selects it. False if there is none.</summary>
    public bool FindUpgradableBuilding()
    {
        ClearTempBuilding();
        if (_itemInstances.Values.FirstOrDefault(view => view.IsUpgradeAvailable) is not { } item)
            return false;
        selectedItem = item;
        CameraManager.instance.FocusItem(item.GetCenterPosition());
        item.Renderer.Punch(0.3f, 0.3f)
            .SetDelay(0.2f)
            .OnComplete(() =>
            {
                if (selectedItem != item)
                    return;
                CameraManager.instance.SetTappedItem(item);
                Select(item, disableCollect: true);
            });
        return true;
    }

    private void ListenToCamera()
    {
        var camera = CameraManager.instance;
        camera.OnItemTap += OnItemTap;
        camera.OnItemDragStart += OnItemDragStart;
        camera.OnItemDrag += OnItemDrag;
        camera.OnItemDragStop += OnItemDragStop;
        camera.OnTapGround += OnTapGround;
    }

    private void Select(BaseItemScript item, bool disableCollect)
    {
        if (selectedItem == item)
            item.SetSelected(false);
        else
            ClearTempBuilding();
        selectedItem = item;
        item.SetSelected(true, disableCollect);
        // After a tap that only collected, a drag from the same spot is meant to pan.
        if (!item.IsMovable || !item.UI.IsSelectionShown)
            CameraManager.instance.ForgetItem(item);
    }

    private void Forget(BaseItemScript item)
    {
        CameraManager.instance.ForgetItem(item);
        if (selectedItem == item)
            selectedItem = null;
        if (_dragItem == item)
            _dragItem = null;
        if (LastBuiltRoad == item)
            LastBuiltRoad = null;
    }

    private IEnumerator ShowGridBriefly()
    {
        Grid.SetActive(true);
        yield return Yielders.Get(1);
        Grid.SetActive(false);
    }

    private IEnumerator SelectForPlacing(BaseItemScript item)
    {
        CameraManager.instance.SetTappedItem(item);
        yield return Yielders.Get(0.1f);
        if (Holds(item))
            Select(item, disableCollect: true);
    }
}
