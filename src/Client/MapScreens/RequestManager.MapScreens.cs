/*
 * Names the server calls that read a kingdom's wonder titles and assign one to a user, packs their
 * IDs by key and leaves the transfer to Fetch and Send.
 */
namespace tovo.Net;

public partial class RequestManager
{
    public IEnumerator RequestGetWonderTitles(string kingdomId, Response response) =>
        Fetch("city.wonderHandler.getTitles", response, new() { ["kingdomId"] = kingdomId });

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
