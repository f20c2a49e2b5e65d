/*
 * Shares the talent header between dialogs about getting parts. A caller first names the commander
 * and slot with Setup; the derived dialog places Header in its Build and calls ShowTalent whenever
 * the talent or the stock of parts may have changed.
 */
namespace tovo.Heroes;

/// <summary>A dialog about getting a talent's parts. The one it was opened from hides, and so is up to date on the way back.</summary>
public abstract class TalentPartsScreen : SimpleTweenScreen
{
    private CommanderWindowTalentSlot TalentSlot = null!;
    private Label _talentName = null!;
    private ProgressBar talentSlider = null!;

    protected TalentPartsScreen() => hideCurrent = true;

    protected Commander AttachedCommander { get; private set; } = null!;

    /// <summary>From 0.</summary>
    protected int TalentSlotIndex { get; private set; }

    /// <summary>
    /// Setup must have named a slot that holds a talent; an empty one gives null here despite the
    /// type.
    /// </summary>
    protected CommanderTalent AttachedTalent => AttachedCommander.staticData.Talents[TalentSlotIndex]!;

    public void Setup(Commander cmd, int slotIndex) => (AttachedCommander, TalentSlotIndex) = (cmd, slotIndex);

    /// <summary>
    /// Needs the nodes that Header creates, so it can only run once the dialog is built.
    /// </summary>
    protected void ShowTalent()
    {
        TalentSlot.SetupForSlotIndex(AttachedCommander, TalentSlotIndex, showLevel: true);
        _talentName.Text = AttachedTalent.Name;
        // At the top level NextLevelData is null, and the bar is given no target level.
        talentSlider.ShowParts(AttachedTalent, AttachedTalent.NextLevelData);
    }

    protected Node Header(Node? note = null) =>
        Theme.Slate(
            Ui.Row(
                Theme.Gap,
                TalentSlot = CommanderWindowTalentSlot.Create(150),
                Ui.Column(
                        Theme.SmallGap,
                        _talentName = Theme.Heading().OneLine(),
                        talentSlider = Theme.ProgressBar(Tone.Gold)
                    )
                    .Grow()
            ),
            note
        );
}
