namespace Zund.Harness;

// Hand-written server messages, for state that the local server has no reason to produce.
public sealed partial class Play
{
    /// <summary>Makes the server push the JSON, and runs frames until the client has handled it.</summary>
    public Play Push(string route, string json = "{}") => Push(route, JsonNode.Parse(json));

    public Play Push(string route, object? body)
    {
        Server.Push(route, body);
        return Frames(3).WaitUntil(() => GameManager.Instance.WaitingTasks == 0);
    }

    /// <summary>Loads more configuration on top of the server's.</summary>
    public Play LoadConfig(string json)
    {
        GameManager.Instance.LoadDataFromConfig(JsonNode.Parse(json)!);
        return this;
    }

    /// <summary>Loads the "player" object of an initial state on top of the server's.</summary>
    public Play LoadPlayer(string json)
    {
        GameManager.Instance.LoadInitData(new JsonObject { ["player"] = JsonNode.Parse(json) });
        return this;
    }
}
