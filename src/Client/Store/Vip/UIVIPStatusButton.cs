/*
 * Switches between two status labels in the same place and changes the button's caption to match.
 * The action given to the constructor is the same in both states; only the caption differs.
 */
namespace tovo.Store;

/// <summary>Says whether VIP is active and for how long, beside the button that switches it on or lengthens it.</summary>
public sealed class UIVIPStatusButton(Action onClick) : View
{
    private const string buttonLabelActiveKey = "VIPActiveButton";
    private const string buttonLabelInactiveKey = "VipActivateButton";

    private Label buttonLabel = null!;
    private Label activeStatusLabel = null!;
    private Label inactiveStatusLabel = null!;

    public void Set(bool activeState, string timeLeft)
    {
        // The time is written even when inactive, but then the label is hidden and the fixed
        // inactive text shows instead.
        activeStatusLabel.Hidden(!activeState).Text = timeLeft;
        inactiveStatusLabel.SetActive(!activeState);
        buttonLabel.Term = activeState ? buttonLabelActiveKey : buttonLabelInactiveKey;
    }

    protected override Node Build() =>
        Ui.Row(
            Theme.Gap,
            Ui.Stack(
                    activeStatusLabel = Theme.Outlined().Tint(Palette.BrightGood),
                    inactiveStatusLabel = Theme.Outlined("VipInactivePopupTitle")
                )
                .Grow(),
            Theme.Button(out buttonLabel, onClick: onClick)
        );
}
