/*
 * Builds the question's box and assigns the buttons, labels and icon that SetValues and the
 * Customize methods later change. The box itself gets CloseModal, which hides the question without
 * running either answer; the icon stays hidden until a Customize call names one.
 */
namespace tovo.UI;

public sealed partial class UIGeneralModalWithConfirmation
{
    protected override Node Build() =>
        Theme.DialogBox(
            headerLabel = Theme.Title(),
            CloseModal,
            Theme.Advice(statementLabel = Theme.Body()),
            Theme
                .Buttons(
                    cancelButton = Theme
                        .Button(cancelButtonLabel = Theme.ButtonText(), tone: Tone.Plain)
                        .Named("Cancel"),
                    okButton = Theme
                        .Button(
                            Ui.Row(10, okButtonIcon = Ui.Image().Size(56).Hidden(), okButtonLabel = Theme.ButtonText())
                        )
                        .Deciding()
                        .Named("Ok")
                )
                .About(statementLabel)
        );
}
