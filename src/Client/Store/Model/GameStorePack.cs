namespace tovo.Store;

/// <summary>Ties a product of the platform store to a pack of the game server.</summary>
public record GameStorePack(string ExternalId, int InternalId, bool IsAutoRenewableSubscription)
{
    public override string ToString() =>
        $"[GameStorePack] - externalId: {ExternalId}, internalId: {InternalId}, isAutoRenewableSubscription: {IsAutoRenewableSubscription}";
}
