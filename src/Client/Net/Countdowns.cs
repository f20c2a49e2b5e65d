namespace tovo.Net;

/// <summary>
/// The server says how many seconds a thing has left. What it says may wait for the main thread, above all while the app
/// is paused, but the thing runs on.
/// </summary>
internal static class Countdowns
{
    private const string Waited = "waited";

    private static readonly string[] Keys = ["time_left", "timeLeft"];

    /// <summary>Amounts that change at a steady pace from the moment at which they were told.</summary>
    private static readonly string[] Amounts = ["current_amount", "amountLeft"];

    /// <summary>When the server told of the amount in a record, on the device's clock.</summary>
    public static DateTime ToldAt(this JsonNode? record) => Clock.UtcNow.AddSeconds(-record.Int(Waited));

    /// <summary>
    /// Takes the time since the message arrived off every countdown in it. Never down to 0, which says that the thing is
    /// over: only the server knows that, as an army may be fighting where it arrived.
    /// </summary>
    public static void RunOnSince(this JsonNode? message, DateTime arrivedAt)
    {
        if ((int)(Clock.UtcNow - arrivedAt).TotalSeconds is > 0 and var waited)
            RunOn(message, waited);
    }

    private static void RunOn(JsonNode? json, int waited)
    {
        foreach (var key in Keys)
            if (json.Int(key) is > 0 and var left)
                json![key] = Math.Max(1, left - waited);
        if (Amounts.Any(key => json.Has(key)))
            json![Waited] = waited;
        foreach (var child in json.Children())
            RunOn(child, waited);
    }
}
