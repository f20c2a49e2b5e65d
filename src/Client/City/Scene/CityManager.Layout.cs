/*
 * Builds the lasting parts of the scene in OnAttached and refits them to the grid whenever
 * UpdateLimits runs. UpdateCityForLevel calls UpdateLimits once the ground's nodes are up to date,
 * and the layers, camera bound, trench and trees then take their place and size from Ground.
 * OnAttached must have filled the fields before that, since UpdateLimits uses them unchecked.
 */
using tovo.City.Trench;

namespace tovo.City;

// What the scene holds, and how it follows the grid's size.
public sealed partial class CityManager
{
    private static readonly string[] Trees = ["tree_group_0", "tree_group_1", "tree_group_2", "tree_group_3"];

    /// <summary>Gives the camera room to bring any building to the middle at the usual zoom.</summary>
    private static readonly Vector3 BoundScale = new(2f, 2.2f, 1);

    /// <summary>
    /// OnCreated switches these nodes on in the city view and off in the others.
    /// </summary>
    private readonly List<Node> cityModeObjects = [];
    private Quad Grid = null!;
    private Countryside _countryside = null!;
    private Quad _troddenGround = null!;
    private Node _weather = null!;
    private TrenchManager _trench = null!;

    public Node ItemsContainer { get; } = new("Items");
    public Node DecorationsContainer { get; } = new("Decorations");
    public Node ParticlesContainer { get; } = new("Particles");

    public bool IsGridShown => Grid.Node.Active;

    public void UpdateLimits()
    {
        var (width, height) = (Ground.nodeWidth, Ground.nodeHeight);
        // The cell picture repeats once per cell, so a width of 40 gives 40 repeats.
        Grid.Node.LocalPosition = _weather.LocalPosition = Ground.Center;
        (Grid.Size, Grid.Uv) = (new Vector2(width, height), new Rect(0, 0, width, height));
        _troddenGround.Node.LocalPosition = Ground.Center;
        _troddenGround.Size = new Vector2(width + 1, height + 1);
        // Dividing by the tile's side keeps the picture at one scale whatever the grid's size.
        _troddenGround.Uv = new Rect(0, 0, (width + 1) / CityArt.GroundTile, (height + 1) / CityArt.GroundTile);
        _countryside.Lay(Ground.Center, width);
        FitBound();
        _trench.SetTrench(Ground.Center, width, Ground.radius);
        SpawnTrees();
    }

    protected override void OnAttached()
    {
        // FitBound reaches the ground and the camera bound through their instances, so both are
        // added before it runs.
        Node.Add<GroundManager>();
        new Node("Camera Bound", Node)
        {
            LocalEulerAngles = CameraManager.Angles,
            LocalScale = BoundScale,
        }.Add<CameraBoundScript>();
        FitBound();
        Node.AddChild(Node.With<CameraManager>("Camera")).MainCamera.World = Node;

        _countryside = Node.AddChild(Node.With<Countryside>());
        _troddenGround = LayFlat("Trodden Ground", "ground_trodden", CityOrder.TroddenGround);
        Grid = LayFlat("Grid", "grid_cell", CityOrder.Grid).Hidden();
        _trench = Node.AddChild(Node.With<TrenchManager>());
        Node.With(DecorationsContainer, ItemsContainer, ParticlesContainer, _weather = Node.With<SnowFX>().Node);
        cityModeObjects.Add(_weather);
    }

    private static void FitBound()
    {
        CameraBoundScript.instance.Node.LocalPosition = Ground.Center;
        // The quarter is an integer division: a height of 42 gives 42 + 10 = 52.
        CameraBoundScript.instance.UpdateBound(Ground.nodeWidth * 1.2f, Ground.nodeHeight + Ground.nodeHeight / 4);
    }

    private static Node TreeGroup(string picture)
    {
        var quad = new Node(picture).Add(new Quad { Order = CityOrder.Sprites });
        CityArt.Show(quad, picture, TreeScale);
        return quad.Node;
    }

    /// <summary>
    /// The turn about X lays the quad flat on the ground.
    /// </summary>
    private Quad LayFlat(string name, string sprite, int order) =>
        new Node(name, Node) { LocalEulerAngles = new Vector3(90, 0, 0) }.Add(
            new Quad { Sprite = Sprites.Get(sprite), Order = order }
        );
}
