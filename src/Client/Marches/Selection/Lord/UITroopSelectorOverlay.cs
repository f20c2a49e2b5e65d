/*
 * Covers the troop list with one of two notices and blocks the buttons that it was given. SetState
 * drives all of it, so the notices and the buttons cannot disagree.
 */
namespace tovo.Marches;

/// <summary>Lies over the list of troops, and says why nobody can march.</summary>
public sealed class UITroopSelectorOverlay(Button startMarchButton, Button autoSelectTroopsButton) : View
{
    public enum State
    {
        None,
        NoTroops,
        NoEmbassy,
    }

    private Node noTroops = null!;
    private Node noReinforcements = null!;

    /// <summary>
    /// Each call sets the whole state, so no earlier one needs undoing. None hides the overlay and
    /// makes both buttons usable again, overriding whatever else had disabled them.
    /// </summary>
    public void SetState(State state)
    {
        SetActive(state != State.None);
        noTroops.SetActive(state == State.NoTroops);
        noReinforcements.SetActive(state == State.NoEmbassy);
        startMarchButton.Interactable = autoSelectTroopsButton.Interactable = state == State.None;
    }

    protected override Node Build() =>
        Ui.Stack(
            noTroops = Notice("NoTroopsAtHome", "troop_tier_1_1"),
            noReinforcements = Notice("NoRoomForReinforcements", "reinforce_icon")
        );

    internal static Node Notice(string term, string picture) =>
        Ui.Column(
                Theme.Gap,
                Theme.Icon(picture, 380).Greyed().Opacity(0.7f),
                Theme.Heading(term).Centered().Balanced().MaxWidth(800)
            )
            .AlignChildren(Align.Center);
}
