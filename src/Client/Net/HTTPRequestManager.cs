namespace tovo.Net;

/// <summary>Plain web requests, answered on the main thread.</summary>
public sealed partial class HTTPRequestManager : Singleton<HTTPRequestManager>
{
    private static readonly HttpClient Web = new();

    public delegate void OnResponse(string text);

    public static System.Threading.Tasks.Task<byte[]> Download(Uri address) => Web.GetByteArrayAsync(address);

    private static IEnumerator Await(
        System.Threading.Tasks.Task<string> fetch,
        OnResponse? onSuccess,
        OnResponse? onFail
    )
    {
        yield return Wait.Until(() => fetch.IsCompleted);
        if (fetch.IsCompletedSuccessfully)
            onSuccess?.Invoke(fetch.Result);
        else
            onFail?.Invoke(fetch.Exception?.GetBaseException().Message ?? "The request timed out");
    }

    private static async System.Threading.Tasks.Task<string> Fetch(
        HttpMethod method,
        string url,
        HttpContent? content,
        IReadOnlyDictionary<string, string>? headers
    )
    {
        using var request = new HttpRequestMessage(method, url) { Content = content };
        foreach (var (name, value) in headers ?? new Dictionary<string, string>())
            request.Headers.TryAddWithoutValidation(name, value);
        using var reply = await Web.SendAsync(request).ConfigureAwait(false);
        return await reply.EnsureSuccessStatusCode().Content.ReadAsStringAsync().ConfigureAwait(false);
    }
}
