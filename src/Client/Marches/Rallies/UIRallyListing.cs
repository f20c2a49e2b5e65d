/*
 * Shows one rally as a card with both portraits, the troops and a running countdown. Set fills the
 * card and starts a timer of one second, which stops itself when ShowCountdown returns false. A
 * tap opens the rally's window by ID.
 */
namespace tovo.Marches;

/// <summary>A rally in the hall of war's lists.</summary>
public sealed class UIRallyListing : View
{
    private Label _ownerLabel = null!;
    private Label _targetLabel = null!;
    private Label _troopsLabel = null!;
    private ProgressBar _countdown = null!;
    private Image _ownerPortrait = null!;
    private Image _targetPortrait = null!;
    private Rally? _rally;

    public void Set(Rally rally)
    {
        _rally = rally;
        Node.Name = $"{rally.ID}";
        _ownerLabel.Text = RallyLooks.Tagged(rally.Owner);
        _targetLabel.Text = RallyLooks.TargetName(rally.Target);
        _troopsLabel.Text = Localization.Fact(
            rally.IsOffensive ? "RallyTroopsLabel" : "TroopsReinforced",
            RallyLooks.Fullness(rally)
        );
        (_ownerPortrait.SpriteName, _targetPortrait.SpriteName) = (
            RallyLooks.Portrait(rally.Owner),
            RallyLooks.Portrait(rally.Target)
        );
        // Ends the timer of an earlier Set before a new one starts.
        CancelInvoke();
        Repeat(UpdateRallyTimer, 1, 1);
        // Draws the first second at once. It must follow Repeat, because it may cancel the timer
        // straight away when the countdown is over.
        UpdateRallyTimer();
    }

    protected override Node Build() =>
        Theme
            .CardRow(
                Theme.Portrait(out _ownerPortrait, size: 124),
                Ui.Column(
                        4,
                        Ui.Row(
                            8,
                            _ownerLabel = Name(),
                            Theme.Icon("attack_icon", 48),
                            _targetLabel = Name().TextAlign(Align.Right)
                        ),
                        _troopsLabel = Theme.Caption().Centered(),
                        _countdown = Theme.ProgressBar()
                    )
                    .Grow(),
                Theme.Portrait(out _targetPortrait, size: 124)
            )
            .OnClick(Open);

    /// <summary>
    /// Only Set starts the timer again, so a card that was hidden needs a new Set to count on.
    /// </summary>
    protected override void OnDisabled() => CancelInvoke();

    private void Open()
    {
        // The ID is passed so that the window opens the currently listed rally, and nothing opens
        // if it is gone.
        if (_rally != null)
            GameManager.Instance.uiScripts.uiRally.OpenRallyDetailsByID(_rally.ID, _rally);
    }

    private static Label Name() => Theme.Strong().FontSize(30).Plain().OneLine().Grow();

    private void UpdateRallyTimer()
    {
        if (_rally != null && !RallyLooks.ShowCountdown(_rally, _countdown))
            CancelInvoke();
    }
}
