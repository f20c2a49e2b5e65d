/*
 * Shows one line of text beside a skull; Set fills the label and starts the card's life.
 */
namespace tovo.Events;

public sealed class ArenaQuickMessage : ArenaCard
{
    private Label label = null!;

    public void Set(string text)
    {
        label.Text = text;
        Appear();
    }

    protected override Node Build() =>
        Theme.Slate(TileWidgets.Note("icon_skull", label = Theme.Body())).Pad(24, 16, 24, 20);
}
