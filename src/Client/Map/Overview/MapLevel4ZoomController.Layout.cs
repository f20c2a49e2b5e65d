/*
 * Builds the overview's scene and works out which part of the chart the camera sees. BuildOverview
 * makes the controller's node, and OnAttached then hangs camera, chart, touch handling, home marks
 * and borders under that node's parent. The fields are null until OnAttached has run, so marker
 * code such as ShowHome must come after it. The chart's contents are children of _mapParent and
 * move with it, while the camera is a separate child of the view.
 */
using SkiaSharp;

namespace tovo.Map;

public sealed partial class MapLevel4ZoomController
{
    /// <summary>The camera's size when its touches are measured, at which a dragged chart keeps pace with the finger.</summary>
    private const float MeasuringSize = 20;
    private const float HomeGlow = 2.4f;

    /// <summary>
    /// MeasuringSize lies outside this range, so it is a size for setting up, not one to view the
    /// chart at.
    /// </summary>
    private static readonly ZoomRange Zoom = new(Default: 6.5f, Min: 2.4f, Max: 9.5f, Margin: 0.1f);

    private Node _mapParent = null!;
    private ChartSheets _sheets = null!;
    private Node _horizontalBorder = null!;
    private Node _verticalBorder = null!;
    private Node _homeGlow = null!;
    private UIOverviewPlate _homePlate = null!;
    private MapZoomLevel4TouchModule _touch = null!;
    private MapCameraZoomController _cameraZoomController = null!;

    public Camera _mapCamera { get; private set; } = null!;

    /// <summary>The controller's parent is the root of the view.</summary>
    internal static MapLevel4ZoomController BuildOverview() =>
        new Node("Overview Controller", new Node("Overview") { Active = false }).Add<MapLevel4ZoomController>();

    protected override void OnAttached()
    {
        var view = Node.Parent!;
        // Ten up, which leaves the camera above the markers, whose heights reach 3 at most.
        var eye = new Node("Overview Camera", view)
        {
            LocalEulerAngles = MapScene.FlatAngles,
            LocalPosition = Vector3.UnitY * 10,
        };
        _mapCamera = eye.Add(
            new Camera
            {
                Orthographic = true,
                OrthographicSize = MeasuringSize,
                World = view,
                Background = ChartPainter.Paper,
            }
        );
        _cameraZoomController = eye.Add(new MapCameraZoomController(_mapCamera));
        _mapParent = new Node("Map Parent", view);
        // Created while the camera still has MeasuringSize, and after _mapParent, which it takes.
        _touch = new Node("Touch", view).Add(new MapZoomLevel4TouchModule(_mapCamera, _mapParent, Zoom));

        // Shares _known with the fog code, which goes on changing it afterwards.
        _sheets = new ChartSheets(_mapParent, _known);
        _homeGlow = new Node("Home Glow", _mapParent) { LocalEulerAngles = MapScene.FlatAngles };
        _homeGlow.Add(new Quad { Sprite = Sprites.Get("fx_glow"), Size = new Vector2(HomeGlow) });
        _homePlate = MapPlate.Add<UIOverviewPlate>(_mapCamera, _mapParent, default);
        _horizontalBorder = MapScene.Border(_mapParent, Vector3.UnitX, width: 0.08f);
        _verticalBorder = MapScene.Border(_mapParent, Vector3.UnitZ, width: 0.08f);
    }

    /// <summary>In tiles: from the middle of the view to its edges.</summary>
    private Vector2 Reach => Screen.Size / Screen.PageHeight * _mapCamera.OrthographicSize / worldToGridRatio;

    /// <summary>What the camera sees, in the geography's units.</summary>
    private SKRect View(Vector2 displayCoords)
    {
        // Tiles become chart units here; y still counts upwards and is turned over below.
        var middle = displayCoords * worldToGridRatio;
        // Undoes the division by worldToGridRatio in Reach.
        var half = Reach * worldToGridRatio;
        // Top comes from the larger tile y: a middle of 16, 20 with half sizes 3 and 5 gives 13 to
        // 19 across and 39 to 49 down. The result is not clipped to the kingdom and may run past
        // its edges.
        return new(
            middle.X - half.X,
            Geography.Height - middle.Y - half.Y,
            middle.X + half.X,
            Geography.Height - middle.Y + half.Y
        );
    }
}
