namespace tovo.Events;

// What nothing calls now.
public sealed partial class ShopEvent
{
    public string GetTypeName() => Theme.Length == 0 ? "shop" : $"shop_{Theme}";

    public string GetLocalizedName() => Localization.Get("ShopEventTitle" + Utils.UppercaseFirst(Theme));

    public string GetLocalizedSourceName(string source)
    {
        var suffix = SpecialEventType switch
        {
            SpecialEventType.Christmas => "Xmas",
            SpecialEventType.ThanksGiving => "ThanksGiving",
            _ => GetSpecialEventType(SpecialEventType),
        };
        return Localization.GetOrEmpty($"shopEvent{Utils.UppercaseFirst(source)}{suffix}");
    }
}
