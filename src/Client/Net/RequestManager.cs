using System.Globalization;
using Zund.Protocol;

namespace tovo.Net;

/// <summary>
/// One operation for each server route. An operation is a step sequence that sends its request and ends once the
/// caller's <see cref="Response"/> is filled, or with code 0 when the link is or goes down.
/// </summary>
public partial class RequestManager
{
    private const float BriefWaitSeconds = 6;
    private const float BriefWaitStep = 0.1f;

    public enum ResponseCode
    {
        Error = 0,
        Success = 200,
        Fail = 500,
        TokenInvalid = 1001,
        TokenExpired = 1002,
        UserNotFound = 1003,
        UserIsSignedOut = 1004,
        UserBanned = 1005,
        NoServerAvailable = 2001,
        Maintenance = 2002,
        OutdatedClient = 2003,
        ChannelCantCreate = 3001,
        ChannelDoesntExist = 3002,
        UnknownConnector = 3003,
        UserNotOnline = 3004,
    }

    public static RequestManager Instance { get; } = new();

    /// <summary>How many requests this process has made.</summary>
    internal static int Sent { get; private set; }

    /// <summary>Numbers orders that found no link, above all that a link gives.</summary>
    private static ulong _lastUnsent = 1UL << 40;

    private static bool HasPlayer => PomeloManager.HasInstance && PomeloManager.Instance.UserId != "";

    private static PushBacklog? Pushes => GameManager.HasInstance ? GameManager.Instance.Pushes : null;

    public PomeloClient? m_PomeloClient => PomeloManager.HasInstance ? PomeloManager.Instance.Client : null;

    /// <summary>Binds a push handler, which runs on the receiving thread, to the current connection only.</summary>
    public void On(string eventName, Action<JsonNode?> action) => m_PomeloClient?.on(eventName, action);

    /// <summary>For what changes something: if the link breaks before the reply, the next log-in settles it.</summary>
    private IEnumerator Send(string route, Response response, JsonObject? body = null) =>
        Exchange(route, response, body = WithoutAbsent(body ?? []), number => OrderOf(number, route, body));

    /// <summary>The same for what is done now or not at all: after a log-in, the player may be somebody else.</summary>
    private IEnumerator SendNow(string route, Response response, JsonObject? body = null) =>
        Exchange(route, response, body ?? [], number => OrderOf(number, route, body: null));

    /// <summary>For what changes nothing, so that nobody misses a reply that is lost.</summary>
    private IEnumerator Fetch(string route, Response response, JsonObject? body = null) =>
        Exchange(route, response, body ?? [], _ => null);

    private static Order OrderOf(ulong number, string route, JsonObject? body) =>
        new(PomeloManager.Instance.UserId, PomeloManager.Instance.Link, number, route, body);

    private IEnumerator Exchange(string route, Response response, JsonObject body, Func<ulong, Order?> makeOrder)
    {
        if (HasPlayer && !PomeloManager.Instance.HasEntered && makeOrder(++_lastUnsent) is { } order)
        {
            // The link has just broken, and perhaps its screen closes for that: the next log-in carries it out if it may wait.
            if (order.Body != null)
                (response.HasLeft, response.Order) = (true, LostOrders.OrTheLast(order));
            yield break;
        }
        var reply = Dispatch(route, response, body);
        // However quick the reply, the caller first finishes what it is doing, such as starting to listen for it.
        if (reply.Client != null)
        {
            (response.HasLeft, response.Order) = (true, makeOrder(reply.Number));
            yield return null;
        }
        while (IsAwaited(reply))
            yield return null;
        reply.CatchUp();
        // Older news would otherwise undo what the caller makes of the reply.
        Pushes?.FinishUpTo(reply.NewsBefore);
    }

    /// <summary>For the map, which gives a reply up after six seconds.</summary>
    private IEnumerator SendBriefly(string route, Response response, JsonObject? body = null)
    {
        var reply = Dispatch(route, response, body ?? []);
        if (reply.Client != null)
            yield return null;
        for (var waited = 0f; IsAwaited(reply) && waited < BriefWaitSeconds; waited += BriefWaitStep)
            yield return Yielders.Get(BriefWaitStep);
        reply.CatchUp();
    }

    private ReplySlot Dispatch(string route, Response response, JsonObject body)
    {
        Sent++;
        var reply = new ReplySlot(m_PomeloClient, response);
        reply.Number = reply.Client?.request(route, WithoutAbsent(body), reply.Fill) ?? 0;
        return reply;
    }

    private static bool IsAwaited(ReplySlot reply) => !reply.Finished && reply.Client is { IsOpen: true };

    /// <summary>In a body, null stands for a key that is left out.</summary>
    private static JsonObject WithoutAbsent(JsonObject body)
    {
        foreach (var (key, _) in body.Where(member => member.Value == null).ToList())
            body.Remove(key);
        return body;
    }

    /// <summary>A flag travels as true or not at all.</summary>
    private static JsonNode? Flag(bool isSet) => isSet ? true : null;

    /// <summary>Many routes take their numbers as strings.</summary>
    private static string Digits(IFormattable number) => number.ToString(null, CultureInfo.InvariantCulture);

    private sealed class ReplySlot(PomeloClient? client, Response response)
    {
        private volatile bool _finished;
        private DateTime _arrivedAt;

        public PomeloClient? Client => client;
        public bool Finished => _finished;

        /// <summary>The request's number on its link.</summary>
        public ulong Number { get; set; }

        /// <summary>How many pushes had come when the reply did.</summary>
        public long NewsBefore { get; private set; }

        public void Fill(JsonNode? reply)
        {
            try
            {
                _arrivedAt = Clock.UtcNow;
                NewsBefore = Pushes?.Arrived ?? 0;
                response.Set(reply);
            }
            finally
            {
                _finished = true;
            }
        }

        /// <summary>Called on the main thread, before anybody reads the reply.</summary>
        public void CatchUp()
        {
            if (!_finished)
                return;
            response.Message.RunOnSince(_arrivedAt);
            if (GameManager.HasInstance)
                GameManager.Instance.NoteNews();
        }
    }
}
