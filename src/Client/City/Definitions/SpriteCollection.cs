namespace tovo.City;

/// <summary>The image layers of the city's items, each with a picture for every facing or stage.</summary>
public sealed partial class SpriteCollection
{
    public List<SpriteData> list = [];

    public sealed class SpriteData
    {
        public int id;
        public string name = "";
        public int gridSize = 4;
        public Common.RenderingLayer renderingLayer;
        public int renderingOrder;
        public bool hasDirection;
        public TextureData bottomTexture = new();
        public TextureData bottomRightTexture = new();
        public TextureData rightTexture = new();
        public TextureData topRightTexture = new();
        public TextureData topTexture = new();
        public TextureData level1Texture = new();
        public TextureData level2Texture = new();
        public TextureData level3Texture = new();
        public TextureData level4Texture = new();
        public TextureData level5Texture = new();
        public TextureData level6Texture = new();
        public List<TextureData> skins = [];

        /// <summary>The left-facing directions share the pictures of the right-facing ones.</summary>
        public TextureData GetTextureData(Common.Direction direction) =>
            OrBottom(
                direction switch
                {
                    Common.Direction.BOTTOM_RIGHT or Common.Direction.BOTTOM_LEFT => bottomRightTexture,
                    Common.Direction.RIGHT or Common.Direction.LEFT => rightTexture,
                    Common.Direction.TOP_RIGHT or Common.Direction.TOP_LEFT => topRightTexture,
                    Common.Direction.TOP => topTexture,
                    _ => bottomTexture,
                }
            );

        public TextureData GetTextureData(Common.Level level) =>
            OrBottom(
                level switch
                {
                    Common.Level.LEVEL1 => level1Texture,
                    Common.Level.LEVEL2 => level2Texture,
                    Common.Level.LEVEL3 => level3Texture,
                    Common.Level.LEVEL4 => level4Texture,
                    Common.Level.LEVEL5 => level5Texture,
                    Common.Level.LEVEL6 => level6Texture,
                    Common.Level.SKIN => skins.Find(skin => CityArt.PictureName(skin.textureName) == ActiveSkinName()),
                    _ => throw new ArgumentOutOfRangeException(nameof(level)),
                }
            );

        private static string ActiveSkinName() =>
            Game.Instance.ActiveSkin.SkinItemId is { } id && Game.Instance.Items.GetItem(id) is ItemCastleSkin skin
                ? "skin_" + skin.SkinType
                : "";

        private TextureData OrBottom(TextureData? data) => data is { IsEmpty: false } ? data : bottomTexture;
    }

    /// <summary>
    /// One picture and its place: a square of side <see cref="Side"/> whose centre lies <see cref="Offset"/> from the
    /// bottom corner of the footprint, as the camera sees it.
    /// </summary>
    public sealed partial class TextureData
    {
        private const float UnitsPerScale = 1.4142f * 8 / 100;

        public ParentData parent = new();

        /// <summary>A character's sheet.</summary>
        public Sprite? texture;

        /// <summary>The name of a building's sprite.</summary>
        public string textureName = "";
        public int numberOfColumns = 1;
        public int numberOfRows = 1;
        public int framesCount = 1;
        public int fps = 1;

        /// <summary>Asked for at first use, because measuring a picture means drawing it.</summary>
        internal Func<Framing> Measure { get; init; } = () => new Framing(Vector2.Zero, 100 * UnitsPerScale);

        /// <summary>0 for a picture that only the menus show.</summary>
        public float scale => Side / UnitsPerScale;

        /// <summary>In world units.</summary>
        public Vector2 Offset => Measure().Centre;

        /// <summary>In world units.</summary>
        public float Side => Measure().Side;

        public int RenderQueue => 3000 + (int)parent.renderingLayer * 100 + parent.renderingOrder;

        internal bool IsEmpty => texture == null && textureName.Length == 0;
    }

    public sealed record ParentData(
        int gridSize = 4,
        Common.RenderingLayer renderingLayer = Common.RenderingLayer.GROUND,
        int renderingOrder = 0
    );
}
