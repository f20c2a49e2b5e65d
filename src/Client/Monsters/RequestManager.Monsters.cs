/*
 * Asks the server for a monster of the given level and reports back through the response callback.
 */
namespace tovo.Net;

public partial class RequestManager
{
    public IEnumerator GetMonster(int level, Response response) =>
        SendBriefly("map.mapHandler.getMonster", response, new() { ["level"] = Digits(level) });
}
