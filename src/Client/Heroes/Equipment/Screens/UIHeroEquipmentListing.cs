/*
 * Fills and runs one row of the equipment window. SetItem stores the piece, lord, slot and
 * optional preset, and Refresh draws the row from them, so SetItem must come before the first
 * update. The buttons change either the preset's edit or the lord's live equipment, depending on
 * whether _preset is set. OnUpdate redraws the row when the piece's level changes and scrolls the
 * bonus lines when there are too many to show at once.
 */
namespace tovo.Heroes;

/// <summary>One piece in the equipment window.</summary>
public sealed class UIHeroEquipmentListing : GearListing
{
    private const int LinesInView = 4;
    private const float LineHeight = 64;
    private const float ScrollSpeed = 24;

    /// <summary>The part of a line's time that the view rests on whole lines.</summary>
    private const float Rest = 0.7f;

    private ScrollView scrollView = null!;
    private bool reverseScroll;
    private float _scrolled;
    private EquipmentItemState currentItemState = null!;
    private GameType equipmentType;
    private int slotId = 1;
    private PresetOutfit? _preset;
    private int _shownLevel;

    protected override HeroUpgradeTimer? Timer => Game.Instance.UpgradeEquipmentTimer;

    protected override bool IsUpgrading =>
        Game.Instance.UpgradeEquipmentTimer?.EquipmentId == currentItemState.EquipmentId;

    private HeroEquipmentState Equipment => HeroEquipmentState.Of(equipmentType);

    /// <summary>
    /// Also used by UIUpgradeEquipmentOverlay, which passes showIncrease to add what the next level
    /// brings. It clears the grid first, so repeated calls do not pile up lines.
    /// </summary>
    public static void SetUpDetails(Node parentGrid, UpgradeOffer offer, bool showIncrease)
    {
        Utils.ClearChildren(parentGrid);
        foreach (var (title, bonus, addedBonus) in offer.Bonuses())
            AddDetailItem(parentGrid, title, bonus, showIncrease ? addedBonus : 0);
    }

    /// <param name="preset">The preset that the row edits in place of what the lord wears.</param>
    public void SetItem(EquipmentItemState itemState, GameType lord, int slot, PresetOutfit? preset)
    {
        (currentItemState, equipmentType, slotId, _preset) = (itemState, lord, slot, preset);
        Refresh();
    }

    /// <summary>
    /// The view takes no input because ScrollBonuses sets its position. It shows at most 4 lines of
    /// 64, a height of 256.
    /// </summary>
    protected override Node Build() =>
        Layout(lines =>
            scrollView = Ui.Scroll(lines).MaxHeight(LinesInView * LineHeight).Margin(top: 8).IgnoresInput()
        );

    protected override void OnUpdate()
    {
        // The level can change while the row is on show, for example when an upgrade ends.
        if (_shownLevel != currentItemState.CurrentLevel)
            Refresh();
        if (detailsGrid.Children.Count > LinesInView)
            ScrollBonuses();
    }

    protected override void OnEquipClick()
    {
        if (_preset is { } preset)
            preset.Put(currentItemState, slotId);
        else
            Equipment.EquipItem(currentItemState, slotId);
        // The row is not redrawn here, since the window is left at once; OnRemoveClick stays and
        // has to call Refresh.
        UIWindow.GoBack();
    }

    protected override void OnRemoveClick()
    {
        if (_preset is { } preset)
            preset.Remove(currentItemState, slotId);
        else
            Equipment.RemoveItem(currentItemState, slotId);
        Refresh();
    }

    protected override void OnUpgradeClick() =>
        GameManager.Instance.uiScripts.uiUpgradeEquipmentOverlay.ShowUpgradeOverlay(currentItemState);

    /// <summary>
    /// An added bonus of zero or less leaves out the second figure.
    /// </summary>
    private static void AddDetailItem(Node parentGrid, string title, float bonus, float addedBonus) =>
        GearWidgets.AddLine(
            parentGrid,
            title,
            $"[110000FF]+{Utils.FormatPercent(bonus)}"
                + (addedBonus > 0 ? $" [-][004E29FF]+{Utils.FormatPercent(addedBonus)}" : "")
        );

    private void Refresh()
    {
        var (piece, offer) = (currentItemState.Definition, currentItemState.Offer);
        // Remembered for OnUpdate, which redraws the row when the piece's level no longer equals
        // it.
        _shownLevel = offer.Level;
        Describe(
            piece.LocalizedName,
            offer.LevelText.ToLocalUpper(),
            piece.IconName,
            UIHeroItems.GetIconBackgroundSprite(piece)
        );
        SetUpDetails(detailsGrid, offer, showIncrease: false);
        if (_preset is { } preset)
            SetPresetEquipmentItem(preset);
        else
            SetEquipmentItem(offer);
    }

    private void SetEquipmentItem(UpgradeOffer offer)
    {
        ShowAsWorn(currentItemState.IsEquipped);
        // Upgrades are offered only in the main lord's own rows, not in battle royale or presets.
        if (equipmentType == GameType.MainGame)
            ShowUpgrade(offer);
        else
            HideUpgrade();
    }

    private void SetPresetEquipmentItem(PresetOutfit preset)
    {
        // Any slot in the preset's edit counts as worn; the lord's live equipment plays no part.
        ShowAsWorn(preset.SlotOf(currentItemState) != null);
        HideUpgrade();
    }

    private void ShowAsWorn(bool isWorn)
    {
        equipButton.SetActive(!isWorn);
        removeButton.SetActive(isWorn);
        card.Background(isWorn ? "frame_card_green" : "frame_card");
    }

    private void HideUpgrade()
    {
        ownedProgressBar.SetActive(false);
        upgradeParent.SetActive(false);
        upgradeIndicator.SetActive(false);
    }

    private void ScrollBonuses()
    {
        var range = scrollView.Range.Y;
        // Moves 24 units a second, so a line of 64 takes about 2.7 seconds.
        _scrolled = Math.Clamp(_scrolled + (reverseScroll ? -1 : 1) * ScrollSpeed * Clock.DeltaTime, 0, range);
        // Turns upwards on reaching the end and keeps that direction until _scrolled is back at 0.
        reverseScroll = _scrolled >= range || (reverseScroll && _scrolled > 0);
        // For the first 0.7 of a line glide is negative and the view rests; the last 0.3 is
        // stretched over the whole line. At _scrolled 54.4, 0.85 of a line, glide is 0.15 and the
        // view stands halfway, at 32.
        var (lines, glide) = (MathF.Floor(_scrolled / LineHeight), _scrolled / LineHeight % 1 - Rest);
        scrollView.Position = new(0, (lines + Math.Max(0, glide) / (1 - Rest)) * LineHeight);
    }
}
