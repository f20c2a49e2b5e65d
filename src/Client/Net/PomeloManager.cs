using Zund.Protocol;

namespace tovo.Net;

/// <summary>Owns the connection to the game server.</summary>
public sealed class PomeloManager : Singleton<PomeloManager>
{
    public PomeloClient? Client { get; private set; }
    public string UserId { get; private set; } = "";
}
