namespace tovo.Net;

/// <summary>Plain web requests, answered on the main thread.</summary>
public sealed partial class HTTPRequestManager : Singleton<HTTPRequestManager>
{
    private static readonly HttpClient Web = new();

    public static System.Threading.Tasks.Task<byte[]> Download(Uri address) => Web.GetByteArrayAsync(address);
}
