/*
 * Carries a log-in through its chain of requests, each reply handler starting the next step.
 * InitGame resets the state and connects to the gate, whose reply yields the configuration and the
 * connector's address; the connector's reply then says whether the player is let in. Results go
 * out through the reactive properties, and GetGameData has to be called separately to fetch the
 * state that ends the log-in. Failures meet in GiveUp, which acts only during the first load. The
 * login parameters outlive a failed attempt until the connector has answered.
 */
using ResponseCode = tovo.Net.RequestManager.ResponseCode;

namespace tovo.Net;

// The log-in: ask the gate for a connector and the configuration, enter the connector, fetch the player's state.
public sealed partial class PomeloManager
{
    /// <summary>
    /// Counts retries after the first attempt, so 21 connections are tried, with 2 s before each
    /// retry.
    /// </summary>
    private const int MaxGateRetries = 20;
    private const float GateRetrySeconds = 2;
    private const string Platform = "android";
    private const string ClientIdKey = "newUid";

    private readonly ConfigCache _cache = new(Device.DataFolder);
    private LoginParams? _loginParams;
    /// <summary>
    /// The id read from the cache for the current log-in. It goes to the gate and again to
    /// initGame.
    /// </summary>
    private string _configIdValue = ConfigCache.NoId;
    private int _gateRetries;

    // Nodes compare by reference, so every log-in's results notify even when they read the same as the last.
    public ReactiveProperty<JsonNode?> GateData { get; } = new();
    public ReactiveProperty<JsonNode?> ConfigData { get; } = new();
    public ReactiveProperty<JsonNode?> UserData { get; } = new();
    public ReactiveProperty<JsonNode?> InitData { get; } = new();
    public ReactiveProperty<JsonNode?> PostInitData { get; } = new();

    private static DeviceInfo Device => PhoneServices.Current.Device;
    private static ZundEnvironment Settings => ZundEnvironment.Instance;

    /// <summary>Made once for each installation, and for each remote server that it visits.</summary>
    internal static string ClientId
    {
        get
        {
            var store = new SecurePreferences(Settings.PreferencesKey);
            // If the secure store lacks the id but the plain preferences hold that key, a value
            // exists that cannot be read. That is logged, and a new id takes its place.
            if (!store.Has(ClientIdKey))
            {
                if (Preferences.Has(ClientIdKey))
                    Log.Error(
                        "The player's id in the preferences is damaged, so other servers take him for a newcomer"
                    );
                store.SetString(ClientIdKey, Utils.GenerateUniqueCode());
                Preferences.Save();
            }
            return store.GetString(ClientIdKey);
        }
    }

    /// <summary>Starts a log-in from the gate, closing whatever connection there is.</summary>
    /// <param name="loginParams">Without one, a block that the server has not answered yet is sent again.</param>
    public void InitGame(LoginParams? loginParams = null)
    {
        // Parameters from an unanswered attempt are kept when the caller passes none. GateData is
        // not cleared below, as RestoreLink needs the last connector's address.
        _loginParams = loginParams ?? _loginParams;
        (_gateRetries, IsLoggingIn, _heardAt) = (0, true, Clock.UtcNow);
        // A subscriber that comes late must not be handed the results of a log-in that was given up.
        ConfigData.Value = UserData.Value = InitData.Value = PostInitData.Value = null;
        ConnectToGate();
    }

    /// <summary>Connects again to the last log-in's connector if that link has broken, but does not enter it.</summary>
    public IEnumerator RestoreLink()
    {
        // Nothing to do while the link is open, and nowhere to connect before a gate has replied.
        if (Client is { IsOpen: true } || GateData.Value is not { } gate)
            yield break;
        var isDone = false;
        // Success and failure both just end the wait, so a caller has to look at the connection
        // afterwards to know which it was.
        Connect(gate.Text("host"), gate.Int("port"), () => isDone = true, _ => isDone = true);
        // This is no log-in, which would be offered again.
        CancelInvoke(GiveUpIfSilent);
        // Gives up waiting after AnswerSeconds even if neither callback has come.
        for (var askedAt = Clock.UtcNow; !isDone && (Clock.UtcNow - askedAt).TotalSeconds < AnswerSeconds; )
            yield return null;
    }

    public partial void OnSocketConnectionClosed(bool isKicked)
    {
        Client = null;
        NetworkConnectionManager.Instance.HasBeenServerKicked = isKicked;
    }

    /// <summary>Asks for the player's state, once the pushes are bound.</summary>
    public void GetGameData()
    {
        // Both requests go out without waiting for each other. Only the reply to this first one
        // ends the log-in.
        GetServerData("city.cityHandler.initGame", new() { ["configMd5"] = _configIdValue }, InitData);
        GetServerData("city.cityHandler.postInitGame", [], PostInitData);
    }

    private static ResponseCode CodeOf(JsonNode reply) => (ResponseCode)reply.Int("code");

    private static void Report(string message) =>
        GameManager.LogException(new InvalidOperationException("[POMELO] Error " + message));

    private static string Describe(string step, JsonNode reply) =>
        reply.Has("code") ? $"{step}. Response code: {CodeOf(reply)}" : $"{step} - Message: {reply.ToJsonString()}";

    private void Fail(string message)
    {
        Report(message);
        GiveUp();
    }

    /// <summary>A later log-in is started over by the loader's time-out. The first has none, so the player is asked.</summary>
    private partial void GiveUp()
    {
        // With a native dialog already up, a second question would be stacked on it, so nothing is
        // done.
        if (!StartSceneManager.IsFirstLoad || NativeDialog.Current != null)
            return;
        // The failed attempt's connection is closed before the player is asked, as he may take any
        // length of time to answer.
        Disconnect();
        NetworkConnectionManager.Instance.OfferAnotherLogIn();
    }

    private void ConnectToGate() =>
        Connect(Settings.BuildServer, Settings.GatePort, ReadCacheAndQueryGate, _ => RetryGate());

    private void RetryGate()
    {
        MetricsManager.LogEvent("GATE_CONNECT_ERROR_RETRY_" + _gateRetries);
        // The count is tested before it is raised: failures at counts 0 to 19 each schedule a
        // retry, and the one at 20 gives up.
        if (_gateRetries >= MaxGateRetries)
        {
            GiveUp();
            return;
        }
        _gateRetries++;
        Invoke(ConnectToGate, GateRetrySeconds);
    }

    private void ReadCacheAndQueryGate()
    {
        // The gate was reached, so a later failure to connect gets the full number of retries.
        _gateRetries = 0;
        MetricsManager.LogEvent("START_QUERY_GATE");
        // Taken before the cache is read in the background, because the field may hold another
        // connection by the time the read ends. Post is handed the one this read belongs to.
        var connection = _connection;
        Network.Run(() =>
        {
            var (id, config) = _cache.Read();
            Post(connection, () => QueryGate(id, config));
        });
    }

    private void QueryGate(string configId, JsonNode? cachedConfig)
    {
        _configIdValue = configId;
        var query = new JsonObject
        {
            ["clientVersion"] = Settings.ZundVersionName,
            ["uid"] = Device.UniqueIdentifier,
            ["newUid"] = ClientId,
            ["platformName"] = Platform,
            ["bundleID"] = Device.BundleId,
            // Only we know where a tunnel begins.
            ["host"] = Settings.BuildServer,
            ["port"] = Settings.GatePort,
        };
        // Without a cached configuration's id the field is left out altogether, not sent empty.
        if (configId != "")
            query["configId"] = configId;
        Request("gate.gateHandler.queryEntry", query, reply => OnGateReply(reply, cachedConfig));
    }

    private void OnGateReply(JsonNode reply, JsonNode? cachedConfig)
    {
        switch (CodeOf(reply))
        {
            case ResponseCode.Success:
                // Releases the scenes and takes down a maintenance screen left from an earlier
                // attempt, before the configuration is published.
                StartSceneManager.Instance.StartMainScene();
                PassGate(reply, cachedConfig);
                return;
            case ResponseCode.NoServerAvailable or ResponseCode.Maintenance:
                StartSceneManager.Instance.ShowMaintenanceScreen();
                break;
            case ResponseCode.OutdatedClient:
                StartSceneManager.Instance.GoUpdateAppNativePopup();
                break;
            default:
                Fail(Describe("QueryGate", reply));
                return;
        }
        // Reached for maintenance, no server and an outdated client, where the player already has
        // a screen or prompt. The silence timer would otherwise offer him another log-in on top of
        // it.
        CancelInvoke(GiveUpIfSilent);
        Report(Describe("QueryGate", reply));
    }

    private void PassGate(JsonNode reply, JsonNode? cachedConfig)
    {
        // A configuration in the reply replaces the cached one. If the reply has none, the cached
        // one is put into it, so readers of GateData find a configuration there either way.
        if (reply.GetValue("config") is { } config)
            _cache.Write(reply.Text("configId"), config);
        else if (cachedConfig != null)
            reply["config"] = cachedConfig;
        else
        {
            Fail("QueryGate - no configuration was sent and none is cached");
            return;
        }
        MetricsManager.LogEvent("END_QUERY_GATE");
        // The gate's reply is published before the configuration, so ConfigData's subscribers can
        // already read the matching GateData.
        GateData.Value = reply;
        ConfigData.Value = reply["config"];
        // A reply lacking either part of the address ends the chain here, with no connection to a
        // connector.
        if (reply.Has("host") && reply.Has("port"))
            Connect(reply.Text("host"), reply.Int("port"), EnterConnector, OnConnectorUnreachable);
    }

    private void OnConnectorUnreachable(string error)
    {
        MetricsManager.LogEvent("CONNECT_POMELO_CLIENT_ERROR", "message", error);
        GiveUp();
    }

    private void EnterConnector()
    {
        MetricsManager.LogEvent("START_CONNECTOR_ENTRY");
        var entry = new JsonObject
        {
            ["newUid"] = ClientId,
            ["appsFlyerUid"] = PhoneServices.Current.Attribution.DeviceId,
            ["deviceUniqueIdentifier"] = Device.UniqueIdentifier,
            ["systemLanguage"] = Device.SystemLanguage,
            ["clientVersion"] = Settings.ZundVersionName,
            ["platformName"] = Platform,
        };
        // Without parameters the entry identifies the player by ClientId and the device's id
        // alone, and the type is recorded as None.
        _loginParams?.WriteTo(entry);
        RequestManager.Instance.loginType = _loginParams?.Type ?? LoginType.None;
        var push = FirebaseManager.Instance;
        // The pattern also fails on a missing manager, so the token is sent only when Firebase has
        // finished and there is one.
        if (push is { FirebaseFinished: true, Token: not "" })
            entry["pushNotificationId"] = push.Token;
        if (push is { FirebaseFinished: true, PushMessage: not "" })
            entry["windowLocationHref"] = push.PushMessage;
        Request("connector.entryHandler.entry", entry, OnConnectorReply);
    }

    private void OnConnectorReply(JsonNode reply)
    {
        // Any answer uses the parameters up, even a refusal, so the next log-in does not send them
        // again.
        _loginParams = null;
        // A player who is unknown, signed out or banned is still a valid answer, and is passed on
        // through UserData. Other codes count as a failed log-in.
        if (
            CodeOf(reply)
            is not (
                ResponseCode.Success
                or ResponseCode.UserNotFound
                or ResponseCode.UserIsSignedOut
                or ResponseCode.UserBanned
            )
        )
        {
            Fail(Describe("ConnectorEntry", reply));
            return;
        }
        RequestManager.Instance.isLoggedIn = CodeOf(reply) == ResponseCode.Success;
        // With the player not let in, silence is to be expected from here on and must not set off
        // GiveUp.
        if (CodeOf(reply) != ResponseCode.Success)
            CancelInvoke(GiveUpIfSilent);
        FirebaseManager.Instance.ResetPushMessageData();
        UserId = reply.GetValue("msg").GetValue("user").Text("id");
        Link = reply.GetValue("msg").Long("link");
        // Marks this connection as entered. RestoreLink connects without coming through here.
        _entered = Client;
        if (RequestManager.Instance.isLoggedIn && Client is { } client)
            LostOrders.Ask(client, UserId);
        MetricsManager.LogEvent("END_CONNECTOR_ENTRY");
        AppsFlyerManager.Instance.InitAppsFlyer();
        // Published last, so that subscribers find the user id, the link and isLoggedIn already
        // set.
        UserData.Value = reply;
    }

    private void GetServerData(string route, JsonObject body, ReactiveProperty<JsonNode?> result)
    {
        // Noted before sending, so that the time the answer took can be made up for in the data.
        var askedAt = Clock.UtcNow;
        Request(
            route,
            body,
            reply =>
            {
                // A reply without a code or a message is reported whole. One with both but a code
                // other than Success is reported with its message as text.
                if (!reply.Has("code") || reply.GetValue("msg") is not { } message)
                    Fail($"GetServerData with route {route} . Message: {reply.ToJsonString()}");
                else if (CodeOf(reply) != ResponseCode.Success)
                    Fail($"GetServerData with route {route} . Response code: {CodeOf(reply)}. {message.AsText()}");
                else
                {
                    // A slow line may have taken minutes to bring it, or the machine has slept.
                    message.RunOnSince(askedAt);
                    // Compares the property objects. The initGame reply makes the right side false
                    // and ends the log-in; the postInitGame reply makes it true and leaves the
                    // flag as it was. It comes before the value is published, so subscribers see
                    // the log-in as over.
                    IsLoggingIn &= result != InitData;
                    result.Value = message;
                }
            }
        );
    }
}
