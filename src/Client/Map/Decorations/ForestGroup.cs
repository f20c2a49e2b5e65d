namespace tovo.Map;

/// <summary>A stand of trees on empty ground.</summary>
public sealed class ForestGroup(string picture) : PooledMapObject
{
    private SortOrderBasedOnZ _sorting = null!;
    private Quad _trees = null!;

    /// <summary>What it covers, in the map's x and z.</summary>
    public Rect Box => new(Node.Parent!.LocalPosition.X - 1, Node.Parent.LocalPosition.Z - 0.6f, 2, 2.1f);

    public override void Set(Node parent, Vector3 localPosition)
    {
        var scale = Rng.Range(0.75f, 1.05f) * GridHelperClass.Instance.worldTileSpritesScaleFactor;
        base.Set(parent, localPosition);
        (Node.LocalRotation, Node.LocalScale) = (Quaternion.Identity, new Vector3(-scale, scale, scale));
        _sorting.parentTransform = parent;
    }

    public override void DoUpdate()
    {
        _sorting.SetSortOrder();
        // Trees give way to a fight, and come back after it.
        if (FightStage.IsAnySet || _trees.Color.A < 1)
            _trees.Color = Color.White.WithAlpha(FightStage.Spare(Box));
    }

    // The stand undoes the tile's turn, as seen through the group's mirror, and the trees mirror themselves back. Turned
    // to the camera's place rather than square to its view, they would lie flat or edge-on at the sides of a wide window.
    protected override void OnAttached()
    {
        var turn =
            Quaternion.Inverse(Rotations.Euler(Constants.TILE_ROTATION)) * Rotations.Euler(MapScene.CameraAngles);
        var stand = new Node("Stand", Node) { LocalRotation = new Quaternion(turn.X, -turn.Y, -turn.Z, turn.W) };
        _trees = new Node("Trees", stand) { LocalScale = new Vector3(-1, 1, 1) }.Add(
            new Quad { SortingLayer = MapLayers.Trees }
        );
        MapArt.Show(_trees, picture, nodeScale: 1.75f);
        _sorting = _trees.Node.Add(new SortOrderBasedOnZ { spriteRToSet = _trees });
    }
}
