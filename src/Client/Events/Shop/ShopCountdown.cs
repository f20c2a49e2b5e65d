namespace tovo.Events;

/// <summary>A view of a token shop that counts down each second while it shows.</summary>
public abstract class ShopCountdown : View
{
    protected ShopEvent? shopEvent { get; set; }

    protected abstract void ShowTime(ShopEvent shop, DateTime currentTime);

    protected override void OnEnabled()
    {
        if (shopEvent is { } shop)
            StartRoutine(CountDown(shop));
    }

    // Past the finish the last text stays.
    private IEnumerator CountDown(ShopEvent shop)
    {
        while (Game.Instance.CurrentUtcTime is var now && now <= shop.FinishDate)
        {
            if (now == shop.FinishDate)
            {
                UIWindow.ShowClean(null);
                yield break;
            }
            ShowTime(shop, now);
            yield return Yielders.Get(1);
        }
    }
}
