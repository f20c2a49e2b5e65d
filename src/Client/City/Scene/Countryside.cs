using tovo.City.Art;

namespace tovo.City;

/// <summary>The ground round the town, in pieces that face the camera.</summary>
public sealed class Countryside : Component
{
    /// <summary>By then the first picture of the town is complete.</summary>
    private const double DraftDelay = 1.5;

    private readonly Quad[,] _pieces = new Quad[LandArt.Columns, LandArt.Rows];

    /// <summary>Shows the land round a town of that size.</summary>
    public void Lay(Vector3 middle, int size)
    {
        Node.LocalPosition = middle;
        for (var column = 0; column < LandArt.Columns; column++)
        for (var row = 0; row < LandArt.Rows; row++)
            _pieces[column, row].Sprite = LandArt.Piece(size, column, row);
        StopAllRoutines();
        StartRoutine(DraftAll());
    }

    /// <summary>Has a rough picture of each piece painted in the background, so that no frame waits for one.</summary>
    private IEnumerator DraftAll()
    {
        yield return Wait.Seconds(DraftDelay);
        foreach (var piece in _pieces.Cast<Quad>().OrderBy(piece => piece.Node.LocalPosition.LengthSquared()))
        {
            piece.Sprite!.WarmUp(piece.Sprite.DraftScale);
            yield return null;
        }
    }

    protected override void OnAttached()
    {
        Node.LocalEulerAngles = CameraManager.Angles;
        for (var column = 0; column < LandArt.Columns; column++)
        for (var row = 0; row < LandArt.Rows; row++)
            _pieces[column, row] = new Node("Land", Node)
            {
                LocalPosition = new Vector3(LandArt.CornerOf(column, row), 0),
            }.Add(
                new Quad
                {
                    Order = CityOrder.Ground,
                    Size = new Vector2(LandArt.PieceSide + LandArt.Overlap),
                    Pivot = Vector2.Zero,
                    Lingers = true,
                }
            );
    }
}
