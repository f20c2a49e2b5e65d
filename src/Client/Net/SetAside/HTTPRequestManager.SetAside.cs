namespace tovo.Net;

// What nothing calls now.
public sealed partial class HTTPRequestManager
{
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
}
