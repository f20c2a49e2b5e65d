namespace Zund.Services;

/// <param name="Raw">The reply's JSON.</param>
/// <param name="Token">What a log-in was granted.</param>
public sealed record SocialResult(string Raw = "", string? Error = null, SocialToken? Token = null)
{
    public bool Failed => !string.IsNullOrEmpty(Error);
}
