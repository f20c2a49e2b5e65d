namespace tovo.Net;

/// <summary>Holds a reply's code and message for whoever waits for it. Filled once, then only read.</summary>
public sealed partial class Response
{
    public const int OK = 200;

    private readonly JsonNode noMessage = new JsonObject();
    private JsonNode? _message;

    /// <summary>The player's power has changed.</summary>
    public static Signal UpdatePower { get; } = new();

    /// <summary>0 until a reply has arrived, and for good when none does.</summary>
    public int Code { get; private set; }

    public bool Succeeded => Code == OK;

    /// <summary>Why the server refused, if it says so by a term, or else to try again later.</summary>
    public string ReasonTerm => ReasonOr("PleaseTryAgainLater");

    /// <summary>The request has left, or waits for a link, so nobody knows what became of it before the next log-in.</summary>
    public bool IsLost => Code == 0 && HasLeft;

    internal bool HasLeft { get; set; }

    /// <summary>Null for a question.</summary>
    internal Order? Order { get; set; }

    /// <summary>Empty when the reply had none.</summary>
    public JsonNode Message => _message ?? noMessage;

    /// <summary>Why the server refused, if it says so by a term, or else the given one.</summary>
    public string ReasonOr(string failureTerm) =>
        Message.AsText() is var term && Localization.TryGet(term, out _) ? term : failureTerm;

    public static void UpdateAllPower() => UpdatePower.Fire();

    public void Set(JsonNode? reply)
    {
        Code = reply.Int("code", Code);
        SetMessage(reply.GetValue("msg") ?? reply.GetValue("errorMessage"));
    }

    /// <summary>Any message may carry "addPower", which is credited to the player on the main thread.</summary>
    public void SetMessage(object? message)
    {
        if (message is not JsonNode node)
            return;
        _message = node;
        if (node.GetValue("addPower")?.AsUInt() is not { } amount)
            return;
        GameManager.Instance.ScheduleTask(() =>
        {
            Game.Instance.User.Power += amount;
            UpdateAllPower();
        });
    }
}
