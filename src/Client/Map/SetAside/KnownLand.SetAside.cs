namespace tovo.Map;

// What nothing calls now.
internal sealed partial class KnownLand
{
    public bool this[int x, int y] => _tiles[y * Width + x] > 0;
}
