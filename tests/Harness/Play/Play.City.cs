namespace Zund.Harness;

// Buildings are tapped as a finger does: through the interface's hit test and the camera's own picking.
public sealed partial class Play
{
    /// <summary>The view of a building of that type; the index picks among several.</summary>
    public BaseItemScript Building(int type, int index = 0) =>
        RunUntil(() => CityManager.instance?.GetBuildingsOfType(type).Count > index, Patience)
            ? CityManager.instance.GetBuildingsOfType(type)[index]
            : throw Failure($"The city has no building {index} of type {type}");

    public Play TapBuilding(int type, int index = 0) => TapBuilding(Building(type, index));

    public Play TapBuilding(BaseItemScript item) => TapAt(PointOn(item));

    /// <summary>Opens the details window of the first building of a type, without going through its ring.</summary>
    public Play OpenDetails(int type)
    {
        UIMoreMenu.OpenBuildingDetails(type);
        return Wait(1);
    }

    public Play TapTile(int tile) =>
        TapBuilding(
            CityManager.instance.GetBuildingWithTileId(tile) ?? throw Failure($"Nothing stands on tile {tile}")
        );

    /// <summary>Taps bare ground near the middle of the screen.</summary>
    public Play TapGround() => TapAt(OpenPoint(Screen.Size / 2, 500, null) ?? throw Failure("No ground is in reach"));

    /// <summary>Drags a building that has been tapped, so that its origin comes to a cell. It is let go unless held.</summary>
    public Play DragBuilding(BaseItemScript item, int x, int z, bool hold = false)
    {
        var from = PointOn(item);
        var by =
            Utilities.GetScreenPosition(new Vector3(x + 0.5f, 0, z + 0.5f))
            - Utilities.GetScreenPosition(item.GetPosition());
        DragAndHold(from, from + by);
        return hold ? this : Release();
    }

    /// <summary>Brings a place on the ground to the middle of the screen, at a zoom from 9 (near) to 43 (far).</summary>
    public Play LookAt(Vector3 place, float? zoom = null)
    {
        var camera = CameraManager.instance;
        camera.Node.KillTweens(complete: true);
        camera.SetSize(zoom ?? camera.Size);
        camera.CenterOn(place);
        return Frames();
    }

    /// <summary>A point at which a finger would touch the building now.</summary>
    internal static Vector2? Aim(BaseItemScript item) =>
        OpenPoint(Middle(item), item.GetSize().X * Screen.Height / 2 / CameraManager.instance.Size, item);

    private static Vector2 Middle(BaseItemScript item) =>
        Utilities.GetScreenPosition(item.GetCenterPosition() + Vector3.UnitY * item.Height / 2);

    private static Vector2? OpenPoint(Vector2 around, float reach, BaseItemScript? item) =>
        (from x in Enumerable.Range(-8, 17) from y in Enumerable.Range(-8, 17) select new Vector2(x, y) * reach / 8)
            .OrderBy(offset => offset.Length())
            .Select(offset => (Vector2?)(around + offset))
            .FirstOrDefault(point =>
                HitTest.At(point!.Value) == null && CameraManager.instance.ItemAt(point.Value) == item
            );

    private Vector2 PointOn(BaseItemScript item)
    {
        if (!RunUntil(() => GameManager.Instance.isCityViewActive, Patience))
            throw Failure("The city is not showing");
        LookAt(item.GetCenterPosition());
        Vector2? point = null;
        return RunUntil(() => (point = Aim(item)) != null, Patience)
            ? point!.Value
            : throw Failure($"{item.Node.Name} is covered by {HitTest.At(Middle(item))?.Path ?? "its neighbours"}");
    }
}
