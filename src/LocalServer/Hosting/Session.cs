using Zund.Protocol;

namespace Zund.LocalServer;

/// <summary>What the server knows of one connection.</summary>
internal sealed class Session(ServerConnection connection)
{
    public ServerConnection Connection { get; } = connection;

    /// <summary>0 until the entry succeeds. Each entry starts with nothing followed.</summary>
    public int PlayerId
    {
        get;
        set => (field, Feed, Connection.HasLoggedIn) = (value, new Feed(Connection), value != 0);
    }

    /// <summary>Stands for who has not logged in. What remembers him keeps no dead connection in memory.</summary>
    public object Stranger { get; } = new();

    /// <summary>The key of the device that entered.</summary>
    public string Device { get; set; } = "";

    /// <summary>The number of the log-in.</summary>
    public long Link { get; set; }

    /// <summary>Set by the init request: before it the client has bound no push handlers.</summary>
    public bool Listening { get; set; }

    /// <summary>What each mirror last told this client.</summary>
    public Dictionary<Registry.Mirrored, string> Mirrored { get; } = [];
    public Feed Feed { get; private set; } = new(connection);

    /// <summary>The English name of the language of the client's system.</summary>
    public string SystemLanguage { get; set; } = "";
}
