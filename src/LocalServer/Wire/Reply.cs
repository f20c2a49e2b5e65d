namespace Zund.LocalServer;

/// <summary>A whole reply, for the few routes that need another code or keys beside "msg".</summary>
public sealed record Reply(int Code, object? Members = null)
{
    public const int Success = 200;
    public const int Failure = 500;

    internal static Reply Refused(string term) => new(Failure, new { msg = term });

    internal JsonObject ToJson() => new JsonObject { ["code"] = Code }.Merge(Members);
}
