/*
 * Reads the switches, colours and texts of a promotion from JSON, and picks the texts for the
 * current language. PackArtwork.Of passes the bundle's "config" asset to Parse, and what the JSON
 * leaves out keeps the default set here. The JSON names have to match the property names, case
 * included, so renaming a property changes the format. Title, Description and LimitText are worked
 * out at each read and follow a change of language.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace tovo.Store;

/// <summary>The look of one pack's promotion, which ships in the pack's bundle.</summary>
public sealed class PromoPackConfig
{
    /// <summary>
    /// LimitText only tells Daily from the rest, so None also reads as the lifetime limit. Whether
    /// a limit is to be shown is a separate switch, showLimit.
    /// </summary>
    public enum LimitType
    {
        None,
        Daily,
        Lifetime,
    }

    /// <summary>
    /// Kept in one instance because the serializer caches its type information per options object.
    /// The enum converter lets limitType be given by name, such as "Daily".
    /// </summary>
    private static readonly JsonSerializerOptions Format = new()
    {
        Converters = { new JsonStringEnumConverter(), new HexColorConverter() },
    };

    public bool showOneTimeOnly { get; set; }
    public bool showBonus { get; set; } = true;
    public bool showTimer { get; set; } = true;
    public bool showLimit { get; set; }
    public LimitType limitType { get; set; }

    public Color outerBorderColor { get; set; } = Color.Hex(0xFBC859);
    public Color titleTextColor { get; set; } = Color.White;
    public Color descriptionTextColor { get; set; } = Color.White;
    public Color contentBorderColor { get; set; } = Color.Hex(0x4E8943);
    public Color contentHeaderTextColor { get; set; } = Color.White;
    public Color contentHeaderBackgroundColor { get; set; } = Color.Hex(0xC12D2D);
    public Color contentBodyBackgroundColor { get; set; } = Color.Hex(0xE1D27E);
    public Color itemListingTextColor { get; set; } = Color.Black;
    public Color subscriptionHeaderBackgroundColor { get; set; } = Color.Hex(0x440606);
    public Color subscriptionTextColor { get; set; } = Color.Hex(0xFFE300);
    public Color extraInfoBackgroundColor { get; set; } = Color.Hex(0x498D12);
    public Color extraInfoTextColor { get; set; } = Color.White;

    public string? bonusAmount { get; set; }
    /// <summary>
    /// An entry counts only if its key equals the culture's EnglishName exactly, for example
    /// "German" for the culture "de". Without such an entry, specialTitleKey is looked up instead.
    /// </summary>
    public List<LocalDictionary>? specialTitle { get; set; }
    public string? specialTitleKey { get; set; }
    public List<LocalDictionary>? specialTitleDescription { get; set; }
    public string? specialTitleDescriptionKey { get; set; }

    public string Title => Translate(specialTitle, specialTitleKey);
    public string Description => Translate(specialTitleDescription, specialTitleDescriptionKey);
    public string LimitText =>
        Localization.Get(limitType == LimitType.Daily ? "IncrementalPacksDailyLimit" : "IncrementalPacksLifetimeLimit");

    /// <summary>Null when the bytes are no config.</summary>
    public static PromoPackConfig? Parse(byte[]? json)
    {
        // The serializer lets a FormatException or OverflowException from a custom converter
        // through unwrapped, so both are caught beside JsonException. A malformed config then
        // counts the same as a missing one.
        try
        {
            return json == null ? null : JsonSerializer.Deserialize<PromoPackConfig>(json, Format);
        }
        catch (Exception error) when (error is JsonException or FormatException or OverflowException)
        {
            return null;
        }
    }

    /// <summary>The bundle's own text in the current language, else the game's for the term that the bundle names.</summary>
    private static string Translate(List<LocalDictionary>? texts, string? term) =>
        texts?.Find(text => text.key == Localization.Culture.EnglishName)?.value ?? Localization.GetOrEmpty(term ?? "");

    /// <summary>
    /// Carries a colour as text. ToColor has to accept what ToHex produces, or a written config
    /// can't be read back.
    /// </summary>
    private sealed class HexColorConverter : JsonConverter<Color>
    {
        public override Color Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            (reader.GetString() ?? "").ToColor();

        public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToHex());
    }
}
