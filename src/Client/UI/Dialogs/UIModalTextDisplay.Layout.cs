namespace tovo.UI;

public sealed partial class UIModalTextDisplay
{
    protected override Node Build() =>
        Ui.Column(24, _body = Ui.Label()).Pad(60).Width(900).Align(Align.Center).Background("frame_dialog_dark");
}
