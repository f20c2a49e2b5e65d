/*
 * Builds the exchange dialog: the talent header, the two stocks of parts, the controls for the
 * amount and the confirm button. Every way to change the amount, typed or clicked, goes through
 * Select, which limits it and updates the controls. Stock is a small view that shows one kind of
 * part and is filled again on each Refresh.
 */
namespace tovo.Heroes;

public sealed partial class UIWindowCommanderTalentConvert
{
    private Label neededItemsToUpgradeLabel = null!;
    /// <summary>
    /// What is spent; a tap on it explains the item.
    /// </summary>
    private Stock ownedUniversalTalentItemSlot = null!;
    /// <summary>
    /// What is gained: the parts of the attached talent.
    /// </summary>
    private Stock ownedTalentItemSlot = null!;
    private Button minusButton = null!;
    private TextField universalItemsInputField = null!;
    private Button plusButton = null!;
    /// <summary>
    /// Its click replaces the chosen amount instead of adding to it: with 5 chosen and 12 needed,
    /// the result is 12, not 17.
    /// </summary>
    private Button amountNeededButton = null!;
    private Label amountNeededButtonLabel = null!;
    private Button confirmButton = null!;

    protected override Node Build()
    {
        // Created ahead of the tree so that the change handler can be attached to it.
        universalItemsInputField = Theme.NumberField(200).Named("Amount");
        // The typed number may be out of range; Select clamps it and writes the accepted amount
        // back into the field.
        universalItemsInputField.Changed.Add(_ => Select(universalItemsInputField.Number));
        return Theme.DialogBox(
            Theme.Title("HowToGetMedalsConvertTitle"),
            Close,
            Header(neededItemsToUpgradeLabel = Theme.Body().Centered()),
            Theme.Well(
                Ui.Row(
                        Theme.SmallGap,
                        ownedUniversalTalentItemSlot = Node.With<Stock>("Universal Parts")
                            .Grow()
                            .OnTap(ExplainUniversalItem),
                        Theme.Icon("arrow_right", 90),
                        ownedTalentItemSlot = Node.With<Stock>("Talent Parts").Grow()
                    )
                    .EqualHeights()
            ),
            Ui.Row(
                    Theme.SmallGap,
                    minusButton = Theme
                        .IconButton("icon_minus", () => Select(SelectedUniversalItemsCount - 1), size: 84)
                        .Named("Minus"),
                    universalItemsInputField,
                    plusButton = Theme
                        .IconButton("icon_plus", () => Select(SelectedUniversalItemsCount + 1), size: 84)
                        .Named("Plus"),
                    amountNeededButton = Theme
                        .Button(out amountNeededButtonLabel, null, () => Select(NeededTalentItemsCount), Tone.Blue)
                        .Small()
                        .Named("Missing Parts")
                )
                .AlignChildren(Align.Center),
            confirmButton = Theme
                .Button("CommanderTalentExchange", OnConfirmPressed)
                .Spending()
                .Named("Confirm Exchange")
        );
    }

    /// <summary>A kind of part, and how many are owned.</summary>
    private sealed class Stock : View
    {
        /// <summary>
        /// These nodes are assigned in the view's own Build, which must have run before Show is
        /// given an item.
        /// </summary>
        private CommanderTalentHelper _icon = null!;
        private Label _title = null!;
        private Label _count = null!;

        /// <summary>
        /// Can be called again with another item or with null, so a stock that was hidden returns
        /// once its item exists.
        /// </summary>
        public void Show(Item? item)
        {
            SetActive(item != null);
            // The hidden view keeps its old icon and texts; they are replaced before it is used
            // for an item again.
            if (item == null)
                return;
            _icon.Setup(item);
            (_title.Text, _count.Text) = (item.GetTitle(), item.OwnedText);
        }

        protected override Node Build() =>
            Ui.Column(
                4,
                _icon = Node.With<CommanderTalentHelper>().Size(140).Align(Align.Center),
                _count = Theme.Strong().Centered(),
                _title = Theme.Caption().Centered()
            );
    }
}
