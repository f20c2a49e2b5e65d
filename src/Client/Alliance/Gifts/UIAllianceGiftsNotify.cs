/*
 * Shows how many gifts can be opened, fading the badge out at zero and pulsing it when the number
 * grows. OnUpdateEvent does all the drawing and is reached through two signals and by direct calls
 * from GameManager. While enabled, the view also compares the count every second and fires the
 * gifts signal when it has changed, which brings the gift window up to date too.
 */
namespace tovo.Alliances;

/// <summary>A little parcel on the footer's alliance button, with the number of gifts that wait to be opened.</summary>
public sealed class UIAllianceGiftsNotify : View
{
    private const float FadeTime = 0.3f;

    private Label number = null!;
    /// <summary>
    /// The count at the last update. It starts at 0, so the first update that finds gifts pulses.
    /// </summary>
    private int lastUncollectedQuestsNumber;
    private Tween? _fade;
    private Tween? _pulse;

    private Node Badge => number.Node.Parent!;

    public void OnUpdateEvent()
    {
        var count = Game.Instance.AvailableAllianceGifts;
        _fade?.Kill();
        _fade = Badge.Fade(count < 1 ? 0 : 1, FadeTime);
        // At zero the old number stays in place while the badge fades out.
        if (count >= 1)
            number.Text = $"{count}";
        if (count > lastUncollectedQuestsNumber)
            Pulse();
        lastUncollectedQuestsNumber = count;
    }

    protected override Node Build() =>
        Theme
            .Icon("alliance_gift", 68)
            .With(number = Theme.Outlined().FontSize(30).OneLine().Anchor(Align.Bottom, 0, -4))
            .Opacity(0)
            .IgnoresInput();

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateAllianceGifts.Subscribe(OnUpdateEvent));
        WhileEnabled(GameManager.UpdateAllianceGiftLevel.Subscribe(OnUpdateEvent));
        Repeat(NoticeExpiries, 0, 1);
    }

    protected override void OnDisabled() => CancelInvoke();

    // No push says that a gift has expired.
    private void NoticeExpiries()
    {
        // The signal leads back to OnUpdateEvent, which stores the new count, so one change fires
        // once and not every second.
        if (Game.Instance.AvailableAllianceGifts != lastUncollectedQuestsNumber)
            GameManager.FireUpdateAllianceGiftEvent();
    }

    private void Pulse()
    {
        _pulse?.Kill();
        // A pulse that was cut short may leave the badge partly shrunk, so the next starts again
        // from full size.
        Badge.LocalScale = Vector3.One;
        // Four half-second legs back and forth shrink the badge to 0.7 and restore it twice, in
        // two seconds.
        _pulse = Badge
            .TweenScale(new Vector3(0.7f, 0.7f, 1), 0.5f)
            .SetLoops(4, LoopType.Yoyo)
            .OnComplete(() => Badge.LocalScale = Vector3.One);
    }
}
