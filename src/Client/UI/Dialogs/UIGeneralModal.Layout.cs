namespace tovo.UI;

public sealed partial class UIGeneralModal
{
    protected override Node Build() =>
        Ui.Column(
                24,
                titleLabel = Ui.Label(),
                subTitleLabel = Ui.Label(),
                messageLabel = Ui.Label(),
                Ui.Button(Ui.Term("Ok"), Close)
            )
            .Pad(60)
            .Width(900)
            .Align(Align.Center)
            .Background("frame_dialog_dark");
}
