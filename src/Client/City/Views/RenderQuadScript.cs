/*
 * Puts one picture of an item on a quad and hands its frame counts and speed to the animator,
 * which draws on the same quad. OnAttached creates both, so SetData works only once the component
 * is attached.
 */
namespace tovo.City;

/// <summary>One image layer of an item.</summary>
public sealed class RenderQuadScript : Component
{
    public Quad Quad { get; private set; } = null!;
    public TextureSheetAnimationScript TextureSheetAnimation { get; private set; } = null!;
    public SpriteCollection.TextureData? TextureData { get; private set; }
    public int Layer { get; private set; } = -1;

    /// <summary>Shows the picture, placed for a parent in the middle of a footprint and scaled by it.</summary>
    public void SetData(SpriteCollection.TextureData data, int layer)
    {
        (TextureData, Layer) = (data, layer);
        Quad.Sprite = data.texture ?? Sprites.Get(data.textureName);
        // Height over width of a single frame: a 400 by 200 sheet with 4 columns and 2 rows gives
        // 200 / 400 * 4 / 2 = 1. A picture known only by name counts as square.
        var aspect = data.texture is { Size: var sheet }
            ? sheet.Y / sheet.X * data.numberOfColumns / data.numberOfRows
            : 1;
        var (side, offset) = (data.Side / data.parent.gridSize, data.Offset / data.parent.gridSize);
        Node.LocalPosition = new Vector3(offset.X, offset.Y - 0.5f, 0);
        Node.LocalScale = new Vector3(side, side * aspect, 1);
        TextureSheetAnimation.SetTextureSheetData(data.numberOfColumns, data.numberOfRows, data.framesCount, data.fps);
    }

    protected override void OnAttached()
    {
        Quad = Node.Add<Quad>();
        TextureSheetAnimation = Node.Add(new TextureSheetAnimationScript(Quad));
    }
}
