using System.Security.Cryptography;
using System.Text;

namespace Zund.Protocol;

/// <summary>A configuration's id follows from its content, so no server can leave its own under another's id.</summary>
public static class ConfigSeal
{
    private const int Length = 32;

    public static string Of(JsonNode config) => Of(Encoding.UTF8.GetBytes(config.ToJsonString()));

    /// <param name="text">As the default writer writes it: in ASCII and without blanks.</param>
    public static string Of(ReadOnlySpan<byte> text) => Convert.ToHexStringLower(SHA256.HashData(text))[..Length];
}
