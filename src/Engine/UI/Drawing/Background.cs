namespace Zund.Engine;

/// <summary>An image behind all else on its node. It covers the padding too and never asks for room.</summary>
public sealed class Background : Image
{
    internal override Rect Box => Widget.Box;

    public override float NaturalWidth() => 0;

    public override float HeightFor(float width) => 0;

    protected override void OnAttached() => Mode = ImageMode.Stretch;
}
