/*
 * Follows UpdateAvailableQuests while enabled, fading the badge in from 1 upwards and out at 0. It
 * pulses only on a rise: going from 2 to 3 pulses, from 3 to 1 does not.
 */
namespace tovo.Quests;

/// <summary>The number of timed quests that can be started. It pulses as it grows.</summary>
public sealed class UICompletedQuestsNotify : View
{
    private const float FadeTime = 0.3f;

    private Label uncollectedQuestsLabel = null!;
    private int lastUncollectedQuestsNumber;
    private Tween? _pulse;

    public Node uncollectedQuestsHolder { get; private set; } = null!;

    public void OnUpdateAvailableQuests(int availableQuests)
    {
        uncollectedQuestsHolder.Fade(availableQuests < 1 ? 0 : 1, FadeTime);
        // Below 1 the old number stays, so the text doesn't change while the badge fades out.
        if (availableQuests >= 1)
            uncollectedQuestsLabel.Text = $"{availableQuests}";
        if (availableQuests > lastUncollectedQuestsNumber)
            Pulse();
        lastUncollectedQuestsNumber = availableQuests;
    }

    protected override Node Build() =>
        uncollectedQuestsHolder = Ui.Stack(
                uncollectedQuestsLabel = Theme.Outlined().FontSize(28).OneLine().Margin(bottom: 4)
            )
            .Background("button_round_blue")
            .Size(56)
            .Opacity(0)
            .IgnoresInput();

    protected override void OnEnabled() =>
        WhileEnabled(GameManager.UpdateAvailableQuests.Subscribe(OnUpdateAvailableQuests));

    private void Pulse()
    {
        // Completing the old pulse runs its OnComplete, which resets the scale, so the new tween
        // doesn't start from a half-swollen badge.
        _pulse?.Kill(complete: true);
        _pulse = uncollectedQuestsHolder
            .TweenScale(new Vector3(1.7f, 1.7f, 1), 0.5f)
            .SetLoops(4, LoopType.Yoyo)
            .OnComplete(() => uncollectedQuestsHolder.LocalScale = Vector3.One);
    }
}
