/*
 * Shows the user's power beside an icon: it is drawn once on enabling, then again on each power
 * update and whenever a user is initialised.
 */
namespace tovo.Heroes;

/// <summary>The player's power, kept up to date while it shows.</summary>
public sealed class UIPowerDisplay : View
{
    private Label powerAmountLabel = null!;

    protected override Node Build() => Theme.IconAmount("icon_power", out powerAmountLabel);

    protected override void OnEnabled()
    {
        Refresh();
        WhileEnabled(Response.UpdatePower.Subscribe(Refresh));
        WhileEnabled(GameManager.InitUser.Subscribe(Show));
    }

    private void Refresh()
    {
        // Without a user the label is left as it is until InitUser brings one.
        if (Game.Instance.HasUser)
            Show(Game.Instance.User);
    }

    private void Show(User user) => powerAmountLabel.Text = Utils.FormatNumber(user.Power);
}
