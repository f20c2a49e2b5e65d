/*
 * Lays out the dialog that confirms equipping a supply and keeps its labels and picture for the
 * rest of the class to fill. Cancel and the header's close both go back without calling
 * OnContinuePressed.
 */
namespace tovo.Heroes;

public sealed partial class UIEquipSuppliesConfirmationWindow
{
    protected override Node Build() =>
        Theme.Dialog(
            titleLabel = Theme.Title(),
            UIWindow.GoBack,
            GearWidgets.Showcase(out picture, out levelLabel),
            Theme.Well(description_1_Label = Theme.Strong().Centered(), description_2_Label = Theme.Body().Centered()),
            Theme.Buttons(
                Theme.Button("Cancel", UIWindow.GoBack, Tone.Plain),
                Theme.Button("Continue", OnContinuePressed).Spending()
            )
        );
}
