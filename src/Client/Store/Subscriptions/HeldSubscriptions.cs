namespace tovo.Store;

/// <summary>What the screens ask about a subscription that the player holds.</summary>
public static class HeldSubscriptions
{
    public static string Title(this Subscription held) =>
        Localization.Get(held.SpecialTitle.Contains("Title") ? held.SpecialTitle : held.SpecialTitle + "Title");

    /// <summary>A day that has begun counts whole.</summary>
    public static int DaysLeft(this Subscription held) =>
        (int)Math.Ceiling(Utils.GetTimeLeft(held.ExpireDate) / (double)TimeSpan.SecondsPerDay);

    public static string CancellationNotice(this Subscription held) =>
        Localization.Get("autoRenewableSubscriptionCollectCancellationNotice1", ("DAYS", held.DaysLeft()));

    public static string? ProductId(this Subscription held) =>
        Game.Instance.GameStorePacks.Find(pack => pack.InternalId == held.PackId)?.ExternalId;

    /// <summary>Whether it runs on without renewing; null while the store is not ready.</summary>
    public static bool? IsCancelled(this Subscription held)
    {
        bool? isCancelled = false;
        if (held.ProductId() is { } id)
            MobileStore.Instance.PreviouslyPurchasedAutoRenewableSubscription(
                id,
                (isReady, isActive, renews) => isCancelled = isReady ? isActive && !renews : null
            );
        return isCancelled;
    }

    /// <summary>Collects today's chest behind the loader.</summary>
    public static void Collect(int packId, Action? answered = null)
    {
        var manager = GameManager.Instance;
        manager.StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Server.BehindLoader(manager.ICollectSubscription(packId));
            answered?.Invoke();
        }
    }
}
