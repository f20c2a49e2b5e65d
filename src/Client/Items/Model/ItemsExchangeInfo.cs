namespace tovo.Items;

/// <summary>One line of a shop event's exchange report.</summary>
public sealed record ItemsExchangeInfo(int removedId, int receivedId, int amount);
