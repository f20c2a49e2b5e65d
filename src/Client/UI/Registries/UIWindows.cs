namespace tovo.UI;

/// <summary>The windows of the history. An area adds its own in a partial file: <c>public Node items => Window&lt;UIItems&gt;();</c></summary>
public sealed partial class UIWindows(UILayers layers)
{
    public Node windowHolder => layers.Windows.Node;
    public Node cityView { get; } = AddCityView(layers);
    public Node newKingdomView { get; } = AddKingdomView(layers);

    /// <summary>The map's place in the history during a battle royale.</summary>
    public Node kingdomView { get; } = layers.MainViews.AddHidden("Battle Royale View").Add<UIMainView>().Node;

    public Node mainGame { get; } = GameMode(layers, "Main Game", shown: true);
    public Node battleRoyaleGame { get; } = GameMode(layers, "Battle Royale Game", shown: false);

    public bool IsMap(Node? window) => window == newKingdomView || window == kingdomView;

    private Node Window<T>()
        where T : Component, new() => layers.Windows.Get<T>().Node;

    private static partial Node AddCityView(UILayers layers);

    private static partial Node AddKingdomView(UILayers layers);

    private static Node GameMode(UILayers layers, string name, bool shown)
    {
        var node = layers.MainViews.AddHidden(name).Add<UIMainGameView>().Node;
        node.SetActive(shown);
        return node;
    }
}
