namespace Zund.Engine;

/// <summary>Where each control was over the last second: what the player can have seen and gone for.</summary>
internal sealed class Glances
{
    /// <summary>The longest time ago that can be asked for.</summary>
    public const float Memory = 1;
    private const float Interval = 0.1f;

    /// <summary>How far a control may shift, as by a longer number beside it, and still be found.</summary>
    private const float Slack = Pointer.DragThreshold;

    /// <summary>The oldest first.</summary>
    private readonly List<Glance> _kept = [];

    public void Take()
    {
        var now = Clock.PreciseRealTime;
        if (_kept is [.., var last] && now - last.Time < Interval)
            return;
        var glance = _kept is [var oldest, var next, ..] && now - next.Time >= Memory ? oldest : new Glance();
        _kept.Remove(glance);
        glance.Take(now);
        _kept.Add(glance);
    }

    /// <summary>Whether it was at that point so many seconds ago, covered or not.</summary>
    public bool Showed(Aim aim, Vector2 point, float age)
    {
        var now = Clock.PreciseRealTime;
        for (var i = _kept.Count - 1; i >= 0; i--)
            if (now - _kept[i].Time >= age)
                return _kept[i].Shows(aim, point);
        return true;
    }

    private sealed class Glance
    {
        private readonly List<(Aim Aim, Rect? Box)> _controls = [];

        public double Time { get; private set; }

        public void Take(double time)
        {
            Time = time;
            _controls.Clear();
            foreach (var canvas in Canvas.Sorted)
                if (canvas.IsRoot && !HitTest.IsShutOff(canvas.Node.Parent))
                    Add(canvas.Widget, canvas.Widget.ScreenMatrix, Aim.NameOf(canvas.Node), canvas.Projection != null);
        }

        public bool Shows(Aim aim, Vector2 point)
        {
            foreach (var (shown, box) in _controls)
                if (!aim.Replaces(shown) && (box is not { } there || Reaches(there, point)))
                    return true;
            return false;
        }

        private static bool Reaches(Rect box, Vector2 point) =>
            new Rect(box.X - Slack, box.Y - Slack, box.Width + 2 * Slack, box.Height + 2 * Slack).Contains(point);

        // What stands in the world moves with the camera, under the player's own hand.
        private void Add(Widget widget, in Matrix3x2 matrix, int name, bool isInWorld)
        {
            if (widget.Panel is { } panel && HitTest.LetsThrough(panel))
                return;
            if (HitTest.HasControl(widget))
                _controls.Add((new Aim(widget.Node, name), isInWorld ? null : Widget.Bounds(widget.Box, matrix)));
            var children = widget.Node.Children;
            for (var i = 0; i < children.Count; i++)
                if (
                    children[i] is { Active: true, Widget: { Canvas: not { IsRoot: true } } child }
                    && (child.Controls.Length > 0 || children[i].ChildCount > 0) // most are labels and pictures
                )
                    Add(child, child.LocalMatrix * matrix, Aim.NameOf(name, children[i]), isInWorld);
        }
    }
}
