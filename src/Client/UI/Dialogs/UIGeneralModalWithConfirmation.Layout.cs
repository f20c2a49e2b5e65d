namespace tovo.UI;

public sealed partial class UIGeneralModalWithConfirmation
{
    protected override Node Build() =>
        Ui.Column(
                24,
                headerLabel = Ui.Label(),
                statementLabel = Ui.Label(),
                okButtonIcon = Ui.Image(),
                okButton = Ui.Button(okButtonLabel = Ui.Label()),
                cancelButton = Ui.Button(cancelButtonLabel = Ui.Label())
            )
            .Pad(60)
            .Width(900)
            .Align(Align.Center)
            .Background("frame_dialog_dark");
}
