namespace tovo.UI;

/// <summary>
/// A named set of sprites. Sprite names are global and the art is vector, so an atlas only matters where it has its own
/// version of a name, in an art folder called "@" and its <see cref="Reference"/>.
/// </summary>
public partial class Atlas(string path)
{
    public enum AtlasType
    {
        SD,
        HD,
    }

    public static bool forceHD { get; set; }
    public static bool forceSD { get; set; }

    public string HD { get; init; } = path;
    public string SD { get; init; } = path;

    /// <summary>The name that <see cref="Image.SetSprite"/> takes.</summary>
    public string Reference { get; private set; } = NameAt(path);

    public static AtlasType GetAtlasType(Vector2 screen) =>
        forceHD || (!forceSD && (screen.Y > 850 || screen.X > 500)) ? AtlasType.HD : AtlasType.SD;

    private static string NameAt(string path) => Path.GetFileName(path).Replace("-HD", "");
}
