namespace tovo.Net;

/// <summary>Holds a reply's code and message for whoever waits for it. Filled once, then only read.</summary>
public sealed class Response
{
    public const int OK = 200;
    public const int FAIL = 500;

    private readonly JsonNode noMessage = new JsonObject();
    private JsonNode? _message;

    /// <summary>The player's power has changed.</summary>
    public static Signal UpdatePower { get; } = new();

    /// <summary>0 until a reply has arrived, and for good when none does.</summary>
    public int Code { get; private set; }

    public bool Succeeded => Code == OK;

    /// <summary>Empty when the reply had none.</summary>
    public JsonNode Message => _message ?? noMessage;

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
