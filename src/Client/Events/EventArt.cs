/*
 * Picks sprite names for banners and medals, and registers the event sprites that are derived from
 * others.
 */
namespace tovo.Events;

/// <summary>The events' pictures that are made of others.</summary>
internal sealed class EventArt : ISpriteSource
{
    /// <summary>
    /// An activity without a banner of its own gets the challenge banner, so the name returned
    /// never depends on art that is missing for it.
    /// </summary>
    public static string BannerOf(string activity) =>
        Sprites.TryGet($"event_banner_{activity}", out _) ? $"event_banner_{activity}" : "event_banner_challenge";

    /// <summary>Null below the third place.</summary>
    public static string? MedalOf(string rank) => rank is "1" or "2" or "3" ? $"medal_{rank}" : null;

    public void Register()
    {
        Sprites.Alias("special_event_badge_halloween", "shop_event_currency_common_halloween");
        // Gives each season a shop icon, composed of the stall and that season's common token.
        foreach (var season in Enum.GetValues<SpecialEventType>())
        {
            Sprites.Compose(
                $"shop_{SpecialEventHandler.GetEventShopTypeName(season)}_icon",
                "event_stall",
                SpecialEventHandler.GetTokenSpriteName(TokenType.Common, season)
            );
        }
    }
}
