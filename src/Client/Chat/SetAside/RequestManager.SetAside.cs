/*
 * Asks the server to use a chat bubble, whose id travels as itemId.
 */
namespace tovo.Net;

// What nothing calls now.
public partial class RequestManager
{
    public IEnumerator UseVanityChatBubble(int bubbleId, Response response) =>
        Send("city.cityHandler.useVanityChatBubble", response, new() { ["itemId"] = bubbleId });
}
