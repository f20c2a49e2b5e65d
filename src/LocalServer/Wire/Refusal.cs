using System.Diagnostics.CodeAnalysis;

namespace Zund.LocalServer;

/// <summary>Ends a request with code 500 and undoes all it did. The message is a term that the client can show.</summary>
public sealed class Refusal(string term) : Exception(term)
{
    public const string InvalidRequest = "ServerInvalidRequest";

    /// <summary>Always throws; the return type only lets it follow <c>?? throw</c>.</summary>
    [DoesNotReturn]
    public static Refusal Refuse(string term) => throw new Refusal(term);

    public static void Require([DoesNotReturnIf(false)] bool condition, string term = InvalidRequest)
    {
        if (!condition)
            Refuse(term);
    }
}
