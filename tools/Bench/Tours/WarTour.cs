/*
 * Shows the bench the march menu, an incoming attack and a rally, each in a sequence of its own
 * and fed with made-up JSON. The rally's two stops belong together: the second cancels what the
 * first has registered.
 */
namespace Zund.Bench;

internal sealed class WarTour : Tour
{
    private const string Attack = """
        {"id":1,"type":1,"time_left":90,"real_time":120,"playerName":"Aldric","playerCoordinates":{"x":211,"y":431},"heroLevel":9,
         "estimatedTroopsNumber":900,"troops":{"1":{"1":400,"2":300},"2":{"3":200}},"researches":{"11":3,"12":2}}
        """;

    protected override Stop[][] Own =>
        [
            [new("MarchMenu", () => UIWindow.Show(Manager.uiWindows.uiMarchMenuPanel))],
            [new("IncomingMarch", ShowAttack)],
            [
                new("Rally", ShowRally),
                new(
                    "RallyEnded",
                    () => Manager.RefreshRally(JsonNode.Parse("""{"cancelled":true,"owner":{"id":9}}"""))
                ),
            ],
        ];

    private static void ShowAttack()
    {
        var window = Manager.uiWindows.incomingMarchDetails;
        window.Require<UIIncomingMarchDetails>().SetIncomingMarch(new(JsonNode.Parse(Attack)));
        UIWindow.Show(window);
    }

    /// <summary>
    /// The owner's id, the key in DefensiveRallies and the id in the RallyEnded stop are all 9;
    /// change them together.
    /// </summary>
    private static void ShowRally()
    {
        var json = JsonNode.Parse(
            """{"minutes":5,"troopsCapacity":9000,"owner":{"id":9,"name":"Aldric","avatarId":104}}"""
        )!;
        // Set at run time from the game's own clock, so the start lies five minutes ahead, in step
        // with "minutes", whenever the tour runs.
        json["startAt"] = $"{Game.Instance.CurrentUtcTime.AddMinutes(5):yyyy-MM-dd'T'HH:mm:ss.fff'Z'}";
        // The assignment's value is passed on, so the window shows the very object that the
        // dictionary holds.
        Scripts.uiRally.OpenRallyDetails(Game.Instance.DefensiveRallies[9] = new(json));
    }
}
