namespace tovo.Map;

public sealed partial class MapLevel4ZoomController
{
    /// <summary>The camera's size when its touches are measured, at which a dragged chart keeps pace with the finger.</summary>
    private const float MeasuringSize = 20;

    /// <summary>Fog is cleared tile by tile, and its edge drawn in one smooth line.</summary>
    private const int TilesToGrain = 4;

    /// <summary>How often the chart is repeated on each side of the kingdom: farther than the widest window sees.</summary>
    private const int RepeatsBeyond = 10;
    private const float ChartRepeat = 4;
    private static readonly Color Uncharted = Color.Hex(0xA08B70);

    private static readonly ZoomRange Zoom = new(Default: 4, Min: 2.4f, Max: 6.4f, Margin: 0.1f);

    private Node _mapParent = null!;
    private Node _fogOfWarObjects = null!;
    private Node _horizontalBorder = null!;
    private Node _verticalBorder = null!;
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
                Background = Palette.Slate,
            }
        );
        _cameraZoomController = eye.Add(new MapCameraZoomController(_mapCamera));
        _mapParent = new Node("Map Parent", view);
        _touch = new Node("Touch", view).Add(new MapZoomLevel4TouchModule(_mapCamera, _mapParent, Zoom));

        _fogOfWarObjects = new Node("Fog", _mapParent);
        Sheet(
            _mapParent,
            new Quad
            {
                Sprite = Sprites.Get("overview_chart"),
                Uv = Repeated(RepeatsBeyond),
                Color = Uncharted,
                Order = -1,
            },
            RepeatsBeyond
        );
        Sheet(_mapParent, new Quad { Sprite = Sprites.Get("overview_land"), Uv = Repeated() });
        Sheet(_fogOfWarObjects, new FogMask { Texture = _mapBackgroundTexture, Grain = TilesToGrain });
        Sheet(
            _fogOfWarObjects,
            new Fog
            {
                Sprite = Sprites.Get("overview_chart"),
                Uv = Repeated(),
                SortingLayer = MapLayers.Decals,
            }
        );
        _homePlate = MapPlate.Add<UIOverviewPlate>(_mapCamera, _mapParent, default);
        _horizontalBorder = MapScene.Border(_mapParent, Vector3.UnitX, width: 0.08f);
        _verticalBorder = MapScene.Border(_mapParent, Vector3.UnitZ, width: 0.08f);
    }

    private static Vector2 Extent(int repeatsBeyond) =>
        KingdomSize * worldToGridRatio + new Vector2(2 * repeatsBeyond * ChartRepeat);

    private static Rect Repeated(int beyond = 0) =>
        new(0, 0, Extent(beyond).X / ChartRepeat, Extent(beyond).Y / ChartRepeat);

    private static void Sheet(Node parent, Quad picture, int repeatsBeyond = 0)
    {
        picture.Size = Extent(repeatsBeyond);
        new Node(picture.GetType().Name, parent) { LocalEulerAngles = MapScene.FlatAngles }.Add(picture);
    }
}
