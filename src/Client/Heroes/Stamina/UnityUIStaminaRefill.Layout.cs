/*
 * Lays out the stamina dialog and keeps the bar, the list column and the empty state for the rest
 * of the class to fill. ListOwned shows the empty state, with its way to the shop, when no stamina
 * item is owned.
 */
namespace tovo.Heroes;

public sealed partial class UnityUIStaminaRefill
{
    protected override Node Build() =>
        Theme.Dialog(
            Theme.Title("Stamina"),
            Close,
            Theme.Banner("stamina_camp", height: 260),
            Ui.Row(
                Theme.SmallGap,
                Theme.Icon("icon_stamina", 72),
                progressBar = Theme.ProgressBar(Tone.Plain, 56).Grow()
            ),
            Theme.Body("StaminaRefillHint").FontSize(30).Centered(),
            Theme.List(staminaParent = Ui.Column(Theme.SmallGap)),
            _emptyState = Theme.Well(
                Theme.Empty("StaminaNoItems", "stamina").Pad(20),
                Theme.Button("GoToGoldShop", OpenShop, Tone.Gold)
            )
        );
}
