namespace Zund.Engine;

/// <summary>Finds what a finger would touch: the frontmost control or blocking widget, through clips and canvases. Nothing beside a page is in reach.</summary>
public static class HitTest
{
    /// <param name="pastWaiting">Looks through what covers the screen only until an answer has come.</param>
    public static Node? At(Vector2 screenPoint, bool pastWaiting = false)
    {
        if (!Screen.Rect.Contains(screenPoint))
            return null;
        var canvases = Canvas.Sorted;
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            if (pastWaiting && canvases[i].IsWaiting)
                continue;
            var widget = canvases[i].Widget;
            if (
                !IsShutOff(widget.Node.Parent)
                && Matrix3x2.Invert(widget.ScreenMatrix, out var inverse)
                && Search(widget, Vector2.Transform(screenPoint, inverse)) is { } hit
            )
                return hit;
            if (!Screen.Page.Contains(screenPoint) && Cover.On(canvases[i], Screen.Page) != null)
                return canvases[i].Node;
        }
        return null;
    }

    /// <summary>The node whose controls get a press on this one: itself or the nearest above it that has any.</summary>
    public static Node? Receiver(Node? hit)
    {
        while (hit != null && !(hit.ExistingWidget is { } widget && HasControl(widget)))
            hit = hit.Parent;
        return hit;
    }

    /// <summary>Whether a finger on the middle of a node would work that node's controls.</summary>
    public static bool Reaches(Node node) => Receiver(At(node.Widget.ScreenRect.Center)) == node;

    /// <summary>The usable controls on the screen's canvases, covered or not; those that stand in the world are left out.</summary>
    public static List<Control> ScreenControls()
    {
        List<Control> found = [];
        foreach (var canvas in Canvas.Sorted)
            if (canvas.RootSize != null)
                AddControls(canvas.Widget, found);
        return found;
    }

    /// <summary>Whether a solid part of it is drawn there, also of what lets the pointer through.</summary>
    internal static bool Shows(Widget root, Vector2 screenPoint) =>
        Matrix3x2.Invert(root.ScreenMatrix, out var inverse) && IsDrawn(root, Vector2.Transform(screenPoint, inverse));

    private static bool IsDrawn(Widget widget, Vector2 point)
    {
        if (widget.Panel is { IsInvisible: true })
            return false;
        foreach (var graphic in widget.Graphics)
            if (graphic.Enabled && graphic.Covers(point))
                return true;
        var children = widget.Node.Children;
        for (var i = 0; i < children.Count; i++)
            if (
                children[i] is { Active: true, Widget: var child }
                && Matrix3x2.Invert(child.LocalMatrix, out var inverse)
                && IsDrawn(child, Vector2.Transform(point, inverse))
            )
                return true;
        return false;
    }

    private static void AddControls(Widget widget, List<Control> found)
    {
        foreach (var control in widget.Controls)
            if (control.IsUsable)
                found.Add(control);
        var children = widget.Node.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i] is { Active: true, Widget: { Canvas: not { RootSize: not null } } child })
                AddControls(child, found);
    }

    private static Node? Search(Widget widget, Vector2 point)
    {
        var inside = widget.SpansWindow || widget.Box.Contains(point);
        if (widget.Panel is { } panel && (LetsThrough(panel) || (panel.Clips && !inside)))
            return null;
        var children = widget.Node.Children;
        for (var i = children.Count - 1; i >= 0; i--)
        {
            if (
                children[i] is { Active: true, Widget: { Canvas: null } child }
                && Matrix3x2.Invert(child.LocalMatrix, out var inverse)
                && Search(child, Vector2.Transform(point, inverse)) is { } hit
            )
                return hit;
        }
        return inside && (widget.BlocksInput || HasControl(widget)) ? widget.Node : null;
    }

    internal static bool HasControl(Widget widget)
    {
        foreach (var control in widget.Controls)
            if (control.Enabled)
                return true;
        return false;
    }

    internal static bool LetsThrough(Panel panel) => !panel.BlocksInput || panel.IsInvisible;

    internal static bool IsShutOff(Node? node) =>
        node != null && ((node.ExistingWidget?.Panel is { } panel && LetsThrough(panel)) || IsShutOff(node.Parent));
}
