/*
 * Sends GET and form POST requests and hands the outcome to one of two callbacks. Fetch does the
 * work as a task, while Await watches that task from a routine, so the callbacks run in the
 * routine and not on the thread that finished the request.
 */
namespace tovo.Net;

// What nothing calls now.
public sealed partial class HTTPRequestManager
{
    public delegate void OnResponse(string text);

    public void GET(
        string url,
        IReadOnlyDictionary<string, string>? headerInfo,
        OnResponse? onSuccess,
        OnResponse? onFail
    ) => StartRoutine(Await(Fetch(HttpMethod.Get, url, null, headerInfo), onSuccess, onFail));

    public void POST(
        string url,
        IReadOnlyDictionary<string, string> form,
        IReadOnlyDictionary<string, string>? headerInfo,
        OnResponse? onSuccess,
        OnResponse? onFail
    ) =>
        StartRoutine(
            Await(Fetch(HttpMethod.Post, url, new FormUrlEncodedContent(form), headerInfo), onSuccess, onFail)
        );

    private static IEnumerator Await(
        System.Threading.Tasks.Task<string> fetch,
        OnResponse? onSuccess,
        OnResponse? onFail
    )
    {
        // IsCompleted is also true for a failed or cancelled task, so the wait ends then too. A
        // cancelled task has no Exception, which is when the timeout text is used.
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
        // A status outside 200 to 299 throws here, which ends the task as failed and so reaches
        // onFail.
        return await reply.EnsureSuccessStatusCode().Content.ReadAsStringAsync().ConfigureAwait(false);
    }
}
