/*
 * Builds the box with a fixed title and the label that SetText fills.
 */
namespace tovo.UI;

public sealed partial class UIModalTextDisplay
{
    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("Information"),
            Close,
            Theme.Advice(_body = Theme.Body()),
            Theme.Button("Ok", Close)
        );
}
