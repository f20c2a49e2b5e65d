/*
 * Builds the rally window from top to bottom: a banner with both portraits, a slate with three
 * lines and the countdown, a scrolling list and two buttons. Parts whose content depends on the
 * rally are kept in fields as they are created, so none of these fields may be used before Build
 * has run.
 */
namespace tovo.Marches;

public sealed partial class UIRally
{
    private Button _cancelButton = null!;
    private Label _targetLabel = null!;
    private Label _troopsLabel = null!;
    private Label _ownerLabel = null!;
    private ProgressBar _countdown = null!;
    private ScrollView _scrollView = null!;
    private Image _ownerPortrait = null!;
    private Image _targetPortrait = null!;

    /// <summary>
    /// The portraits stand at mirrored offsets, 44 from the left and -44 from the right, with the
    /// attack icon centred between them. The texts and pictures are left without content here.
    /// </summary>
    protected override Node Build() =>
        Theme.Window(
            "Rally",
            Theme
                .Banner("rally_field", height: 280)
                .With(
                    Theme.Portrait(out _ownerPortrait, size: 200).Anchor(Align.Left, 44),
                    Theme.Icon("attack_icon", 140).Anchor(Align.Center),
                    Theme.Portrait(out _targetPortrait, size: 200).Anchor(Align.Right, -44)
                ),
            Theme.Slate(
                Ui.Column(
                    4,
                    _targetLabel = Theme.Body().OneLine(),
                    _ownerLabel = Theme.Body().OneLine(),
                    _troopsLabel = Theme.Body().OneLine()
                ),
                _countdown = Theme.ProgressBar()
            ),
            _scrollView = Theme.List(),
            Theme.Footer(
                Theme.Buttons(
                    _cancelButton = Theme.Button("RallyCancelButton", CancelRallyMarch, Tone.Red),
                    Theme.Button("SeeOnMapButton", GoToUser, Tone.Blue)
                )
            )
        );
}
