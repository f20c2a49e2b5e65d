using System.Net.Sockets;
using Zund.Protocol;

namespace tovo.Net;

/// <summary>
/// Owns the connection to the game server. Connecting and parsing happen on other threads; what comes of them is
/// applied on the main thread, and only while the connection it belongs to is still the current one.
/// </summary>
public sealed partial class PomeloManager : Singleton<PomeloManager>
{
    private const float AnswerSeconds = 30;

    /// <summary>Stands for the connection in use or being made; replaced whenever that is given up.</summary>
    private object _connection = new();

    /// <summary>The last connection on which the server has let the player in.</summary>
    private PomeloClient? _entered;

    /// <summary>When the log-in under way began, or last got an answer to its call.</summary>
    private DateTime _heardAt;

    /// <summary>First the gate's connection, then the connector's; null while there is none.</summary>
    public PomeloClient? Client { get; private set; }

    public string UserId { get; private set; } = "";

    /// <summary>The server's number for the link of the last log-in; 0 if it gives none.</summary>
    internal long Link { get; private set; }

    /// <summary>Whether the server takes the player's orders: neither the gate nor a connector does that he has yet to enter.</summary>
    internal bool HasEntered => Client != null && Client == _entered;

    /// <summary>From the first call until the player's state has come.</summary>
    public bool IsLoggingIn { get; private set; }

    /// <summary>For how long no answer has been coming in. A slow line may need minutes, but it never stands still.</summary>
    public double SecondsOfSilence =>
        (Clock.UtcNow - (Client?.LastData is { } data && data > _heardAt ? data : _heardAt)).TotalSeconds;

    private static Traffic Network => Traffic.On(Clock.Provider);

    /// <summary>Closes the connection, or abandons the one being made, without reporting it.</summary>
    public void Disconnect()
    {
        CancelInvoke();
        _connection = new();
        Close(Client);
        Client = null;
    }

    public partial void OnSocketConnectionClosed(bool isKicked);

    protected override void OnQuit() => MetricsManager.LogEvent("ON_APPLICATION_QUIT");

    // Not when told to quit: that is when the open pages send their edits.
    protected override void OnDestroyed() => Disconnect();

    /// <summary>Connecting, or an answer of the log-in, takes too long.</summary>
    private partial void GiveUp();

    private void GiveUpIfSilent()
    {
        if (AnswerSeconds - SecondsOfSilence is > 0 and var left)
            Invoke(GiveUpIfSilent, (float)left);
        else
            GiveUp();
    }

    private static void Close(PomeloClient? client)
    {
        client?.ReleaseCallback();
        client?.disconnect();
    }

    private void Connect(string host, int port, Action connected, Action<string> failed)
    {
        Disconnect();
        Invoke(GiveUpIfSilent, AnswerSeconds);
        var connection = _connection;
        MetricsManager.LogEvent("START_CONNECT_POMELO_CLIENT", "host", host.ToUpperInvariant());
        Network.Run(() =>
        {
            try
            {
                var client = new PomeloClient(
                    host,
                    port,
                    kicked => Post(connection, () => Closed(kicked)),
                    Clock.Provider
                );
                client.Connect(_ => MainThread.Post(() => Adopt(client)));
            }
            catch (Exception error) when (error is SocketException or ArgumentException)
            {
                Post(connection, () => failed(error.Message));
            }
        });

        void Adopt(PomeloClient client)
        {
            if (connection != _connection)
            {
                Close(client);
                return;
            }
            (Client, _heardAt) = (client, Clock.UtcNow);
            MetricsManager.LogEvent("END_CONNECT_POMELO_CLIENT", "host", host.ToUpperInvariant());
            connected();
        }

        void Closed(bool kicked)
        {
            if (Client == null && !kicked)
                failed("The connection closed during the handshake");
            else
                OnSocketConnectionClosed(kicked);
        }
    }

    private void Request(string route, JsonObject body, Action<JsonNode> replied)
    {
        var connection = _connection;
        Client?.request(route, body, reply => Post(connection, () => replied(reply)));
    }

    private void Post(object connection, Action action) =>
        MainThread.Post(() =>
        {
            if (connection == _connection)
                action();
        });
}
