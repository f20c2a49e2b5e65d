using static Zund.Engine.Ui;

namespace tovo.Net;

/// <summary>Draws the current <see cref="NativeDialog"/> above everything else.</summary>
public sealed class NativeDialogView : Component
{
    protected override void OnEnabled()
    {
        WhileEnabled(() => NativeDialog.Changed += Refresh, () => NativeDialog.Changed -= Refresh);
        Refresh();
    }

    private void Refresh()
    {
        Node.DestroyChildren();
        if (NativeDialog.Current is { } dialog)
            Notice
                .Over(
                    SortingOrder.System,
                    Notice.Card(
                        "icon_info",
                        Label(dialog.Title),
                        Label(dialog.Message),
                        Notice.Action(Label(dialog.Button), NativeDialog.Confirm)
                    )
                )
                .In(Node);
    }
}
