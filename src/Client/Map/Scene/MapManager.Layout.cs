/*
 * Assembles the world map under the manager's node and supplies the fire and smoke effects.
 * OnAttached builds the close view, its grid helper and subscriptions, then the interface, and
 * last registers the controllers of the two zoom levels. The fields set here are what the other
 * half of the class uses to show, hide and zoom the map.
 */
using tovo.UserInput;

namespace tovo.Map;

public sealed partial class MapManager
{
    private MapHomeIndicator _homeIndicator = null!;
    private UIMapPositionDisplay _positionDisplay = null!;

    /// <summary>
    /// Flames shrink from 1.1 to 0.4 and live briefly: 14 × 0.9 keeps about 13 of them alive.
    /// </summary>
    public static Node FireEffect() =>
        Plume(
            "map_flame",
            new Particles
            {
                FollowsNode = true,
                Rate = 14,
                Lifetime = 0.9f,
                StartSize = 1.1f,
                EndSize = 0.4f,
                Area = new Vector3(0.6f, 0.6f, 0),
            }
        );

    /// <summary>
    /// Smoke grows from 0.5 to 1.5. It drifts as fast as fire but lives longer, so it gets further:
    /// about 1.2 × 2.4 = 2.9 against 1.1.
    /// </summary>
    public static Node SmokeEffect() =>
        Plume(
            "fx_smoke",
            new Particles
            {
                FollowsNode = true,
                Rate = 5,
                Lifetime = 2.4f,
                StartSize = 0.5f,
                EndSize = 1.5f,
                Spin = 30,
                Area = new Vector3(0.4f, 0.4f, 0),
                Color = Color.Hex(0x55504E, 0.75f),
            }
        );

    // Siblings wake in order: the grid is measured before the close view lays itself out, and that before it subscribes.
    protected override void OnAttached()
    {
        dontDestroyOnLoad = false;
        MapArt.WarmUp();
        var closeView = MapScene.BuildCloseView();
        var container = closeView.MapContainer;
        new Node("Grid Helper", Node).Add(new GridHelperClass(closeView.MapCamera, container) { TargetDistance = 11 });
        Node.AddChild(Node.With<MapObjectReferences>());
        // The controller's parent is the root of the view, so this attaches the camera, ground and
        // fog along with it.
        Node.AddChild(closeView.Node.Parent!);
        _subscriptions = Node.AddChild(Node.With<CellSubscriptionManager>());
        // Has to precede AddController, which subscribes the home indicator that is created here.
        BuildInterface(closeView);

        AddController(MapZoomLevel.LEVEL_1, _level1MapZoomController = closeView);
        _level4MapZoomController = MapLevel4ZoomController.BuildOverview();
        Node.AddChild(_level4MapZoomController.Node.Parent!);
        _level4MapZoomController.OnUpdateMap += _positionDisplay.OnUpdateMap;
        AddController(MapZoomLevel.LEVEL_4, _level4MapZoomController);
    }

    /// <summary>
    /// Overwrites the sprite, layer, prewarm, velocity and spread of the particles it is given, so
    /// an effect can choose only the other settings.
    /// </summary>
    private static Node Plume(string picture, Particles particles)
    {
        (particles.Sprite, particles.SortingLayer, particles.Prewarm) = (Sprites.Get(picture), MapLayers.Effects, true);
        (particles.Velocity, particles.Spread) = (new Vector3(0.15f, 0, 1.2f), new Vector3(0.15f, 0, 0.3f));
        return new Node(picture).Add(particles).Node;
    }

    private void BuildInterface(MapController closeView)
    {
        // Starts hidden; OnEnabled and OnDisabled switch it together with the map indicators.
        _uiRoot = GameManager.Instance.uiLayers.MainViews.AddHidden("Map Interface");
        _uiRoot.MoveToBack();
        _userInputManager = Node.With<UserInputManager>().In(_uiRoot);
        WindowGameOverlay.Instance.MapIndicators.With(
            _homeIndicator = Node.With<MapHomeIndicator>(),
            _positionDisplay = new Node("Position Display").Add(new UIMapPositionDisplay(closeView))
        );
    }

    /// <summary>
    /// Each level can be added once, as the dictionary throws on a second. Levels 2 and 3 get no
    /// controller, so at those the manager's Controller is null.
    /// </summary>
    private void AddController(MapZoomLevel level, IMapController controller)
    {
        _mapControllers.Add(level, controller);
        controller.OnUpdateMap += _homeIndicator.OnUpdateMap;
        // Both views start hidden, until setting CurrentZoomLevel shows the one that is wanted.
        controller.ForceHide();
    }
}
