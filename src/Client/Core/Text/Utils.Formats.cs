using System.Globalization;

namespace tovo.Core;

/// <summary>How amounts, durations and dates are shown (as the game's language writes them), and small shared helpers.</summary>
public static partial class Utils
{
    /// <summary>The form of every date that the server sends or takes.</summary>
    public const string ServerDatePattern = "yyyy-MM-dd'T'HH:mm:ss.fff'Z'";

    private static readonly (long From, double Divisor, int Decimals, string Pattern)[] CompactForms =
    [
        (100_000_000_000, 1e9, 1, "0.#B"),
        (1_000_000_000, 1e9, 2, "0.##B"),
        (100_000_000, 1e6, 1, "0.#M"),
        (1_000_000, 1e6, 2, "0.##M"),
        (100_000, 1e3, 1, "0.#k"),
        (1_001, 1e3, 2, "0.##k"),
    ];

    /// <summary>The server's current time.</summary>
    public static DateTime ServerNow => Game.Instance.CurrentUtcTime;

    public static string FormatNumber(long num) => num.ToString("n0", Localization.Culture);

    public static string FormatNumber(ulong num) => num.ToString("n0", Localization.Culture);

    /// <summary>How many of a thing, beside its name: "x1,200".</summary>
    public static string FormatCount(long count) => $"x{FormatNumber(count)}";

    /// <summary>"Pumpkin x1,200".</summary>
    public static string NameCount(string? name, long count) => $"{name} {FormatCount(count)}";

    /// <summary>"1,200 Gold".</summary>
    public static string FormatGold(long gold) => ResourcesTypes.NameAmount(ResourcesTypes.GOLDKVK, FormatNumber(gold));

    public static string FormatNumber(float num) => FormatNumberDecimal(num, 0);

    // The pattern alone would round an exact half to the even neighbour.
    public static string FormatNumberDecimal(float num, uint decimals) =>
        Math.Round((double)num, (int)Math.Min(decimals, 15), MidpointRounding.AwayFromZero)
            .ToString("n" + decimals, Localization.Culture);

    /// <summary>A bonus with as many decimals as it has: "2.5%".</summary>
    public static string FormatPercent(float percent) => WithPercent(percent.ToString("G7", Localization.Culture));

    /// <summary>Puts the sign where the language wants it.</summary>
    public static string WithPercent(string number) => string.Format(Localization.Info.Percent, number);

    public static string FormatNumberKilo(long num)
    {
        foreach (var (from, divisor, decimals, pattern) in CompactForms)
        {
            if (num < from)
                continue;
            var scale = Math.Pow(10, decimals);
            return (Math.Round(num / divisor * scale) / scale).ToString(pattern, Localization.Culture);
        }
        return num.ToString("#,0", Localization.Culture);
    }

    public static string FormatNumberKilo(ulong num) => FormatNumberKilo(checked((long)num));

    /// <summary>A clock form that grows hours and days as it needs them.</summary>
    public static string FormatTime(float fTime)
    {
        var time = WholeSeconds(fTime);
        return time.TotalSeconds switch
        {
            >= Constants.DAY_DURATION => $"{time.Days:D2}d {FormatTimeHours(fTime)}",
            >= Constants.HOUR_DURATION => FormatTimeHours(fTime),
            _ => $"{time.Minutes:D2}:{time.Seconds:D2}",
        };
    }

    public static string FormatTimeHours(float fTime)
    {
        var time = WholeSeconds(fTime);
        return $"{time.Hours:D2}:{time.Minutes:D2}:{time.Seconds:D2}";
    }

    public static string FormatTimeFriendly(float timeInSeconds)
    {
        var (amount, term, _) = RoundUp(timeInSeconds);
        return FormatQuantity(amount, term);
    }

    /// <summary>A number with its unit, which Chinese and Japanese write without a space, and French never parts.</summary>
    public static string FormatQuantity(int amount, string unitTerm) =>
        amount + Localization.Info.UnitGap + Localization.Get(unitTerm);

    /// <summary>"Level 3", or with a text such as "3/10" in the number's place.</summary>
    public static string FormatLevel(object? level) => Localization.Get("LevelNumber", ("LEVEL", level ?? ""));

    /// <summary>"Walls Level 5".</summary>
    public static string AtLevel(string? name, int level) =>
        Localization.Get("NameAtLevel", ("NAME", name), ("LEVEL", level));

    /// <summary>A unit's name within a sentence, where only German writes it with a capital.</summary>
    public static string InSentence(this string unit) =>
        Localization.Info.CapitalisesNouns ? unit : unit.ToLower(Localization.Culture);

    /// <summary>A server date in UTC, or nothing for any other text.</summary>
    public static DateTime? GetDateValue(object? data) =>
        DateTime.TryParseExact(
            ConvertJson.ToString(data),
            ServerDatePattern,
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var date
        )
            ? date
            : null;

    public static DateTime FromUnixTime(long unixTime) => DateTime.UnixEpoch.AddSeconds(unixTime);

    /// <summary>Seconds until a Unix time on the server's clock; negative once it has passed.</summary>
    public static int GetRemainingTime(int finishAt) => finishAt - (int)(ServerNow - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Seconds until a date on the server's clock; 0 once it has passed.</summary>
    public static uint GetTimeLeft(DateTime ExpireAt) =>
        uint.CreateSaturating((float)(ExpireAt - ServerNow).TotalSeconds);

    public static string FormatTimeToLocalFromString(string? str) => FormatDate(ParseOrNow(str));

    public static string FormatTimeToUniversalFromString(string? str) => FormatDate(ParseOrNow(str).ToUniversalTime());

    public static string FormatDate(DateTime date) => date.ToString(Localization.Info.DayAndTime, Localization.Culture);

    private static DateTime ParseOrNow(string? text) =>
        DateTime.TryParse(text, out var date) ? date : Clock.UtcNow.ToLocalTime();

    private static TimeSpan WholeSeconds(float seconds) => TimeSpan.FromSeconds(ConvertJson.ToInt32(seconds));

    private static (int Amount, string Term, char Letter) RoundUp(float seconds)
    {
        var time = WholeSeconds(seconds - 1);
        return seconds switch
        {
            > Constants.DAY_DURATION => (time.Days + 1, "Days", 'D'),
            > Constants.HOUR_DURATION => (time.Hours + 1, "Hours", 'H'),
            >= Constants.MINUTE_DURATION => (time.Minutes + 1, time.Minutes == 0 ? "Minute" : "Minutes", 'M'),
            _ => (time.Minutes, "Minute", 'M'),
        };
    }
}
