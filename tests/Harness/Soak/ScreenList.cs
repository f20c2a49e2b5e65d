using System.Reflection;

namespace Zund.Harness;

/// <summary>The game's windows, named screens and modals, by the names of their classes.</summary>
internal static class ScreenList
{
    public static IEnumerable<string> WithoutOpener =>
        typeof(ScreenList)
            .Assembly.GetTypes()
            .SelectMany(type => type.GetCustomAttributes<WithoutOpenerAttribute>())
            .SelectMany(mark => mark.Screens.Select(screen => screen.Name).Concat(mark.Named));

    private static GameManager Manager => GameManager.Instance;

    private static IEnumerable<Node> WindowsAndModals =>
        Manager
            .uiLayers.Windows.Node.Children.Concat(Manager.uiLayers.Modals.Node.Children)
            .Where(node => node.Get<UIModalOverlay>() == null);

    private static Node? SignIn =>
        StartSceneManager.Instance is { IsAccountOverlayShowing: true } start ? start.AccountOverlay.Node : null;

    public static IEnumerable<Node> Open() =>
        WindowsAndModals
            .Concat(Manager.ScreenManager.Node.Children)
            .Concat(Manager.uiLayers.Chat.Node.Children)
            .Append(UIManager.Instance.BuildMenu?.Node)
            .Append(SignIn)
            .OfType<Node>()
            .Where(node => node.ActiveInHierarchy);

    public static List<string> Showing() =>
        [.. Open().Select(node => node.Get<BaseScreen>()?.GetType().Name ?? node.Name)];

    /// <summary>The names of all that is active, wherever it hangs: a superset of the screens that show.</summary>
    public static IEnumerable<string> NamesInSight() =>
        Stage
            .Root.Subtree()
            .Where(node => node.ActiveInHierarchy)
            .Select(node => node.Get<BaseScreen>()?.GetType().Name ?? node.Name);

    /// <summary>Builds every window and modal that the registries know, so it is for the end of a run.</summary>
    public static List<string> All()
    {
        foreach (var registry in (object[])[Manager.uiWindows, Manager.uiModals, Manager.uiScripts])
        foreach (var entry in registry.GetType().GetProperties())
            entry.GetValue(registry);
        var named = typeof(BaseScreen).Assembly.GetTypes().Where(type => type.IsDefined(typeof(NamedScreenAttribute)));
        return
        [
            .. WindowsAndModals.Select(node => node.Name),
            .. named.Select(type => type.Name),
            nameof(BuildMenu),
            nameof(ChatFullWindow),
            nameof(UIAccountOverlay),
        ];
    }
}
