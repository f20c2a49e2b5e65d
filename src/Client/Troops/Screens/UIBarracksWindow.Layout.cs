/*
 * Lays out the barracks window as a tab bar above two tab bodies, with the training menu stacked
 * over them at the bottom. The troop list starts visible, while the presets and the menu start
 * hidden. Tabs switch through ShowTab, and a tapped troop goes to Choose.
 */
namespace tovo.Troops;

public sealed partial class UIBarracksWindow
{
    protected override Node Build()
    {
        var tabs = new ToggleGroup();
        troopsTabButton = Theme.Tab("Troops", tabs, () => ShowTab(presets: false));
        // Marks the first tab without running ShowTab, as the tab bodies are only built further
        // down.
        troopsTabButton.SetSilently(true);
        return Ui.Stack(
                Ui.Column(
                    Theme.Gap,
                    _tabs = Theme.TabBar(
                        troopsTabButton,
                        _presetsTabButton = Theme.Tab("BarracksMarchPresets", tabs, () => ShowTab(presets: true))
                    ),
                    _troopsTab = TroopsTab().Grow(),
                    _marchPresets = Node.With<UIMarchPresetsList>().Grow().Hidden()
                ),
                trainTroopsMenu = Node.With<UITrainTroopsMenu>().Anchor(Align.Bottom, 0, -8).FillWidth().Hidden()
            )
            .Fill();
    }

    private Node TroopsTab() =>
        Ui.Column(
                Theme.SmallGap,
                timerDisplay = UIQueueTimer.Embedded().Hidden(),
                Theme.Section(totalTroopsLabel = Theme.Heading()),
                Theme
                    .List(
                        out grid,
                        UITroopButton.Height,
                        TroopButton,
                        (button, index) => button.Set(GameManager.Instance.troops[index]),
                        columns: 4
                    )
                    .Do(list => list.Content.Name = "Troop Listing")
            )
            .Add(new UITroopsTabContent(this))
            .Node;

    /// <summary>
    /// A button gets its troop afterwards, when the list calls Set with an index, so the click
    /// passes the button itself and not a troop.
    /// </summary>
    private UITroopButton TroopButton()
    {
        var button = Node.With<UITroopButton>();
        button.OnClick(() => Choose(button));
        return button;
    }
}
