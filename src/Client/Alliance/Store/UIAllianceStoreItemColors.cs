namespace tovo.Alliances;

/// <summary>The schemes of the store's tiles. Each is the first background, the second, and the lights.</summary>
public sealed class UIAllianceStoreItemColors
{
    public Color[] yellow { get; } = Scheme(0x9A7414, 0xDDB23C, 0xFFF3B0);
    public Color[] blue { get; } = Scheme(0x234A80, 0x4A86C8, 0xC4E6FF);
    public Color[] orange { get; } = Scheme(0x92481A, 0xD9833A, 0xFFE0A8);
    public Color[] green { get; } = Scheme(0x2F6628, 0x62A548, 0xDDF7B0);
    public Color[] purple { get; } = Scheme(0x4E2C7A, 0x8A5CC0, 0xEBD2FF);

    private static Color[] Scheme(uint first, uint second, uint lights) =>
        [Color.Hex(first), Color.Hex(second), Color.Hex(lights)];
}
