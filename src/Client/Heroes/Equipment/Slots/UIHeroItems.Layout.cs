/*
 * Builds a lord's hall, with his figure at the bottom of a banner and a column of slots on either
 * side, and the plain grid of slots that a preset is shown in. Slots are placed here but filled by
 * SetupItemsPlaceHolders, which finds each one by its node's name.
 */
using static tovo.Heroes.HeroEquipmentState;

namespace tovo.Heroes;

public sealed partial class UIHeroItems
{
    private const float LeastHeight = 880;
    private const float SlotSize = 156;

    private Node _leftSlots = null!;
    private Node _rightSlots = null!;

    /// <summary>All of a lord's slots in rows, for <see cref="SetupItemsPlaceHolders"/> to fill with a preset.</summary>
    public static Node SlotGrid(GameType lord, int columns = 4, float size = SlotSize) =>
        Ui.Grid(columns, 28)
            .With(EquipmentConfigurationSettings.Select(entry => Slot(entry, lord, size)))
            .Pad(bottom: 16);

    /// <summary>
    /// SetupItemsPlaceHolders stops at the first entry that has no slot, so a row left out of both
    /// columns would also leave the entries after it unfilled.
    /// </summary>
    protected override Node Build() =>
        iconsVisualParent = Theme
            .Banner("gear_hall", height: null)
            .MinHeight(LeastHeight)
            .With(
                equipmentVisualParent = Node.With<HeroFigure>().Anchor(Align.Bottom, -18, 0).Scale(0.92f),
                _leftSlots = Slots(0, 1, 3, 2).Anchor(Align.Left, 32, 8),
                _rightSlots = Slots(4, 5, 6)
                    .With(
                        lord == GameType.MainGame
                            ? null
                            : Node.With<UIHeroItemUnavailable>("hi_supplies").Size(SlotSize).Node
                    )
                    .Anchor(Align.Right, -32, 8)
            );

    /// <summary>
    /// The lock check and the choice of slot both read equipmentType, so it is set as the slot is
    /// made.
    /// </summary>
    private static UIHeroItem Slot(EquipmentItemSprite entry, GameType lord, float size) =>
        new Node(SlotName(entry)).Add(new UIHeroItem { equipmentType = lord }).Size(size);

    /// <param name="rows">Of the table of types, from the top.</param>
    private Node Slots(params int[] rows) =>
        Ui.Column(44).With(rows.Select(row => Slot(EquipmentConfigurationSettings[row], lord, SlotSize)));
}
