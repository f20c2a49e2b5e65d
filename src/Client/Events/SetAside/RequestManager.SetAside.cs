/*
 * Fetches the boards of alliances and players by resources gathered, troops killed or power. Each
 * method takes only a Response, so it can be passed as a method group, as GameManager does with
 * the two requests by power; a further parameter would break those calls.
 */
namespace tovo.Net;

// What nothing calls now.
public partial class RequestManager
{
    public IEnumerator RequestAlliancesByResourcesGathered(Response response) =>
        Fetch("city.leaderboardHandler.getAlliancesByResourcesGathered", response);

    public IEnumerator RequestAlliancesByTroopsKilled(Response response) =>
        Fetch("city.leaderboardHandler.getAlliancesByTroopsKilled", response);

    public IEnumerator RequestPlayersByResourcesGathered(Response response) =>
        Fetch("city.leaderboardHandler.getPlayersByResourcesGathered", response);

    public IEnumerator RequestPlayersByTroopsKilled(Response response) =>
        Fetch("city.leaderboardHandler.getPlayersByTroopsKilled", response);

    public IEnumerator RequestPlayersByPower(Response response) =>
        Fetch("city.leaderboardHandler.getPlayersByPower", response);

    public IEnumerator RequestAlliancesByPower(Response response) =>
        Fetch("city.leaderboardHandler.getAlliancesByPower", response);
}
