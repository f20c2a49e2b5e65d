/*
 * Wraps widget properties in getter and setter closures for Tween.To, so each step has the side
 * effects of setting that property.
 */
namespace Zund.Engine;

/// <summary>Tweens of widgets; each has the node as its target.</summary>
public static class WidgetTweens
{
    /// <summary>Fades the node and all under it.</summary>
    public static Tween Fade(this IHasNode target, float alpha, float duration)
    {
        var panel = target.Node.GetOrAdd<Panel>();
        return Tween.To(() => panel.Alpha, value => panel.Alpha = value, alpha, duration).SetTarget(target.Node);
    }

    /// <summary>
    /// Offset counts from where the layout puts the box, so an end of (0, 0) brings it home.
    /// </summary>
    public static Tween TweenOffset(this IHasNode target, Vector2 end, float duration)
    {
        var box = target.Node.Widget;
        return Tween.To(() => box.Offset, value => box.Offset = value, end, duration).SetTarget(target.Node);
    }

    /// <summary>
    /// Writing Size sets FixedWidth and FixedHeight, so the box no longer follows its content
    /// afterwards, and each changed value invalidates the layout.
    /// </summary>
    public static Tween TweenSize(this IHasNode target, Vector2 end, float duration)
    {
        var box = target.Node.Widget;
        return Tween.To(() => box.Size, value => box.Size = value, end, duration).SetTarget(target.Node);
    }

    public static Tween TweenFill(this Image image, float end, float duration) =>
        Tween.To(() => image.FillAmount, value => image.FillAmount = value, end, duration).SetTarget(image.Node);
}
