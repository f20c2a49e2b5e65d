/*
 * Holds what the config says of one knight, read once on construction, along with the state of his
 * hire, which GameManager sets and clears.
 */
namespace tovo.Construction;

/// <summary>A mercenary who raises one bonus while hired.</summary>
public sealed class Knight(uint id, JsonNode? json)
{
    public uint ID { get; } = id;
    /// <summary>
    /// A translation of the name term wins over the plain name in the config.
    /// </summary>
    public string Name { get; } = Localization.TryGet(json.Text("nameTerm"), out var name) ? name : json.Text("name");
    public uint BonusType { get; } = json.UInt("bonusType");

    /// <summary>In percent.</summary>
    public float BonusValue { get; } = json.Float("bonusValue");

    /// <summary>The length of a hire, in minutes.</summary>
    public uint Duration { get; } = json.UInt("duration");
    public uint Cost { get; } = json.UInt("cost");
    public bool IsHired { get; set; }
    /// <summary>
    /// Compared with the server's clock. It keeps its last value after the hire, so IsHired decides
    /// whether it counts.
    /// </summary>
    public DateTime ExpireTime { get; set; }
    public string Avatar => GetPortraitSprite(ID);

    /// <summary>
    /// BonusType serves as an index and must lie within Bonuses.Names.
    /// </summary>
    public string BonusText => $"+{Utils.FormatPercent(BonusValue)} {Bonuses.Names[(int)BonusType]}";

    /// <summary>
    /// An id without a portrait gives an empty sprite name.
    /// </summary>
    public static string GetPortraitSprite(uint id) =>
        id switch
        {
            1 => "mercenary_aldric_avatar",
            2 => "mercenary_brenna_avatar",
            3 => "mercenary_corvin_avatar",
            _ => "",
        };
}
