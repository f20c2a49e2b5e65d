namespace tovo.Events;

// What nothing calls now.
public static partial class SpecialEventHandler
{
    public static string GetShopEventIllustrationPanel(SpecialEventType type) => LowerName(type);
}
