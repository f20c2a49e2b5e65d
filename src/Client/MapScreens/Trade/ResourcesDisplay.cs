/*
 * Shows the player's stock as a row of icons with amounts. Build fills _amounts while making the
 * counters, and Refresh rewrites those labels, so before Build it has nothing to do.
 */
namespace tovo.MapScreens;

/// <summary>What the player owns of the five resources, in a row.</summary>
public sealed class ResourcesDisplay : View
{
    private readonly Dictionary<int, Label> _amounts = [];

    public void Refresh()
    {
        foreach (var (type, label) in _amounts)
            label.Text = Game.Instance.getResource(type).LabelText;
    }

    protected override Node Build() => Ui.Row(8, [.. ResourcesTypes.InOrder.Select(Counter)]);

    private Node Counter(int type) =>
        Theme
            .Pill(Theme.Icon(ResourcesTypes.IconOf(type), 44), _amounts[type] = Theme.Strong().FontSize(28).OneLine())
            .Grow();
}
