namespace tovo.Net;

// What nothing calls now.
public sealed partial class Response
{
    public const int FAIL = 500;
}
