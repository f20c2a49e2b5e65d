namespace tovo.UI;

/// <summary>
/// A named set of sprites. Sprite names are global and the art is vector, so an atlas only matters where it has its own
/// version of a name, in an art folder called "@" and its <see cref="Reference"/>.
/// </summary>
public partial class Atlas(string path)
{
    /// <summary>The name that <see cref="Image.SetSprite"/> takes.</summary>
    public string Reference { get; private set; } = NameAt(path);

    private static string NameAt(string path) => Path.GetFileName(path).Replace("-HD", "");
}
