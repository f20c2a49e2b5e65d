namespace Zund.LocalServer.Items;

/// <summary>Raised when a player has bought items from the store, also to use them at once.</summary>
public sealed record ItemsBought(ItemDefinition Item, int Amount, long Gold);
