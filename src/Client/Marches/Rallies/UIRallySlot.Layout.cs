/*
 * Builds the widgets of a rally slot. The root is a bare stack, which SetActiveState empties and
 * fills with the result of Joined, Free or Empty. The label, icon and button fields are assigned
 * while such a row is built, so they are valid only in the matching state.
 */
namespace tovo.Marches;

public sealed partial class UIRallySlot
{
    private Node _holder = null!;
    /// <summary>
    /// Set only by Free; SetActiveState clears it before each rebuild.
    /// </summary>
    private Button? _joinButton;
    private Image _arrow = null!;
    private Label _nameLabel = null!;
    private Label _troopsLabel = null!;
    private Node _ralliedStatus = null!;
    private ProgressBar _marchingStatus = null!;
    private Node _troopContainer = null!;

    protected override Node Build() => _holder = Ui.Stack();

    private Label Number() => Theme.Heading(text: $"{number}").Centered().Width(64);

    /// <summary>
    /// Holds both the arrival mark and the march bar; UpdateMarchState shows one of them at a time.
    /// The troop well starts hidden and unfolds on a tap.
    /// </summary>
    private Node Joined() =>
        Theme
            .Card(
                Ui.Row(
                    Theme.SmallGap,
                    Number(),
                    Ui.Column(2, _nameLabel = Theme.Strong().Plain().OneLine(), _troopsLabel = Theme.Caption()).Grow(),
                    _ralliedStatus = Theme.IconAmount(
                        Theme.Icon("mark_check", 48),
                        Theme.Strong("RallyMemberArrived").Tint(Palette.Good)
                    ),
                    Ui.Stack(_marchingStatus = Theme.ProgressBar(Tone.Blue).Width(360)),
                    _arrow = Theme.Icon("small_arrow", 40)
                ),
                _troopContainer = Theme.Well().Hidden()
            )
            .OnTap(ToggleTroopDisplay);

    private Node Free(string term) =>
        Theme.Card(
            Tone.Green,
            Ui.Row(
                Theme.SmallGap,
                Number(),
                Theme.Body("RallySlotFree").Grow(),
                _joinButton = Theme.Button(term, ShowSendRallyTroops).Small()
            )
        );

    private Node Empty() =>
        Ui.Row(Theme.SmallGap, Number().Tint(Palette.Faded), Theme.Caption("RallySlotEmpty"))
            .Pad(24, 0)
            .MinHeight(84)
            .Background("frame_well");
}
