namespace Zund.LocalServer;

/// <summary>A block of 512 by 1024 tiles. Its id says where in the world it lies.</summary>
public sealed record Kingdom(int Id, int DisplayedId, string Name)
{
    public const int Width = 512;
    public const int Height = 1024;
    public const int Across = Tile.WorldSide / Width;

    // Low ids keep the client's floats exact, and it reads 0 as none.
    public static Kingdom Home { get; } = new(1, 1, "Eldervale");
    public static Kingdom Neighbour { get; } = new(2, 2, "Thornmarch");

    /// <summary>Bare land. The client knows an arena by its absence from the configuration.</summary>
    public static Kingdom Arena { get; } = new(4, 4, "Arena");

    /// <summary>Those with fields, monsters, wonders and lords.</summary>
    public static IReadOnlyList<Kingdom> Settled { get; } = [Home, Neighbour];

    public Tile Centre => At(Width / 2, Height / 2);

    public static Kingdom? Find(int id) =>
        id == Home.Id ? Home
        : id == Neighbour.Id ? Neighbour
        : id == Arena.Id ? Arena
        : null;

    /// <summary>From the coordinates that players see.</summary>
    public Tile At(int x, int y) => new(Id % Across * Width + x, Id / Across * Height + y);
}
