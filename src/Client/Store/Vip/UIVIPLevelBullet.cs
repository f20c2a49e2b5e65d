/*
 * Draws a level as a round button whose colour, rays and lock follow its state. Set stores the
 * state and level and redraws, while Focus separately enlarges the bullet and changes its opacity,
 * so either can change without the other.
 */
namespace tovo.Store;

/// <summary>One level on the VIP window's strip.</summary>
public sealed class UIVIPLevelBullet : View
{
    public enum VipLevelState
    {
        Available,
        Current,
        Active,
        Locked,
    }

    /// <summary>
    /// Leaves room for the focused face: 130 scaled by 1.3 is 169, still under 190.
    /// </summary>
    public const float Width = 190;

    private Node _face = null!;
    private Node activeParent = null!;
    private Node lockedParent = null!;
    private Label levelLabel = null!;

    public byte Level { get; private set; }
    public VipLevelState VipState { get; private set; }

    /// <summary>
    /// Rays belong to Active alone and the lock to Locked alone. Locked also takes the plain
    /// background, through the default case.
    /// </summary>
    public void Set(VipLevelState levelState, byte level)
    {
        (VipState, Level, levelLabel.Text) = (levelState, level, $"{level}");
        activeParent.SetActive(levelState == VipLevelState.Active);
        lockedParent.SetActive(levelState == VipLevelState.Locked);
        _face.Background(
            levelState switch
            {
                VipLevelState.Available => "button_round_green",
                VipLevelState.Current => "button_round_blue",
                VipLevelState.Active => "button_round_gold",
                _ => "button_round_plain",
            }
        );
    }

    public void Focus(bool on)
    {
        // Stops a scaling still under way, so that quick changes of focus do not pull the face in
        // two directions.
        _face.KillTweens();
        _face.Opacity(on ? 1 : 0.65f).TweenScale(on ? 1.3f : 1, 0.2f);
    }

    protected override Node Build() =>
        Ui.Stack(
                activeParent = Theme.Rays(230).Anchor(Align.Center),
                _face = Ui.Stack(
                        levelLabel = Theme.Outlined().FontSize(52).OneLine().Margin(bottom: 8),
                        lockedParent = Theme.Icon("icon_lock", 48).Anchor(Align.BottomRight)
                    )
                    .Size(130)
            )
            .Size(Width);
}
