using Zund.Protocol;

namespace tovo.Net;

/// <summary>Lets a message sent by name make a connection beat out of turn.</summary>
public sealed class HeartBeatHelperGO : Component
{
    public static PomeloClient? protocol { get; set; }

    public void ReceiveHeartbeat() => protocol?.SendHeartbeat();
}
