/*
 * Draws one side as a large pressable picture with its adviser and description, and shows whether
 * it is the player's own. SetActive and SetSelected both go through Show, which sets the control,
 * the badge and the opacity together. Build must have run before either is called, as it fills the
 * fields they change.
 */
namespace tovo.Accounts;

/// <summary>A side's land, with its adviser.</summary>
public sealed class UISelectPlayerSideButton(PlayerSide side, Action onClick) : View
{
    private const float FadeSeconds = 0.1f;

    private Button button = null!;
    /// <summary>
    /// The badge above the picture that marks the player's own side.
    /// </summary>
    private Node _own = null!;

    public void SetActive() => Show(isOwn: false);

    public void SetSelected() => Show(isOwn: true);

    /// <summary>
    /// Sprites and terms are derived from the side: North gives the banner "side_north" and the
    /// title "NorthSide". The adviser's picture uses the side's number instead, so renaming or
    /// renumbering the enum also changes what is looked up.
    /// </summary>
    protected override Node Build() =>
        Ui.Stack(
            button = Theme.Pressable(
                Ui.Column(
                    Theme.SmallGap,
                    Theme
                        .Banner($"side_{side}".ToLowerInvariant(), height: null)
                        .Grow()
                        .With(
                            Theme.Title($"{side}Side").Anchor(Align.Top, y: -36),
                            Theme.Icon($"{(int)side}_advisor_circle", 330).Anchor(Align.Bottom, y: 24)
                        ),
                    Theme
                        .Card(
                            Theme.Heading($"{side}SideAdviserName").OneLine().Centered(),
                            Theme.Body($"{side}SideDescription").FontSize(30).Centered().Balanced()
                        )
                        .Height(260)
                ),
                onClick
            ),
            _own = Theme.Pill(Theme.Strong("SelectSideOwn").OneLine()).Anchor(Align.Top, y: -130)
        );

    // Only the control is switched off: the player's own land must not turn grey.
    private void Show(bool isOwn)
    {
        (button.Enabled, _own.Active) = (!isOwn, isOwn);
        // The player's own side fades to half opacity within 0.1 seconds, and a side that becomes
        // available returns to full.
        button.Node.Fade(isOwn ? 0.5f : 1, FadeSeconds);
    }
}
