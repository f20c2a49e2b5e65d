/*
 * Chooses in Init between a fixed lava text, a countdown and hiding; Init may be called
 * repeatedly, since it cancels the old timer first and so never leaves two countdowns running.
 */
namespace tovo.MapScreens;

/// <summary>Says that a tile of the arena is lava, or counts down until it is.</summary>
public sealed class UILavaWarningAlert : View
{
    private Label alertLabel = null!;
    private int alertDuration;

    public void Init(bool status, LavaWarningType warningType)
    {
        CancelInvoke();
        SetActive(status && warningType != LavaWarningType.None);
        if (status && warningType == LavaWarningType.OccupiedByLava)
            alertLabel.Text = Localization.Get("LavaTileDescription");
        else if (Node.Active)
        {
            // Fractions of a second are cut off: 90.7 becomes 90, and CountDown shows 89 next. A
            // moment already past gives a negative number, which is shown as 0.
            alertDuration = (int)
                (ArenaHelper.Instance.ArenaNextLavaOverflow - Game.Instance.CurrentUtcTime).TotalSeconds;
            setAlertText(Math.Max(0, alertDuration));
            Repeat(CountDown, 1, 1);
        }
    }

    public void setAlertText(int remainingTime) =>
        alertLabel.Text = Localization.Get("ArenaLavaWarningText", ("TIME", Utils.FormatTime(remainingTime)));

    protected override void OnDisabled() => CancelInvoke();

    protected override Node Build() => TileWidgets.Warning("tile_lava", alertLabel = Theme.Strong());

    private void CountDown() => setAlertText(alertDuration = Math.Max(0, alertDuration - 1));
}
