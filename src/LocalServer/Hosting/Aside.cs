namespace Zund.LocalServer;

/// <summary>What a handler returns when its next step is too slow for the lock, behind which every other player waits.</summary>
/// <param name="Work">
/// Runs after the handler's transaction and outside the lock, so it may use no state. It returns the rest of the handler,
/// which is a transaction of its own, in which the state may have changed.
/// </param>
public sealed record Aside(Func<Func<Request, object?>> Work);

/// <summary>An answer so long that it is put together outside the lock. What is pushed meanwhile overtakes it.</summary>
internal sealed record LongReply(Func<JsonObject> Write);
