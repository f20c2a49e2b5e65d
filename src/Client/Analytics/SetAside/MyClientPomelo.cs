/*
 * Shows a Connect and a Send Message button above a running log. Connect opens a client to itsURL
 * and itsPort inside a Traffic action, and the replies come back through Append. Both values are
 * read at each press, so a change takes effect on the next connection.
 */
using System.Net.Sockets;
using Zund.Protocol;

namespace tovo.Metrics;

/// <summary>A panel for trying a server's socket by hand.</summary>
public sealed class MyClientPomelo : View
{
    private Label _log = null!;
    /// <summary>
    /// Volatile because the Traffic action assigns it while SendMessage and OnDestroyed read it.
    /// </summary>
    private volatile PomeloClient? itsClient;

    public string itsURL { get; set; } = ZundEnvironment.Instance.BuildServer;
    public int itsPort { get; set; } = ZundEnvironment.Instance.GatePort;
    public string itsLogString => _log.Text;

    protected override Node Build() =>
        Theme.Page(
            null,
            Theme.Buttons(ActionButton("Connect", Connect), ActionButton("Send Message", SendMessage)),
            Theme.List(_log = Theme.Body().Plain())
        );

    protected override void OnDestroyed() => itsClient?.disconnect();

    private static Button ActionButton(string text, Action onClick) =>
        Theme.Button(Theme.ButtonText().Do(caption => caption.Text = text).Node, onClick);

    private void Connect() =>
        Traffic
            .On(Clock.Provider)
            .Run(() =>
            {
                try
                {
                    // The previous client is closed first, so that pressing Connect again does not
                    // leave its connection open.
                    itsClient?.disconnect();
                    itsClient = new PomeloClient(itsURL, itsPort, closed: null, Clock.Provider);
                    itsClient.Connect(reply => Append("Connection Established: " + reply.ToJsonString()));
                }
                catch (SocketException error)
                {
                    Append(error.Message);
                }
            });

    /// <summary>
    /// Does nothing until Connect has created a client.
    /// </summary>
    private void SendMessage() =>
        itsClient?.request(
            "connector.entryHandler.entry",
            new JsonObject { ["msg"] = "Hello World!" },
            reply => Append("Message Received: " + reply.ToJsonString())
        );

    /// <summary>
    /// Replies and errors do not come from the interface's own code, so the label is changed in a
    /// main-thread post.
    /// </summary>
    private void Append(string line) => MainThread.Post(() => _log.Text += line + "\n");
}
