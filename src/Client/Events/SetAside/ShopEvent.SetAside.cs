/*
 * Derives a shop event's names and text keys from its special event type.
 */
namespace tovo.Events;

// What nothing calls now.
public sealed partial class ShopEvent
{
    // Thanksgiving has no shop look of its own.
    private string Theme =>
        GetSpecialEventType(SpecialEventType).Length == 0 ? "" : $"{SpecialEventType}".ToLowerInvariant();

    /// <summary>
    /// Halloween gives "shop_halloween", while Thanksgiving, which has no theme, gives plain
    /// "shop".
    /// </summary>
    public string GetTypeName() => Theme.Length == 0 ? "shop" : $"shop_{Theme}";

    public string GetLocalizedName() => Localization.Get("ShopEventTitle" + Utils.UppercaseFirst(Theme));

    public string GetLocalizedSourceName(string source)
    {
        // Christmas and Thanksgiving have suffixes of their own here, which differ from what
        // GetSpecialEventType returns for them.
        var suffix = SpecialEventType switch
        {
            SpecialEventType.Christmas => "Xmas",
            SpecialEventType.ThanksGiving => "ThanksGiving",
            _ => GetSpecialEventType(SpecialEventType),
        };
        return Localization.GetOrEmpty($"shopEvent{Utils.UppercaseFirst(source)}{suffix}");
    }

    /// <summary>
    /// An empty result means no theme. The enum names go into the text as they are spelled, so
    /// renaming a member changes the keys.
    /// </summary>
    public static string GetSpecialEventType(SpecialEventType type) =>
        type switch
        {
            SpecialEventType.Christmas => "Winter2018",
            SpecialEventType.Halloween
            or SpecialEventType.Chinese
            or SpecialEventType.easter
            or SpecialEventType.winter => $"{type}",
            _ => "",
        };
}
