namespace tovo.UI;

/// <summary>The corner of a tooltip at which the tapped point lies.</summary>
public enum TooltipOrientation
{
    None,
    BottomLeft,
    TopLeft,
    BottomRight,
    TopRight,
}
