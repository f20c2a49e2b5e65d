namespace tovo.City.Art;

/// <summary>What the builders of one stage build with: from logs and thatch up to marble and gold.</summary>
internal sealed record Style(int Stage, Material Lower, Material Upper, Material Stone)
{
    private static readonly Material Sandstone = Material.Masonry(Color.Hex(0xCDC0A5));
    private static readonly Material Limestone = Material.Masonry(Color.Hex(0xE9D7AE));
    private static readonly Material Marble = Material.Masonry(Color.Hex(0xF6F0E2));

    public static readonly Style[] Stages =
    [
        new(1, Material.Logs, Material.Planks, Material.Stone),
        new(2, Material.Timbering, Material.Timbering, Material.Stone),
        new(3, Material.Stone, Material.Timbering, Material.Stone),
        new(4, Sandstone, Material.Timbering, Sandstone),
        new(5, Limestone, Limestone, Limestone),
        new(6, Marble, Marble, Marble),
    ];

    /// <summary>The castle's skins, by sprite name.</summary>
    public static readonly Dictionary<string, Style> Skins = new()
    {
        ["skin_winter"] = Skin(5, 0xB4D3EA, Hues.Snow, Color.Hex(0x3FA9E0), Hues.Snow, Color.Hex(0xCFE6EC)) with
        {
            Trim = Color.Hex(0x8FE6FF),
        },
        ["skin_autumn"] = Skin(
            4,
            0xC98F62,
            Color.Hex(0xE07A1F),
            Color.Hex(0x8E2A22),
            Color.Hex(0xD3A548),
            Color.Hex(0xE0702A)
        ) with
        {
            Upper = Material.Timbering,
            Trim = Hues.Gold,
        },
        ["skin_royal"] = Skin(6, 0xFBF1E4, Color.Hex(0xF2B71E), Hues.Purple, Color.Hex(0x6DB04A), Hues.Pink) with
        {
            HasDomes = true,
            Trim = Hues.Purple,
        },
    };

    /// <summary>Ridges, cornices and finials.</summary>
    public Color Trim { get; init; } =
        Stage switch
        {
            6 => Hues.Gold,
            5 => Hues.Cream,
            _ => Hues.Beam,
        };
    public Color CastleRoof { get; init; } = Hues.Blue;
    public Color Banner { get; init; } = Hues.Red;
    public Color Lawn { get; init; } = Color.Hex(0x74B045);
    public Color Foliage { get; init; } = Hues.Leaf;
    public bool HasDomes { get; init; }

    public Material Yard => Stage < 3 ? Hues.Earth : Material.Masonry(Stone.Color.Lit(-0.06f));

    /// <summary>A building's roof is thatch at first, and then takes the colour that the building is known by.</summary>
    public Material Roof(Color color) => Stage == 1 ? Material.Thatch : Material.Tiles(color);

    /// <summary>A measure that grows evenly from the first stage to the last.</summary>
    public float Grow(float first, float last) => float.Lerp(first, last, (Stage - 1) / 5f);

    private static Style Skin(int stage, uint stone, Color roof, Color banner, Color lawn, Color foliage)
    {
        var walls = Material.Masonry(Color.Hex(stone));
        return new(stage, walls, walls, walls)
        {
            CastleRoof = roof,
            Banner = banner,
            Lawn = lawn,
            Foliage = foliage,
        };
    }
}
