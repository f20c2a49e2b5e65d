/*
 * Builds the requests that start a Google quest and collect its reward. Both return the routine
 * from Send, which the caller has to run, and the response arrives through the Response argument.
 */
using System.Globalization;

namespace tovo.Net;

// What nothing calls now.
public partial class RequestManager
{
    public IEnumerator StartGoogleQuest(
        Response response,
        string questId,
        string eventId,
        DateTime startDate,
        DateTime endDate,
        int milestone
    ) =>
        Send(
            "city.googleQuestsHandler.start",
            response,
            new()
            {
                ["startAt"] = DateText(startDate),
                ["finishAt"] = DateText(endDate),
                ["milestone"] = Digits(milestone),
                ["questId"] = questId,
                ["eventId"] = eventId,
            }
        );

    public IEnumerator ClaimGoogleQuestReward(Response response, string questId) =>
        Send("city.googleQuestsHandler.collect", response, new() { ["questId"] = questId });

    /// <summary>
    /// The invariant culture keeps the device's language from changing the separators or the
    /// calendar in what the server reads.
    /// </summary>
    private static string DateText(DateTime date) =>
        date.ToString(Utils.ServerDatePattern, CultureInfo.InvariantCulture);
}
