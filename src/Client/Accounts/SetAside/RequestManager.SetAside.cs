/*
 * Builds two requests, a new player name and the choice of a Google Play account, each with its
 * argument under the key sent to the handler.
 */
namespace tovo.Net;

// What nothing calls now.
public partial class RequestManager
{
    public IEnumerator SetUserName(string name, Response response) =>
        Send("city.cityHandler.changePlayerName", response, new() { ["name"] = name });

    public IEnumerator ChooseGooglePlayLinkAccount(Response response, string selectedAccountId) =>
        SendNow("city.googlePlayHandler.selectAccount", response, new() { ["account"] = selectedAccountId });
}
