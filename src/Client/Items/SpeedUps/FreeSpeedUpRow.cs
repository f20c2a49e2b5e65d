/*
 * The button unlocks once the time left is no more than the free seconds: with 400 seconds left
 * and 300 free, the row shows a wait of 100.
 */
namespace tovo.Items;

/// <summary>Finishes an upgrade for nothing once little enough of it is left.</summary>
public sealed class FreeSpeedUpRow : SpeedUpOfferRow
{
    public event Action? Used;

    protected override string Icon => "construction_icon";

    protected override void Refresh(QueueTimer timer)
    {
        var wait = SpeedUpRules.SecondsToCover(timer);
        (Title.Term, Caption.Term, Button.Interactable) = ("FreeSpeedUpTitle", "Free", wait <= 0);
        Description.Text =
            wait <= 0
                ? Localization.Get("UseFREESpeedUpWindow")
                : Localization.Phrase("FreeSpeedUpAvailableSpeedUpWindow", $"<b>{Utils.FormatTime(wait)}</b>");
    }

    protected override void Use(QueueTimer timer)
    {
        GameManager.Instance.UseFreeSpeedUp(timer);
        // Raised after the free finish has been requested, so that a subscriber may close the
        // screen.
        Used?.Invoke();
    }
}
