/*
 * Builds the training screen: a tab per troop kind, the picture of the chosen troop, an initially
 * empty grid of tiles, the cost controls and the train button. Tabs call ShowCategory and tiles
 * call Choose. Tiles are not made here but by AddTile, when ShowTroops needs more of them.
 */
namespace tovo.UI;

public sealed partial class UIWindowTraining
{
    protected override Node Build() =>
        Theme.Screen(
            "TrainTroopsTitle",
            Close,
            Theme.TabBar([.. Enum.GetValues<UITroopTypeToggle.ToggleType>().Select(CategoryTab)]),
            TroopWidgets
                .Yard(out _troopImage, out _troopName)
                .With(
                    Theme
                        .Pill(_totalTroopsLabel = Theme.Strong().FontSize(28).OneLine())
                        .Anchor(Align.BottomLeft, 22, 24),
                    Theme.InfoButton(ShowTroopStats, 96).Named("Stats").Anchor(Align.BottomRight, -22, 22)
                )
                .Grow(),
            _troopDescription = Theme.Body().FontSize(30).Centered().Height(84).Margin(0, -10),
            _troopsArea = Ui.Grid(4, Theme.SmallGap),
            _costObject = Node.With<UITroopTrainingCost>(),
            Theme.Footer(
                _trainButton = Theme
                    .Button("Train", Train)
                    .Spending()
                    .MinWidth(440)
                    .Sound(ButtonSound.Type.TroopTraining)
            )
        );

    private Node CategoryTab(UITroopTypeToggle.ToggleType type)
    {
        // The enum's number is used directly as the troop kind, so its values must agree with the
        // constants in TroopTypes.
        var term = TroopTypes.KindTerm((int)type);
        var tab = Theme.Tab(term, TroopWidgets.Emblem((int)type), _toggleGroup, () => ShowCategory(type));
        // Attaches the kind to the tab's node, where OnShow looks it up to find the tab to switch
        // on.
        return tab.Node.Add(new UITroopTypeToggle { Type = type }).Node;
    }

    private UITroopTrainingItem AddTile()
    {
        var tile = Node.With<UITroopTrainingItem>().Height(270).In(_troopsArea);
        tile.OnClick(() => Choose(tile));
        return tile;
    }
}
