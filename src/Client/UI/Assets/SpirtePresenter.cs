/*
 * Swaps the sprite of a single image and, when animated, slides it in from the left by xOffset
 * while it fades in.
 */
namespace tovo.UI;

/// <summary>Shows a building's picture, at once or sliding and fading in.</summary>
public sealed class SpirtePresenter : View
{
    private Image image_a = null!;
    private Tween? seq;

    public float duration { get; set; } = 0.5f;
    public float xOffset { get; set; } = 22;

    public void ShowSingle(string spriteName, bool animated)
    {
        // The old tween would otherwise go on moving the new picture.
        seq?.Kill();
        image_a.SpriteName = spriteName;
        image_a.Opacity(animated ? 0 : 1).Offset(animated ? -xOffset : 0, 0);
        // By default the fade is done after 0.25 s, halfway through the slide.
        if (animated)
            seq = Tween
                .Sequence()
                .Append(image_a.Fade(1, duration / 2))
                .Join(image_a.TweenOffset(Vector2.Zero, duration).SetEase(Ease.OutBack));
    }

    protected override Node Build() => image_a = Ui.Image().Fill().Opacity(0);
}
