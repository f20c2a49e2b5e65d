/*
 * Holds what the game data says about one type of wonder and turns the type into names,
 * descriptions and sprites. The constructor reads everything from a JSON pair, and the properties
 * have no setters. The text methods choose a localization term by type and leave the lookup to
 * Translate.
 */
namespace tovo;

/// <summary>One type of wonder: its garrison, and the bonuses of the alliance that holds it.</summary>
public class WonderDefinition
{
    /// <param name="json">The pair [type, details].</param>
    public WonderDefinition(JsonArray json)
    {
        _wonderType = (WonderType)json.ElementAtOrDefault(0).AsInt();
        var details = json.ElementAtOrDefault(1);
        _troops = TroopsData.Create(details.GetValue("troops"));
        // Bonuses below 1 are dropped, so the popup lists no empty rows: of {"3": 0, "7": 5} only
        // 7 with 5 remains. Two keys that convert to the same number would make ToDictionary
        // throw.
        _bonuses = details
            .GetValue("bonuses")
            .Members()
            .Where(bonus => bonus.Value.AsInt() >= 1)
            .ToDictionary(bonus => ConvertJson.ToInt32(bonus.Key), bonus => bonus.Value.AsInt());
    }

    public WonderType _wonderType { get; }
    public TroopsData _troops { get; }

    /// <summary>Percentages by bonus type.</summary>
    public Dictionary<int, int> _bonuses { get; }

    /// <summary>
    /// Both ranges depend on the numeric order of WonderType, so a member inserted between the
    /// bounds joins the group.
    /// </summary>
    private bool IsCamp => _wonderType is >= WonderType.WEAPONS_SMUGGLERS and <= WonderType.LIQUOR_SMUGGLERS;
    private bool IsAbbey => _wonderType is >= WonderType.MONT_SAINT_ELOI_ABBEY and <= WonderType.YPRES_CATHEDRAL;

    public string GetLocalizedName() => NameOf(_wonderType);

    /// <summary>
    /// Static, so a name can be had from the type alone, without a loaded definition.
    /// </summary>
    public static string NameOf(WonderType type) =>
        Translate(
            type switch
            {
                WonderType.LOST_TEMPLE => "MiniWonderLostTemple",
                WonderType.WEAPONS_SMUGGLERS => "MiniWonderWeaponsSmugglers",
                WonderType.MORPHINE_SMUGGLERS => "MiniWonderMorphineSmugglers",
                WonderType.ART_SMUGGLERS => "MiniWonderArtSmugglers",
                WonderType.LIQUOR_SMUGGLERS => "MiniWonderLiquorSmugglers",
                WonderType.MONT_SAINT_ELOI_ABBEY => "MiniWonderMontSaintEloiAbbey",
                WonderType.VAUCLAIR_ABBEY => "MiniWonderVauclairAbbey",
                WonderType.ALBERT_BASILICA => "MiniWonderAlbertBasilica",
                WonderType.YPRES_CATHEDRAL => "MiniWonderYpresCathedral",
                _ => null,
            }
        );

    /// <summary>
    /// Camps share one description and abbeys another, though each has its own name.
    /// </summary>
    public string GetLocalizedInfo() =>
        Translate(
            IsCamp ? "MiniWonderSmugglersCampInfoTooltip"
            : IsAbbey ? "MiniWonderAbbeyRuinInfoTooltip"
            : _wonderType == WonderType.LOST_TEMPLE ? "MiniWonderLostTempleInfoTooltip"
            : null
        );

    public string GetSpriteName() =>
        IsCamp ? "MiniWonder_SmugglersCamp"
        : IsAbbey ? "MiniWonder_Monastery"
        : "";

    /// <summary>
    /// Types without a term skip the lookup.
    /// </summary>
    private static string Translate(string? term) => term == null ? "" : Localization.Get(term);
}
