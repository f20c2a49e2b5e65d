/*
 * Copies its message into a label on showing, grows its content from nothing, and shrinks it on
 * leaving; each tween reports its end to BaseScreen.
 */
namespace ScreenMgr;

/// <summary>A screen that shows one message and bounces in slowly.</summary>
public abstract class Popup : BaseScreen
{
    public string Message { get; set; } = "";

    protected Label? textMessage;

    /// <summary>
    /// Message is read only here, so a later change waits for the next showing.
    /// </summary>
    protected override void OnShow() => textMessage?.Text = Message;

    protected override void OnAnimationIn() =>
        Content.TweenScale(1, 0.5f).From(Vector3.Zero).SetEase(Ease.OutBack).OnComplete(OnAnimationInEnd);

    protected override void OnAnimationOut() =>
        Content.TweenScale(0, 0.3f).SetEase(Ease.OutCubic).OnComplete(OnAnimationOutEnd);
}
