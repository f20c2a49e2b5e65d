/*
 * Switches between two tabs that are both built up front: the skins and a column with one economy
 * row per resource. SetValueToggle is the tabs' callback and also the way code selects a tab, and
 * each opening starts on the skins.
 */
using static tovo.City.ResourcesTypes;

namespace tovo.Construction;

/// <summary>The castle's window: its skins, and the city's economy.</summary>
public sealed class UICastle : View
{
    private ToggleGroup _tabs = null!;
    private Node tabEconomics = null!;

    public UICastleTabSkins tabSkins { get; private set; } = null!;

    /// <summary>0 shows the skins, 1 the economics.</summary>
    public void SetValueToggle(int index)
    {
        // Marks the tab silently because this method is itself the tabs' callback and may be the
        // one reporting the press.
        _tabs.Toggles[index].SetSilently(true);
        tabSkins.SetActive(index == 0);
        tabEconomics.SetActive(index == 1);
    }

    protected override Node Build() =>
        Theme.Screen(
            "CastleBuildingName",
            () => UIWindow.Hide(Node),
            Theme.Tabs(out _tabs, SetValueToggle, "CastleTabSkins", "CastleTabEconomics"),
            tabSkins = Node.With<UICastleTabSkins>().Grow(),
            tabEconomics = Ui.Column(Theme.SmallGap)
                .With(InOrder.Select(type => new Node().Add(new EconomyRow(type)).Grow().Node))
                .Grow()
                .Hidden()
        );

    protected override void OnEnabled() => SetValueToggle(0);
}
