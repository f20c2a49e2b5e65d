using System.Reflection;

namespace Zund.Bench;

/// <param name="IsDue">What the tour waits for, unmeasured, before it opens this stop.</param>
internal sealed record Stop(string Name, Action Open, Func<bool>? IsDue = null)
{
    /// <summary>A trip ends, with a complaint, at a stop for which this stays false.</summary>
    public Func<bool> CanOpen { get; init; } = () => true;
}

/// <summary>
/// Every screen that a player can open, in a subclass for each area. A trip starts in the city, and each of its stops
/// leads to the next.
/// </summary>
internal abstract class Tour
{
    private static readonly HashSet<string> Seen = [];

    public static List<Stop[]> Trips =>
        [
            .. from type in typeof(Tour).Assembly.GetTypes()
            where type.IsSubclassOf(typeof(Tour))
            orderby type.Name
            from trip in ((Tour)Activator.CreateInstance(type)!).Own
            select trip,
        ];

    protected abstract Stop[][] Own { get; }

    protected static GameManager Manager => GameManager.Instance;
    protected static UIScripts Scripts => Manager.uiScripts;

    public static void ReturnToCity()
    {
        Seen.UnionWith(Manager.ScreenManager.Node.Children.Select(screen => screen.Name));
        Input.MovePointer(new Vector2(-1));
        Manager.ScreenManager.HideAll();
        UIWindow.ShowClean(null);
        UIModal.Instance.HideAll();
        if (UIManager.Instance.BuildMenu is { Node.ActiveInHierarchy: true } menu)
            menu.Close();
    }

    /// <summary>The named screens that no trip has shown.</summary>
    public static IEnumerable<string> Unvisited() =>
        typeof(BaseScreen)
            .Assembly.GetTypes()
            .Select(type => type.GetCustomAttribute<NamedScreenAttribute>()?.Name)
            .OfType<string>()
            .Where(name => !Seen.Any(seen => seen.StartsWith(name)));

    /// <param name="target">A node's name, or a label's term or text.</param>
    protected static Stop Tap(string target) =>
        new(
            target,
            () =>
            {
                Input.MovePointer(Tappable(target)!.Widget.ScreenRect.Center);
                Input.PressPointer();
                Input.ReleasePointer();
            }
        )
        {
            CanOpen = () => Tappable(target) != null,
        };

    private static Node? Tappable(string target) =>
        Stage.Root.Subtree().FirstOrDefault(node => IsCalled(node, target) && IsInReach(node));

    private static bool IsCalled(Node node, string target) =>
        node.Name == target || (node.Get<Label>() is { } label && (label.Term == target || label.Text == target));

    private static bool IsInReach(Node node) =>
        HitTest.Receiver(HitTest.At(node.Widget.ScreenRect.Center)) is { } control
        && control.Get<Control>() is Button { ShowsState: true } or Toggle
        && (node.IsWithin(control) || control.IsWithin(node));
}
