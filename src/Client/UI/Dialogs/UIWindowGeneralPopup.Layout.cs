/*
 * Builds the popup's box and assigns the fields that SetValues fills. The OK button holds its text
 * and, beside it, a coin with a price; SetValues hides that price part and CustomizeForBuyItem
 * brings it back.
 */
namespace tovo.UI;

public sealed partial class UIWindowGeneralPopup
{
    protected override Node Build() =>
        Theme.DialogBox(
            header = Theme.Title(),
            Close,
            Theme.Advice(content = Theme.Body()),
            Theme.Buttons(
                cancelButton = Theme.Button(cancelText = Theme.ButtonText(), tone: Tone.Plain).Named("Cancel"),
                okButton = Theme
                    .Button(
                        Ui.Row(
                            14,
                            okText = Theme.ButtonText(),
                            priceHolder = Ui.Row(6, Theme.Icon("icon_coin", 48), priceText = Theme.ButtonText())
                        )
                    )
                    .Deciding()
                    .Named("Ok")
            )
        );
}
