using tovo.City.Art;

namespace tovo.City.Trench;

/// <summary>The gate over the trench. It is the picture of the walls, whose view it draws to itself for taps and bars.</summary>
public sealed class TrenchGate(CityWalls ring) : Component
{
    private readonly Quad gateSpriteRenderer = new() { Order = CityOrder.NearWalls };

    /// <param name="position">Any point that the camera sees in the gate's place.</param>
    public void Init(Vector3 position)
    {
        var backward = -CameraManager.instance.Node.Forward;
        Node.Position = Utils.LinePlaneIntersection(out var ground, position, backward, Vector3.UnitY, Vector3.Zero)
            ? ground
            : position;
        if (CityManager.instance.GetBuildingOfType(BuildingsTypes.WALLS) is not { } walls)
            return;
        walls.Node.Position = Node.Position - walls.GetSize() / 2;

        // The gatehouse stands in the line of the wall, not on the bridge.
        gateSpriteRenderer.SortBy = new Node("Gatehouse", Node)
        {
            Position = Node.Position with { Z = -WallArt.Offset },
        };
        walls.Renderer.StandIn = gateSpriteRenderer;
        WhileAlive(walls.BuildingProperty.WhereNotNull().SubscribeGuarded(Show));
    }

    protected override void OnAttached() => Node.Add(gateSpriteRenderer);

    private void Show(Building walls)
    {
        var stage = (int)CityManager.GetBuildingTexture(walls.Level, BuildingsTypes.WALLS);
        CityArt.Show(gateSpriteRenderer, $"Wall{stage}");
        ring.Show(stage);
    }
}
