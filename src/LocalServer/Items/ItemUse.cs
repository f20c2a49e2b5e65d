namespace Zund.LocalServer.Items;

/// <summary>
/// A use of items, already taken from the inventory. It goes to the category's effect, and is then raised as an
/// event. A refusal by either gives the items, and any gold, back.
/// </summary>
/// <param name="Request">For the keys that the kind needs, such as "marchId" or "commanderId".</param>
/// <param name="Reply">The reply's "msg", for an effect that has something to show.</param>
public sealed record ItemUse(Player Player, ItemDefinition Item, int Amount, Fields Request, JsonObject Reply)
{
    /// <summary>The points, gold, slots or pieces of all the items together.</summary>
    public long Total => (long)Item.Amount * Amount;

    public TimeSpan TotalDuration => Item.Duration * Amount;
}
