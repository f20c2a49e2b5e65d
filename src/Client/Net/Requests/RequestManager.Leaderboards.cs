/*
 * Asks for rankings and handles the titles of a wonder. Most methods differ only in their route
 * and send an empty body, because the route itself names the ranking. What comes back is not
 * parsed here: the caller reads it from Response.Message after checking Succeeded.
 */
namespace tovo.Net;

// Leaderboards and wonder titles.
public partial class RequestManager
{
    public IEnumerator RequestLeaderboardsLeaders(Response response) =>
        Send("city.leaderboardHandler.getLeaderboards", response);

    /// <summary>
    /// The name travels under the key "type", and picks the board within one shared route.
    /// </summary>
    public IEnumerator RequestLeaderboard(string name, Response response) =>
        Send("city.leaderboardHandler.getLeaderboard", response, new() { ["type"] = name });

    public IEnumerator RequestPlayersByPower(Response response) =>
        Send("city.leaderboardHandler.getPlayersByPower", response);

    public IEnumerator RequestAlliancesByPower(Response response) =>
        Send("city.leaderboardHandler.getAlliancesByPower", response);

    public IEnumerator RequestPlayersByResourcesGathered(Response response) =>
        Send("city.leaderboardHandler.getPlayersByResourcesGathered", response);

    public IEnumerator RequestAlliancesByResourcesGathered(Response response) =>
        Send("city.leaderboardHandler.getAlliancesByResourcesGathered", response);

    public IEnumerator RequestPlayersByTroopsKilled(Response response) =>
        Send("city.leaderboardHandler.getPlayersByTroopsKilled", response);

    public IEnumerator RequestAlliancesByTroopsKilled(Response response) =>
        Send("city.leaderboardHandler.getAlliancesByTroopsKilled", response);

    public IEnumerator RequestGetWonderTitles(string kingdomId, Response response) =>
        Send("city.wonderHandler.getTitles", response, new() { ["kingdomId"] = kingdomId });

    /// <summary>
    /// Three ints in a row, so a swapped kingdom, user or title still compiles. They go as JSON
    /// numbers, while RequestGetWonderTitles sends its kingdomId as text.
    /// </summary>
    public IEnumerator AssignWonderTitle(int kingdomId, int userId, int titleId, Response response) =>
        Send(
            "city.wonderHandler.assignTitle",
            response,
            new()
            {
                ["kingdomId"] = kingdomId,
                ["userId"] = userId,
                ["titleId"] = titleId,
            }
        );
}
