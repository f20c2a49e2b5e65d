/*
 * Lays out the result dialog for both of its uses. The talent header and the promotion header are
 * both built here, and OnShow later activates one of them. The nodes it will fill are kept in
 * fields, which stay null until Build has run.
 */
namespace tovo.Heroes;

public sealed partial class UIWindowCommanderPromoteResult
{
    private Label _title = null!;
    /// <summary>
    /// Alternative to headerCommanderPromoteArea: OnShow sets the two to opposite states, so one of
    /// them is visible.
    /// </summary>
    private Node headerTalentUpgradeArea = null!;
    private CommanderWindowTalentSlot talent = null!;
    private Label previousLevelLabel = null!;
    private Label currentLevelLabel = null!;
    private Node headerCommanderPromoteArea = null!;
    private CommanderPopupButton commanderIcon = null!;
    private CommanderWindowRanksHelper previousRank = null!;
    private CommanderWindowRanksHelper currentRank = null!;
    /// <summary>
    /// Starts empty; each showing clears it and adds its own rows.
    /// </summary>
    private Node _bonusesArea = null!;
    /// <summary>
    /// Visible only for a promotion that opened a talent slot.
    /// </summary>
    private Node unlockedTalentArea = null!;
    private CommanderWindowTalentSlot unlockedTalent = null!;
    private Label _unlockedTalentName = null!;

    protected override Node Build() =>
        Theme.DialogBox(
            _title = Theme.Title(),
            Close,
            headerTalentUpgradeArea = Change(
                talent = CommanderWindowTalentSlot.Create(220),
                previousLevelLabel = Theme.Heading().FontSize(64),
                currentLevelLabel = Theme.Heading().FontSize(64).Tint(Palette.Good)
            ),
            headerCommanderPromoteArea = Change(
                commanderIcon = Node.With<CommanderPopupButton>().Scale(1.25f),
                previousRank = CommanderWindowRanksHelper.Create(),
                currentRank = CommanderWindowRanksHelper.Create()
            ),
            _bonusesArea = Theme.Well(),
            unlockedTalentArea = Theme.CardRow(
                unlockedTalent = CommanderWindowTalentSlot.Create(124),
                Ui.Column(0, Theme.Caption("CommanderTalentUnlocked"), _unlockedTalentName = Theme.Strong()).Grow()
            ),
            Theme.Button("Continue", Close)
        );

    /// <summary>
    /// Both headers share this frame: the picture over rays, and under it the old state, an arrow
    /// and the new state.
    /// </summary>
    private static Node Change(Node picture, Node before, Node after) =>
        Theme.Slate(
            Ui.Stack(Theme.Rays(420), picture).Height(300),
            Ui.Row(Theme.Gap, before, Theme.Icon("arrow_right", 64), after).AlignChildren(Align.Center)
        );
}
