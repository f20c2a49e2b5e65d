/*
 * Lays out the window as a banner, a slate with picture, heading and progress column, and the list
 * from CreateList. The assignments nested in the expression fill the fields that the Show methods
 * write to, so Build must have run before any of them is called.
 */
namespace tovo.Items;

public sealed partial class UIShowItems
{
    protected override Node Build() =>
        Theme.Window(
            windowTitle = Theme.Title(),
            Theme.Banner("store_bazaar", height: 300),
            Theme.Slate(
                Ui.Row(
                    32,
                    _picture = Ui.Image().Size(180),
                    Ui.Column(
                            totalItems = Theme.Heading(),
                            progressBarParent = Ui.Column(
                                8,
                                leftLabel = Theme.Heading(),
                                progressBar = Theme.ProgressBar(Tone.Gold),
                                smallDescriptionLabel = Theme.Caption()
                            )
                        )
                        .Grow()
                )
            ),
            CreateList()
        );
}
