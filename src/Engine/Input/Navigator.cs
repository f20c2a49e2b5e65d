namespace Zund.Engine;

/// <summary>
/// The selected control, for a player without a mouse: the arrows move a ring between the controls within reach, and
/// Enter presses the one it is on. The ring appears with the first such key and goes with the next press of the pointer.
/// </summary>
public static class Navigator
{
    /// <summary>How much more a step to the side counts than a step ahead.</summary>
    private const float SidewaysCost = 3;
    private const int Remembered = 8;

    /// <summary>The controls pressed last, so that the ring returns to the one that opened what has closed.</summary>
    private static readonly List<Node> Trail = [];

    /// <summary>What the ring is on, and since when, unless the player has led it there himself.</summary>
    private static Aim? _lit;
    private static double _litAt;

    public static Node? Selected { get; private set; }
    public static bool IsShown { get; private set; }

    /// <summary>The node that wears the ring.</summary>
    internal static Node? Ringed => IsShown ? Selected : null;

    public static void Select(Node? node)
    {
        Selected = node;
        for (var above = Ringed?.Parent; above != null; above = above.Parent)
            above.Get<ScrollView>()?.Reveal(node!, animate: true);
    }

    /// <summary>Presses the node's control, as Enter does.</summary>
    public static void Submit(Node node)
    {
        Trail.Remove(node);
        Trail.Insert(0, node);
        if (Trail.Count > Remembered)
            Trail.RemoveAt(Remembered);
        Input.RaisePressed(node);
        ControlOf(node)?.OnSubmit();
    }

    /// <summary>Runs a change that may rebuild the controls within a node, and leaves the ring where it was.</summary>
    public static void KeepPlace(Node within, Action change)
    {
        var place = new Stack<int>();
        for (var node = Ringed; node != null && node != within; node = node.Parent)
            place.Push(node.SiblingIndex);
        var wasWithin = Ringed?.IsWithin(within) == true;
        change();
        if (!wasWithin || Selected is { ActiveInHierarchy: true })
            return;
        var successor = within;
        while (successor != null && place.TryPop(out var index))
            successor = successor.Children.ElementAtOrDefault(index);
        if (successor != null && ControlOf(successor) != null)
            Selected = successor;
    }

    /// <summary>Whether the node has a control to select that nothing covers. One scrolled out of an open list counts.</summary>
    public static bool CanReach(Node? node) =>
        node.IsAlive() && ControlOf(node!) != null && (HitTest.Reaches(node!) || IsScrolledAway(node!));

    internal static void Press(Key key, bool shift)
    {
        if (key == Key.Tab && MoveToField(shift ? -1 : 1))
            return;
        var direction = DirectionOf(key);
        if (direction == Vector2.Zero && key is not (Key.Enter or Key.Tab))
            return;
        // The first key only shows where the ring is, so that a stray Enter buys nothing.
        var wasOn = CanReach(Ringed);
        IsShown = true;
        if (!wasOn)
            Select(CanReach(Selected) ? Selected : Fallback());
        else if (key == Key.Enter)
        {
            if (IsMeant())
                Submit(Selected!);
            return;
        }
        else if (key == Key.Tab)
            Select(Neighbour(Candidates(), Selected, shift ? -1 : 1));
        else if (!ControlOf(Selected!)!.OnArrow(direction))
            Select(Nearest(Selected!, direction) ?? Selected);
        if (wasOn)
            (_lit, _litAt) = (Aim.At(Selected), double.NegativeInfinity);
    }

    internal static void Update()
    {
        if (Pointer.WentDown)
            (IsShown, _lit) = (false, null);
        else if (IsShown && !CanReach(Selected) && Fallback() is { } other)
            Select(other);
        Watch();
    }

    internal static void Reset()
    {
        (Selected, IsShown, _lit) = (null, false, null);
        Trail.Clear();
    }

    private static void Watch()
    {
        if (Ringed != null && Aim.At(Ringed) is var aim && !aim.IsSame(_lit))
            (_lit, _litAt) = (aim, Clock.RealTime);
    }

    /// <summary>
    /// Whoever presses Enter twice has not yet read the question that the first press has opened, and whoever has scrolled
    /// on does not see what he would pay for.
    /// </summary>
    private static bool IsMeant()
    {
        Watch();
        var isMeant =
            _lit is { Stake: Stake.None }
            || (HitTest.Reaches(Selected!) && Clock.RealTime - _litAt >= ClickGuard.Thought);
        _litAt = isMeant ? double.NegativeInfinity : Clock.RealTime;
        if (!isMeant)
            Select(Selected);
        // As with clicks, whoever goes on means to pay, but a question may stay unread for longer.
        if (_lit is { Stake: Stake.Payment })
            _litAt -= ClickGuard.Thought - ClickGuard.Reaction;
        return isMeant;
    }

    private static Vector2 DirectionOf(Key key) =>
        key switch
        {
            Key.Left => -Vector2.UnitX,
            Key.Right => Vector2.UnitX,
            Key.Up => Vector2.UnitY,
            Key.Down => -Vector2.UnitY,
            _ => Vector2.Zero,
        };

    private static Control? ControlOf(Node node) =>
        Array.Find(node.Widget.Controls, static control => control is { IsSelectable: true, IsUsable: true });

    private static List<Node> Candidates() =>
        [.. HitTest.ScreenControls().Select(control => control.Node).Distinct().Where(CanReach)];

    private static Node? Fallback() => Trail.Find(CanReach) ?? Candidates().Find(HitTest.Reaches);

    private static bool IsScrolledAway(Node node)
    {
        var centre = node.Widget.ScreenRect.Center;
        for (var view = ViewOf(node); view != null; view = ViewOf(view.Node))
        {
            var window = view.Widget.ScreenRect;
            if (!window.Contains(centre) && HitTest.At(window.Center)?.IsWithin(view.Node) == true)
                return !HitTest.IsShutOff(node);
        }
        return false;
    }

    private static ScrollView? ViewOf(Node node) => node.Parent?.GetInParents<ScrollView>();

    private static bool MoveToField(int step)
    {
        var fields = Candidates().FindAll(node => node.Get<TextField>() != null);
        if (Neighbour(fields, TextField.Focused, step) is not { } next)
            return false;
        next.Require<TextField>().Focus();
        Select(next);
        ViewOf(next)?.Reveal(next, animate: true);
        return true;
    }

    private static Node? Neighbour(List<Node> nodes, Node? from, int step)
    {
        var index = from == null ? -1 : nodes.IndexOf(from);
        return nodes.Count == 0 ? null
            : index < 0 ? nodes[step > 0 ? 0 : ^1]
            : nodes[(index + step + nodes.Count) % nodes.Count];
    }

    // A list is walked to its end before the ring leaves it, and entered only at a row that is in sight.
    private static Node? Nearest(Node from, Vector2 direction)
    {
        var (box, view) = (from.Widget.ScreenRect, ViewOf(from));
        var ahead = Candidates().FindAll(node => node != from && Cost(box, node.Widget.ScreenRect, direction) != null);
        var inView = ahead.FindAll(node => view != null && node.IsWithin(view.Node));
        return (inView.Count > 0 ? inView : ahead.Where(HitTest.Reaches)).MinBy(node =>
            Cost(box, node.Widget.ScreenRect, direction)
        );
    }

    /// <summary>Null for a box that does not lie that way.</summary>
    private static float? Cost(Rect from, Rect to, Vector2 direction)
    {
        var (along, across) = direction.X != 0 ? (0, 1) : (1, 0);
        var offset = to.Center - from.Center;
        var gap = Vector2.Max(Vector2.Zero, Vector2.Abs(offset) - (from.Size + to.Size) / 2);
        return Vector2.Dot(offset, direction) < Math.Max(from.Size[along], to.Size[along]) / 2
            ? null
            : gap[along] + SidewaysCost * gap[across] + Math.Abs(offset[across]) / 10;
    }
}
