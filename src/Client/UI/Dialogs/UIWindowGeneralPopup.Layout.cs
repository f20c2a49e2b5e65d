namespace tovo.UI;

public sealed partial class UIWindowGeneralPopup
{
    protected override Node Build() =>
        Ui.Column(
                24,
                header = Ui.Label(),
                content = Ui.Label(),
                priceHolder = priceText = Ui.Label(),
                okButton = Ui.Button(okText = Ui.Label()),
                cancelButton = Ui.Button(cancelText = Ui.Label())
            )
            .Pad(60)
            .Width(900)
            .Align(Align.Center)
            .Background("frame_dialog_dark");
}
