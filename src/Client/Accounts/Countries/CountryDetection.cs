/*
 * Runs a routine that settles on a country code and then publishes its names and flag code. Locate
 * clears the former results, tries the saved code, and asks the geolocation service only if the
 * code is still unknown. LoadData then fills in the rest, and callers wait for done before they
 * read anything. A code that was found is saved for the next run if saveCountryCode is set.
 */
using static tovo.Accounts.CountryData;

namespace tovo.Accounts;

/// <summary>Finds the player's country: the one found before, or else the one that the geolocation service names.</summary>
public sealed class CountryDetection : Component
{
    private const string SavedKey = "CountryCode";
    private const float PatienceSeconds = 8;

    private static readonly Wait Pause = Wait.Seconds(0.2);

    public CountryData countryData { get; } = new();
    public bool autoStart { get; init; }
    public bool saveCountryCode { get; init; }

    public string countryCode { get; private set; } = "";
    public string countryName { get; private set; } = "";
    public string continentName { get; private set; } = "";
    public float lng { get; private set; }
    public float lat { get; private set; }
    public string? flagTexture { get; private set; }
    public string statusMessage { get; private set; } = "";
    public bool done { get; private set; }
    public bool success { get; private set; }

    private bool IsUnknown => countryCode is "" or NoCountry;

    /// <summary>The two capitals that open the text's first closed pair of parentheses, else "XX".</summary>
    public static string ReadReply(string text)
    {
        // An empty pair or one that never closes is passed over: "() (DE)" gives DE. A group that
        // holds anything at all ends the search, so "(n/a) (DE)" gives XX. The check also
        // guarantees that two characters follow the parenthesis, the second perhaps being the
        // closing one.
        for (var open = text.IndexOf('('); open >= 0; open = text.IndexOf('(', open + 1))
            if (EndOfGroup(text, open) > open + 1)
                return text.Substring(open + 1, 2) is [>= 'A' and <= 'Z', >= 'A' and <= 'Z'] code ? code : NoCountry;
        return NoCountry;
    }

    /// <summary>Returns at once: watch <see cref="done"/>.</summary>
    public void LocateNow() => StartRoutine(Locate());

    public IEnumerator Locate() => Locate("", loadSavedData: true);

    public IEnumerator Locate(string useCountryCode, bool loadSavedData = false)
    {
        Log.Information(
            "Locate: {Place:l}, {Saved:l}",
            countryCode == "" ? "Current Location" : countryCode,
            loadSavedData ? "allowed to load saved location" : "ignoring saved data"
        );
        // The table and the flags go by the ISO code, which is GB for the United Kingdom.
        StartFrom(useCountryCode == "UK" ? "GB" : useCountryCode);
        // LoadSavedCountryCode overwrites countryCode as a side effect, so its place before the
        // last test matters. With no code given and FR saved, isSettled is false, yet the code is
        // now FR and the service is not asked.
        var isSettled = loadSavedData && LoadSavedCountryCode() && useCountryCode != "";
        if (!isSettled && IsUnknown)
        {
            yield return GetCountryCodeViaIP();
            if (IsUnknown)
                statusMessage = "Could not determine Location";
        }
        (success, done) = (LoadData(countryCode), true);
        // Only a known code is saved, so after a failed lookup the next run asks the service
        // again.
        if (success && saveCountryCode)
            Preferences.SetString(SavedKey, countryCode);
    }

    public bool LoadSavedCountryCode()
    {
        if (!saveCountryCode || !Preferences.Has(SavedKey))
            return false;
        countryCode = Preferences.GetString(SavedKey);
        return true;
    }

    public bool LoadData(string code)
    {
        countryCode = flagTexture = code;
        (continentName, countryName) = (countryData.GetContinentName(code), countryData.GetCountryName(code));
        // False for an empty code and for XX.
        return !IsUnknown;
    }

    public IEnumerator GetCountryCodeViaIP()
    {
        var (reply, start) = (PhoneServices.Current.Geolocation.Ask(), Clock.Time);
        // Looks every 0.2 seconds and gives up after 8. A reply that is late, failed or cancelled
        // counts as XX, so the routine always ends with some code.
        while (!reply.IsCompleted && Clock.Time - start <= PatienceSeconds)
            yield return Pause;
        if (reply.IsFaulted)
            Log.Warning("Geolocation failed: {Reason:l}", reply.Exception.GetBaseException().Message);
        countryCode = reply.IsCompletedSuccessfully ? ReadReply(reply.Result) : NoCountry;
    }

    protected override void OnCreated()
    {
        if (autoStart)
            LocateNow();
    }

    /// <summary>
    /// Index of the parenthesis that closes the one at open, or -1. Nested pairs are counted: for
    /// "(a(b)c)" from 0 the depth goes 1, 2, 1, 0 and the result is 6.
    /// </summary>
    private static int EndOfGroup(string text, int open)
    {
        for (var (at, depth) = (open, 0); at < text.Length; at++)
        {
            depth += text[at] switch
            {
                '(' => 1,
                ')' => -1,
                _ => 0,
            };
            if (depth == 0)
                return at;
        }
        return -1;
    }

    private void StartFrom(string code)
    {
        (countryCode, flagTexture) = (code, null);
        countryName = continentName = statusMessage = "";
        // Lowering done here keeps a waiting caller from taking an earlier run's result for this
        // one.
        done = success = false;
        if (countryData.GetCountryID(code) is >= 0 and var id)
            (lng, lat) = (countryData.countryInfo[id].lng, countryData.countryInfo[id].lat);
    }
}
