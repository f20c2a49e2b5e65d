/*
 * Rebuilds its whole content from NativeDialog.Current whenever NativeDialog.Changed fires while
 * it is enabled, and stays empty when there is no current dialog.
 */
namespace tovo.Net;

/// <summary>Draws the current <see cref="NativeDialog"/> above everything else.</summary>
public sealed class NativeDialogView : Component
{
    protected override void OnEnabled()
    {
        WhileEnabled(NativeDialog.Changed.Subscribe(Refresh));
        // A dialog that was set while the view was disabled is drawn here, without waiting for the
        // next change.
        Refresh();
    }

    private void Refresh()
    {
        Node.DestroyChildren();
        if (NativeDialog.Current is not { } dialog)
            return;
        var button = Theme.Button(
            Theme.ButtonText().Do(caption => caption.Text = dialog.Button).Node,
            NativeDialog.Confirm
        );
        var box = Notice.Box(
            dialog.Icon,
            Theme.Title(text: dialog.Title),
            Theme.Body(text: dialog.Message),
            button.Node
        );
        Ui.Canvas(SortingOrder.System).With(Theme.Scrim(box)).In(Node);
    }
}
