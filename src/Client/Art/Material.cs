namespace tovo.City.Art;

/// <summary>What a surface is made of. A bare colour serves as a plain material.</summary>
internal readonly record struct Material(Color Color, Pattern Pattern)
{
    public static readonly Material Logs = new(Hues.Wood, Pattern.Logs);
    public static readonly Material Planks = Boards(Hues.Wood);
    public static readonly Material Timbering = new(Hues.Cream, Pattern.Timbering);
    public static readonly Material Thatch = new(Hues.Straw, Pattern.Thatch);
    public static readonly Material Stone = Masonry(Hues.Granite);

    /// <summary>The width and height of one stone, board or tile; zero for patterns that have none.</summary>
    public Vector2 Cell =>
        Pattern switch
        {
            Pattern.Masonry => new(0.44f, 0.25f),
            Pattern.Planks => new(0.22f, 20),
            Pattern.Logs => new(20, 0.21f),
            Pattern.Tiles => new(0.27f, 0.29f),
            Pattern.Thatch => new(0.11f, 0.5f),
            _ => Vector2.Zero,
        };

    public static implicit operator Material(Color color) => new(color, Pattern.Plain);

    public static Material Masonry(Color color) => new(color, Pattern.Masonry);

    public static Material Boards(Color color) => new(color, Pattern.Planks);

    public static Material Tiles(Color color) => new(color, Pattern.Tiles);

    public static Material Striped(Color color) => new(color, Pattern.Stripes);
}
