/*
 * Keeps the bonus and the expiry of a rune as its JSON tells them. The base constructor calls
 * ConstructResource, and later updates run it again, with the current bonus values as fallbacks;
 * an expiry that is not mentioned stays too.
 */
using System.Globalization;

namespace tovo.Map;

/// <summary>A rune on the map, which players know as a chest that gives a timed bonus.</summary>
public class RuneCacheResource(JsonNode? details) : MapCacheResource(details)
{
    public BonusType Bonus { get; set; }

    /// <summary>In percent.</summary>
    public int BonusValue { get; set; }
    public int BonusDurationSeconds { get; set; }

    /// <summary>In UTC.</summary>
    public DateTime RuneExpireAt { get; set; }

    public override void ConstructResource(JsonNode? details)
    {
        base.ConstructResource(details);
        Bonus = (BonusType)details.Int("bonus", (int)Bonus);
        BonusValue = details.Int("bonusValue", BonusValue);
        BonusDurationSeconds = details.Int("bonusDuration", BonusDurationSeconds);
        if (details.Has("removeAt"))
            RuneExpireAt = ParseDate(details.Text("removeAt"));
    }

    public override string GetResourceName_Localized() => Localization.Get("WorldMapChestTitle");

    /// <summary>
    /// Parses independently of the device's culture. A time without an offset is taken as UTC and
    /// one with an offset is converted, so 12:00+02:00 becomes 10:00. Unreadable text gives
    /// DateTime.MinValue instead of an exception.
    /// </summary>
    private static DateTime ParseDate(string text) =>
        DateTime.TryParse(
            text,
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var date
        )
            ? date
            : DateTime.MinValue;
}
