namespace Zund.Harness;

// A target is a label's text or term, a node's name or a sprite's name. Failing those, a part of a text will do.
public sealed partial class Play
{
    /// <summary>How long a target may take to appear, in game seconds.</summary>
    private const double Patience = 3;

    /// <summary>The pause after each action, in which replies arrive and windows finish opening.</summary>
    private const double Beat = 0.6;

    private const int ReactionFrames = 10;

    /// <summary>How far a target may move in a frame, in pixels.</summary>
    private const float MostDrift = 5;

    /// <summary>Every text on the screen, from back to front.</summary>
    public IReadOnlyList<string> Texts => [.. Sight.Labels().Select(label => label.PlainText)];

    /// <summary>
    /// Clicks as a mouse does, which then rests there, after scrolling the target into view. Index picks among several of one name.
    /// </summary>
    public Play Tap(string target, int index = 0) => TapAt(Reach(target, () => Sight.Matching(target), index));

    public Play Tap(Node target) => TapAt(Reach(target.Path, () => [target], 0));

    /// <summary>Taps the target that shares a row or card with another, such as the "Use" beside "Small chest".</summary>
    public Play Tap(string target, string beside) =>
        TapAt(Reach($"{target} beside {beside}", () => Nearest(Sight.Matching(target), Sight.Matching(beside)), 0));

    /// <summary>The second tap falls on the same spot, whatever lies there by then.</summary>
    public Play TapTwice(string target)
    {
        var point = Reach(target, () => Sight.Matching(target), 0);
        PressAt(point);
        Input.ReleasePointer();
        return Frames(3).TapAt(point);
    }

    /// <summary>Clicks on and on in one place, so many seconds apart, whatever lies there by then.</summary>
    public Play TapImpatiently(string target, int times = 4, double apart = 0.3) =>
        TapImpatiently(Reach(target, () => Sight.Matching(target), 0), times, apart);

    public Play TapImpatiently(Vector2 point, int times = 4, double apart = 0.3)
    {
        for (var i = 1; i < times; i++)
        {
            PressAt(point);
            Input.ReleasePointer();
            Frames((int)Math.Round(apart * FramesPerSecond) - 1);
        }
        return TapAt(point);
    }

    /// <summary>Screen pixels, origin bottom left.</summary>
    public Play TapAt(Vector2 point) => PressAt(point).Release();

    public Play Press(string target) => PressAt(Reach(target, () => Sight.Matching(target), 0));

    public Play PressAt(Vector2 point)
    {
        _heard.Clear();
        Input.MovePointer(point);
        Input.PressPointer();
        return Frames();
    }

    /// <summary>Lets go of the button. The pointer stays where it is.</summary>
    public Play Release()
    {
        Input.ReleasePointer();
        return Wait(Beat);
    }

    /// <summary>Takes the pointer out of the window, so that no row of clicks goes on and nothing is hovered over.</summary>
    public Play MoveAway()
    {
        Input.MovePointer(new Vector2(-1));
        return Frames();
    }

    public Play Drag(string target, Vector2 by) => Drag(Centre(target), Centre(target) + by);

    /// <summary>Comes to rest before it lifts, unless it is to fling.</summary>
    public Play Drag(Vector2 from, Vector2 to, bool fling = false) =>
        DragAndHold(from, to).Frames(fling ? 0 : 8).Release();

    public Play DragAndHold(Vector2 from, Vector2 to)
    {
        const int steps = 8;
        PressAt(from);
        for (var i = 1; i <= steps; i++)
        {
            Input.MovePointer(Vector2.Lerp(from, to, (float)i / steps));
            Frames();
        }
        return this;
    }

    /// <summary>Two fingers, left and right of a point, go from one distance to another.</summary>
    public Play Pinch(Vector2 centre, float fromSpread, float toSpread)
    {
        const int steps = 8;
        PressAt(centre - new Vector2(fromSpread / 2, 0));
        for (var i = 0; i <= steps; i++)
        {
            var reach = new Vector2(float.Lerp(fromSpread, toSpread, (float)i / steps) / 2, 0);
            Input.MovePointer(centre - reach);
            Input.MoveFinger(1, centre + reach);
            Frames();
        }
        Input.LiftFinger(1);
        return Frames(8).Release();
    }

    /// <summary>Negative notches scroll down.</summary>
    public Play Wheel(string target, float notches) => Wheel(Centre(target), notches);

    /// <summary>Over the middle of the page.</summary>
    public Play Wheel(float notches) => Wheel(Screen.Size / 2, notches);

    public Play Wheel(Vector2 point, float notches)
    {
        Input.MovePointer(point);
        Input.TurnWheel(notches);
        return Wait(Beat);
    }

    /// <summary>Types into the field that has the focus.</summary>
    public Play Type(string text)
    {
        if (TextField.Focused == null)
            throw Failure("No text field has the focus");
        Input.Type(text);
        return Frames();
    }

    /// <summary>Taps a field and types over what it holds.</summary>
    public Play Type(string field, string text)
    {
        Tap(field);
        Input.PressKey(Key.SelectAll);
        Input.PressKey(Key.Backspace);
        return Type(text);
    }

    public Play Press(Key key)
    {
        Input.PressKey(key);
        return Wait(Beat);
    }

    public Play Escape() => Press(Key.Escape);

    public bool Shows(string target) => Sight.Matching(target).Count > 0;

    public Play ShouldShow(params string[] targets)
    {
        foreach (var target in targets)
            Find(target);
        return this;
    }

    public Play ShouldNotShow(string target) => Shows(target) ? throw Failure($"\"{target}\" is showing") : this;

    public Node Find(string target) =>
        RunUntil(() => Shows(target), Patience)
            ? Sight.Matching(target)[0]
            : throw Failure($"\"{target}\" is not showing");

    /// <summary>The target's component, or the nearest above it: <c>Find&lt;Button&gt;("Train").Interactable</c>.</summary>
    public T Find<T>(string target)
        where T : class
    {
        Find(target);
        return Sight.Matching(target).Select(node => node.GetInParents<T>()).OfType<T>().FirstOrDefault()
            ?? throw Failure($"\"{target}\" has no {typeof(T).Name}");
    }

    private static List<Node> Nearest(List<Node> targets, List<Node> neighbours) =>
        [
            .. targets
                .Where(_ => neighbours.Count > 0)
                .OrderBy(target => neighbours.Min(other => StepsUp(other, target)))
                .Take(1),
        ];

    private static int StepsUp(Node from, Node target) =>
        Sight.Upwards(from).TakeWhile(above => !target.IsWithin(above)).Count();

    /// <summary>The control that a finger on the node works.</summary>
    internal static Control? ControlOf(Node node) =>
        (HitTest.Receiver(node)?.Get<Control>() is { } above and not ScrollView ? above : null)
        ?? node.GetAllInChildren<Control>().FirstOrDefault(control => control is not ScrollView);

    private static string? Obstacle(Node node, Control control, out Vector2 point)
    {
        var aim = node.IsWithin(control.Node) ? node : control.Node;
        point = aim.Widget.ScreenRect.Center;
        if (HitTest.Receiver(HitTest.At(point)) != control.Node)
        {
            foreach (
                var view in Sight.Upwards(aim.Parent).Select(above => above.Get<ScrollView>()).OfType<ScrollView>()
            )
                view.CenterOn(aim);
            point = aim.Widget.ScreenRect.Center;
        }
        var hit = HitTest.At(point);
        return HitTest.Receiver(hit) != control.Node ? (hit == null ? "is out of reach" : $"is covered by {hit.Path}")
            : !control.IsUsable ? "is disabled"
            : control is Button { HasHandler: false } ? "has no handler"
            : null;
    }

    private Vector2 Centre(string target) => Find(target).Widget.ScreenRect.Center;

    private Vector2 Reach(string description, Func<List<Node>> candidates, int index)
    {
        var (point, problem, control) = (Vector2.Zero, "", (Control?)null);
        var (last, framesAtRest, hasWaited) = (new Vector2(float.NaN), 0, false);
        return RunUntil(() => TryReach() && IsSeen(), Patience) ? point : throw Failure($"\"{description}\" {problem}");

        // He takes a moment to see what he has waited for, or what costs him something.
        bool IsSeen()
        {
            framesAtRest = Vector2.Distance(point, last) < MostDrift ? framesAtRest + 1 : 0;
            last = point;
            return framesAtRest >= (hasWaited || control is Button { Stake: not Stake.None } ? ReactionFrames : 1);
        }

        bool TryReach()
        {
            var nodes = candidates();
            problem = nodes.Count == 0 ? "is not showing" : "is not tappable";
            var skip = index;
            var pairs = nodes
                .Select(node => (Node: node, Control: ControlOf(node)))
                .Where(pair => pair.Control != null);
            // A title may read like a button, and lie on a tappable backdrop.
            foreach (
                var pair in pairs
                    .DistinctBy(pair => pair.Control)
                    .OrderBy(pair => pair.Control is Button { ShowsState: false })
            )
            {
                if (Obstacle(pair.Node, control = pair.Control!, out point) is { } obstacle)
                    problem = obstacle;
                else if (skip-- == 0)
                {
                    problem = "does not stay in one place";
                    return true;
                }
            }
            hasWaited = true;
            return false;
        }
    }
}
