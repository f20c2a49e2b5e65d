/*
 * Builds the notice's box and fills the label fields that SetValues writes; the box and its button
 * share Close.
 */
namespace tovo.UI;

public sealed partial class UIGeneralModal
{
    protected override Node Build() =>
        Theme.DialogBox(
            titleLabel = Theme.Title(),
            Close,
            subTitleLabel = Theme.Heading().Centered().Balanced().Named("2. Description"),
            Theme.Advice(messageLabel = Theme.Body().Named("Message Label")),
            Theme.Button("Ok", Close)
        );
}
