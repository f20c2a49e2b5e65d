namespace Zund.LocalServer.Accounts;

/// <summary>
/// Empty values for the keys whose absence would leave the previous account's data in the client.
/// It runs first, so an area that has something to say replaces them.
/// </summary>
public sealed class DefaultsArea : Area
{
    private static readonly string[] Lists = ["helpsRequested", "subscriptions", "blockedUsers"];

    public override int Order => int.MinValue;

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        foreach (var key in Lists)
            state[key] = new JsonArray();
        state.Merge(new { items = new { }, embassy = new { } });
    }
}
