using System.Reflection;
using System.Text.RegularExpressions;

namespace Zund.Bench;

/// <param name="IsDue">What the tour waits for, unmeasured, before it opens this stop.</param>
internal sealed record Stop(string Name, Action Open, Func<bool>? IsDue = null)
{
    /// <summary>A trip ends, with a complaint, at a stop for which this stays false.</summary>
    public Func<bool> CanOpen { get; init; } = () => true;

    /// <summary>What the tour tries, unmeasured, while it cannot open this stop.</summary>
    public Action? Seek { get; init; }
}

/// <summary>
/// Every screen that a player can open, in a subclass for each area. A trip starts in the city, and each of its stops
/// leads to the next.
/// </summary>
internal abstract class Tour
{
    private static readonly HashSet<string> Seen = [];

    public static List<Stop[]> Trips(string tours) =>
        [
            .. from type in typeof(Tour).Assembly.GetTypes()
            where type.IsSubclassOf(typeof(Tour)) && Regex.IsMatch(type.Name, tours)
            orderby type.Name
            from trip in ((Tour)Activator.CreateInstance(type)!).Own
            select trip,
        ];

    protected abstract Stop[][] Own { get; }

    protected static GameManager Manager => GameManager.Instance;
    protected static UIScripts Scripts => Manager.uiScripts;

    public static void NoteScreens() =>
        Seen.UnionWith(Manager.ScreenManager.Node.Children.Select(screen => screen.Name));

    public static void ReturnToCity()
    {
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

    /// <summary>For a window whose button only a rarer state of the game has.</summary>
    protected static Stop Window(string name, Func<UIWindows, Node> window) =>
        new(name, () => UIWindow.Show(window(Manager.uiWindows)));

    protected static Stop Modal(string name, Func<UIModals, Node> modal) =>
        new(name, () => UIModal.Instance.Show(modal(Manager.uiModals)));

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
            Seek = () =>
            {
                if (Tappable(target) == null)
                    ScrollTo(Called(target).LastOrDefault());
            },
        };

    private static void ScrollTo(Node? node) => node?.GetInParents<ScrollView>()?.CenterOn(node);

    private static Node? Tappable(string target) => Called(target).FirstOrDefault(IsInReach);

    private static IEnumerable<Node> Called(string target) =>
        Stage.Root.Subtree().Where(node => IsCalled(node, target));

    private static bool IsCalled(Node node, string target) =>
        node.Name == target || (node.Get<Label>() is { } label && (label.Term == target || label.Text == target));

    private static bool IsInReach(Node node) =>
        HitTest.Receiver(HitTest.At(node.Widget.ScreenRect.Center)) is { } control
        && (control == node || control.Get<Control>() is Button { ShowsState: true } or Toggle)
        && (node.IsWithin(control) || control.IsWithin(node));
}
