namespace tovo.Map;

/// <summary>Builds the close view: a fixed camera, the ground and the fog under it, and the map that slides between them.</summary>
public static class MapScene
{
    public const float DefaultZoom = 85;

    internal const float CameraDistance = 13;
    private const float MinZoom = 56;
    private const float MaxZoom = 120;
    private const float ZoomMargin = 6;
    private const float BorderLength = 4400;

    /// <summary>Steep, so that even the widest lens sees no horizon. Upright pictures take the same angles.</summary>
    public static readonly Vector3 CameraAngles = new(78, 0, 0);

    /// <summary>The angles that lay a picture on the ground with its top to the north.</summary>
    public static readonly Vector3 FlatAngles = new(90, 0, 0);

    /// <summary>The controller's parent is the root of the view.</summary>
    internal static MapController BuildCloseView()
    {
        var view = new Node("Close View");
        var camera = BuildCamera(view);
        var parent = new Node("Map Parent", new Node("Map Container", view));
        new Node("Ground", view).Add(new MapGroundLayer(parent));
        new Node("Mud", view).Add(new MapMudLayerController(parent));
        new Node("Lava", parent).Add<ArenaLavaLayer>();
        var fog = new Node("Fog", view).Add(new FogOfWarOverlayController(parent));
        var touch = new Node("Touch", view).Add(
            new MapZoomLevel1TouchModule(camera, parent, new(DefaultZoom, MinZoom, MaxZoom, ZoomMargin))
            {
                // The depth at which a dragged map keeps pace with the finger.
                PanDepth = 2 * CameraDistance * MapZoomLevel1TouchModule.PlainFieldOfView / DefaultZoom,
            }
        );
        var zoom = camera.Node.Add(new MapCameraZoomController(camera));
        camera.Node.Add(new CameraSizeTrigger(camera, TransitionAnimationType.ZOOM_OUT, MaxZoom - ZoomMargin));
        camera.Node.Add(new PlateScale(camera));

        // Marches, monsters and battles are advanced by the controller, so their managers go before it.
        view.AddChild(Node.With<PathfindingManager>());
        view.AddChild(Node.With<MarchManager>());
        view.AddChild(Node.With<MapBattleManager>());
        view.AddChild(Node.With<FightCamera>());
        view.AddChild(Node.With<MonstersManager>());
        return new Node("Map Controller", view).Add(
            new MapController(camera, parent, touch, zoom)
            {
                FogOfWarObjects = [fog.Node],
                horizontalBorder = Border(parent, Vector3.UnitX),
                verticalBorder = Border(parent, Vector3.UnitZ),
            }
        );
    }

    private static Camera BuildCamera(Node view)
    {
        var node = new Node("Map Camera", view) { LocalEulerAngles = CameraAngles };
        node.LocalPosition = node.Forward * -CameraDistance;
        return node.Add(new Camera { FieldOfView = DefaultZoom, World = view });
    }

    internal static Node Border(Node parent, Vector3 along, float width = 0.5f)
    {
        var line = new Ribbon
        {
            Sprite = Sprites.Get("map_border"),
            Width = width,
            TileLength = 4 * width,
            SortingLayer = MapLayers.Lines,
        };
        line.Points.AddRange(along * -BorderLength / 2, along * BorderLength / 2);
        return new Node("Kingdom Border", parent).Add(line).Node;
    }
}
