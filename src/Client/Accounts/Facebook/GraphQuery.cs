namespace tovo.Accounts;

/// <summary>Sends Graph queries, and repeats a failed one: twice in all over its life, after which it fails silently.</summary>
public sealed class GraphQuery
{
    private const int maxFailRetry = 2;

    private int currentRetries;

    public void Get(string path, Action<JsonNode> succeeded) =>
        PhoneServices.Current.Social.Graph(
            path,
            HttpMethod.Get,
            result =>
            {
                if (!result.Failed && JsonReading.ParseObject(result.Raw) is { } reply)
                    succeeded(reply);
                else if (currentRetries < maxFailRetry)
                {
                    currentRetries++;
                    Get(path, succeeded);
                }
            }
        );
}
