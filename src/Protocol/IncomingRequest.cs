namespace Zund.Protocol;

/// <summary>A client's request as the server sees it. A notify has no id, and replying to it does nothing.</summary>
public sealed record IncomingRequest(ServerConnection Connection, ulong? Id, string Route, JsonNode Body)
{
    public void Reply(JsonNode body)
    {
        if (Id is { } id)
            Connection.Send(MessageKind.Response, id, Route, body);
    }
}
