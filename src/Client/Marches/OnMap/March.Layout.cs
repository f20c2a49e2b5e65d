/*
 * Builds the nodes that a march consists of and wires them together. OnAttached creates the line,
 * the group with its tap box and collision helper, and the plates, then hides what should not show
 * yet. The collision helper's events drive the battle methods, and its radius sizes the tap box
 * and places the idle plate in FitToGroup.
 */
namespace tovo.Marches;

public sealed partial class March
{
    private const float FogHoleWidth = 7;

    /// <summary>The room round the figures in which a tap still selects the march.</summary>
    private const float TapMargin = 0.45f;

    /// <summary>Taller than a tile's box, so that the march is hit first.</summary>
    private const float TapHeight = 0.8f;

    protected override void OnAttached()
    {
        marchLine = Node.AddChild(Node.With<MarchLine>());
        BuildGroupNode();
        uiRoot = new Node("Plates", Node)
        {
            Tag = Constants.TAG_KINGDOM_MARCH,
            Layer = Constants.ZoomLevel1MapLayer,
            LocalEulerAngles = MapScene.CameraAngles,
        };
        uiIdlePlate = MapPlate.Add<UIMarchIdlePlate>(uiRoot, Vector3.Zero);
        uiBattlePlate = MapPlate.Add<UIMarchBattlePlate>(uiRoot, Vector3.Zero);
        selectionMenuRoot = new Node("Menu", uiRoot);
        OnMarchDestroy += () => SetActive(false);
        // Has to come last: it reaches the line, the fog mask, the tap box and, through
        // SetSelected, the circle and both plates, which must exist by then.
        HideParts();
    }

    private void BuildGroupNode()
    {
        var group = new Node("Group", Node) { Tag = Constants.TAG_KINGDOM_MARCH, Layer = Constants.ZoomLevel1MapLayer };
        groupCreator = group.Add<MarchCreator>();
        groupController = group.Add(new MarchController(this));
        // Raised by half its height, 0.4, so that the box stands on the group's ground level
        // instead of reaching below it.
        _tapBox = group.Add(new BoxCollider { Center = Vector3.UnitY * TapHeight / 2 });
        CollisionHelper = group.Add<MapObjectCollisionHelper>();
        CollisionHelper.onRegister += OnEnterBattle;
        CollisionHelper.onUnregister += _ => OnLeaveBattle();

        Node Flat(string name, Quad picture) =>
            new Node(name, group) { LocalEulerAngles = MapScene.FlatAngles }.Add(picture);
        fogOfWarMask = Flat(
            "Fog Mask",
            new FogMask { Sprite = Sprites.Get("map_fog_hole"), Size = new Vector2(FogHoleWidth) }
        );
        selectionCircleObject = Flat(
            "Selection",
            new Quad
            {
                Sprite = Sprites.Get("march_selection"),
                SortingLayer = MapLayers.Objects,
                Order = -1,
            }
        );
    }

    /// <summary>Makes room for a new formation: the box that taps hit round it, and the name under it.</summary>
    private void FitToGroup()
    {
        // A radius of 1 gives a reach of 1.45, so the box is 2.9 wide and deep and still 0.8 high.
        var reach = CollisionHelper.Radius + TapMargin;
        (_tapBox.Size, _tapBox.Enabled) = (new Vector3(2 * reach, TapHeight, 2 * reach), true);
        uiIdlePlate.Node.LocalPosition = -Vector3.UnitY * CollisionHelper.Radius;
    }

    private void HideParts()
    {
        _tapBox.Enabled = false;
        marchLine.SetActive(false);
        fogOfWarMask.SetActive(false);
        SetSelected(false, force: true);
    }
}
