namespace tovo.Events;

/// <summary>A view of a token shop that counts down each second while it shows.</summary>
public abstract class ShopCountdown : View
{
    private Routine? _countdown;

    protected ShopEvent? shopEvent
    {
        get;
        set
        {
            field = value;
            if (IsActiveAndEnabled)
                Restart();
        }
    }

    protected abstract void ShowTime(ShopEvent shop, DateTime currentTime);

    protected override void OnEnabled() => Restart();

    private void Restart()
    {
        StopRoutine(_countdown);
        _countdown = StartRoutine(CountDown());
    }

    // An end that the player sees closes the windows. One who comes later still finds the offers.
    private IEnumerator CountDown()
    {
        var sawItOpen = false;
        while (shopEvent is { } shop && Game.Instance.CurrentUtcTime is var now && now < shop.FinishDate)
        {
            sawItOpen = true;
            ShowTime(shop, now);
            yield return Yielders.Get(1);
        }
        if (sawItOpen)
            UIWindow.ShowClean(null);
    }
}
