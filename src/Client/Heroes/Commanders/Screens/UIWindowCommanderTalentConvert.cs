/*
 * Lets the player choose how many universal parts to exchange for the attached talent's parts.
 * OnShow starts from 0 and listens for item changes; each change runs Refresh, which redraws the
 * stocks and limits the selection again. Select is the one place that sets a chosen amount, and
 * SetupButtons then brings the controls in line with it.
 */
namespace tovo.Heroes;

/// <summary>Turns universal parts into the parts of one talent.</summary>
[NamedScreen(Constants.WINDOW_COMMANDER_TALENT_CONVERT, Priority = ScreenManager.LayerPriority.Popup)]
public sealed partial class UIWindowCommanderTalentConvert : TalentPartsScreen
{
    private static readonly Color neededItemsAmountColor = Palette.BrightGold;

    public int SelectedUniversalItemsCount { get; private set; }

    private Item? UniversalItem => AttachedTalent.UniversalItem;
    private int OwnedUniversalItemsCount => UniversalItem?.Amount ?? 0;
    /// <summary>
    /// With 30 required and 12 owned, 18 are missing; with 40 owned, or at the top level, 0.
    /// </summary>
    private int MissingParts =>
        Math.Max(0, (AttachedTalent.NextLevelData?.PartsRequired ?? 0) - AttachedTalent.PartsOwned);
    /// <summary>
    /// Universal parts are counted one for one: 18 missing but 10 owned gives 10.
    /// </summary>
    private int NeededTalentItemsCount => Math.Min(MissingParts, OwnedUniversalItemsCount);

    public void Refresh()
    {
        ShowTalent();
        neededItemsToUpgradeLabel.Text = Localization.Get(
            "TalentItemConvertNeededAmount",
            ("AMOUNT", MissingParts),
            ("COLOR", Utils.ColorToHex(neededItemsAmountColor) + "FF")
        );
        ownedUniversalTalentItemSlot.Show(UniversalItem);
        ownedTalentItemSlot.Show(AttachedTalent.PartItem);
        // Selecting the same count again clamps it to the new stock, which may have shrunk, and
        // updates the buttons.
        Select(SelectedUniversalItemsCount);
    }

    public void OnConfirmPressed()
    {
        // Nothing is sent without a universal item or with an empty selection.
        if (UniversalItem is not { } item || SelectedUniversalItemsCount == 0)
            return;
        GameManager.Instance.UseItem(
            item,
            (uint)SelectedUniversalItemsCount,
            extraParams: new Dictionary<string, JsonNode?> { ["talentPartId"] = AttachedTalent.TalentPartGameItemID }
        );
        // Or each further click would exchange as many again.
        Select(0);
    }

    protected override void OnShow()
    {
        // Must come before Refresh, which would otherwise keep the amount from the last showing.
        SelectedUniversalItemsCount = 0;
        // The subscription is tied to the time the dialog is shown, so each showing has to make it
        // anew.
        WhileShown(GameManager.OnRefreshPlayerItems.Subscribe(Refresh));
        Refresh();
    }

    private void Select(long count)
    {
        // Clamping comes before the cast, so the result always fits an int. With 10 owned, -1
        // becomes 0 and 25 becomes 10.
        SelectedUniversalItemsCount = (int)Math.Clamp(count, 0, OwnedUniversalItemsCount);
        SetupButtons();
    }

    private void SetupButtons()
    {
        minusButton.Interactable = confirmButton.Interactable = SelectedUniversalItemsCount > 0;
        plusButton.Interactable = SelectedUniversalItemsCount < OwnedUniversalItemsCount;
        // Set silently because the field's own change handler calls Select, which leads back here.
        universalItemsInputField.SetSilently($"{SelectedUniversalItemsCount}");
        amountNeededButtonLabel.Text = $"+{NeededTalentItemsCount}";
        amountNeededButton.Interactable = NeededTalentItemsCount > 0;
    }

    private void ExplainUniversalItem() =>
        GameManager.Instance.uiScripts.Hint.ShowText(
            ownedUniversalTalentItemSlot.Node,
            UniversalItem?.GetTooltipDescription() ?? ""
        );
}
