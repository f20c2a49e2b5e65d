/*
 * Shows one talent of one commander and sends the request that raises it. Setup stores just an id
 * and a slot index, and the commander and talent are looked up again on each access, so Refresh
 * draws the state the game holds at that moment. OnShow ties Refresh to item changes, and Refresh
 * passes the talent on to ShowRequirement and ShowButtons. A successful upgrade replaces the
 * window with the promotion result, while a failed one redraws it.
 */
namespace tovo.Heroes;

/// <summary>One talent of one commander: what it gives, and the parts that raise it.</summary>
[NamedScreen(Constants.WINDOW_COMMANDER_TALENT_UPGRADE, Priority = ScreenManager.LayerPriority.Popup)]
public sealed partial class UIWindowCommanderTalentUpgrade : SimpleTweenScreen
{
    /// <summary>
    /// True from the request until its reply. It blocks a second press and also keeps a Refresh in
    /// between from enabling the button again.
    /// </summary>
    private bool doingUpgrade;

    public uint SelectedCommanderId { get; private set; }

    /// <summary>From 0.</summary>
    public int SelectedTalentSlot { get; private set; }

    private Commander? SelectedCommander => Game.Instance.CommandersHandler.GetCommander(SelectedCommanderId);
    /// <summary>
    /// Null when the commander is unknown, the slot lies past the end of the list or the entry
    /// itself is null, so callers match on it before use.
    /// </summary>
    private CommanderTalent? Talent => SelectedCommander?.staticData.Talents.ElementAtOrDefault(SelectedTalentSlot);

    public void Setup(uint commanderId, int slotIndex) =>
        (SelectedCommanderId, SelectedTalentSlot) = (commanderId, slotIndex);

    public void Refresh()
    {
        // Without a talent that has a part item the window keeps what it showed before.
        if (Talent is not { PartItem: not null } talent)
            return;
        // Null for a locked talent as well as for one with no further level, so canRise below is
        // false in both cases.
        var next = talent.IsUnlocked ? talent.NextLevelData : null;
        headerTalent.SetupForSlotIndex(SelectedCommander, SelectedTalentSlot, showLevel: false);
        (talentNameLabel.Text, talentDescriptionLabel.Text) = (talent.Name, talent.Description);
        talentLevelLabel.Hidden(!talent.IsUnlocked).Text = Localization.Fact("Level", talent.CurrentLevel);
        talentLockedHeaderText.SetActive(!talent.IsUnlocked);
        talentLockedArea.SetActive(!talent.IsUnlocked);
        talentLockedAreaLabel.Term = SelectedTalentSlot == 0 ? "FirstTalentNotActiveDesc" : "TalentNotActiveDesc";
        bonusesArea.ListBonuses(talent.CurrentLevelData, next);
        // Only the first talent's first level is paid for in parts: promotions bring the others'.
        ShowRequirement(talent, talent.IsUnlocked ? next : talent.GetLevelData(SelectedTalentSlot == 0 ? 1 : 2));
        ShowButtons(talent, canRise: next != null);
    }

    public void OnUpgradeButtonPressed()
    {
        // The pattern also captures the level before the request goes out, because the result
        // screen is given the level the talent had before it rose.
        if (
            doingUpgrade
            || SelectedCommander is not { } commander
            || Talent is not { CanUpgrade: true, CurrentLevel: var level }
        )
            return;
        doingUpgrade = true;
        upgradeButton.Interactable = false;
        // Copied so that the reply uses the slot that was pressed, even if Setup has changed the
        // property since. The request counts talents from 1, so slot 0 is sent as 1.
        var slot = SelectedTalentSlot;
        GameManager.Instance.UpgradeComanderTalent(
            SelectedCommanderId,
            slot + 1,
            code =>
            {
                // Cleared before the check of the current screen. Otherwise a reply that arrives
                // after the player has left would keep the button disabled at the next opening.
                doingUpgrade = false;
                if (screenManager.Current != this)
                    return;
                // On failure Refresh sets the button by CanUpgrade again, since the press had
                // switched it off.
                if (code != Response.OK)
                    Refresh();
                else
                    CommanderWidgets
                        .SwitchTo<UIWindowCommanderPromoteResult>()
                        .Setup(
                            UIWindowCommanderPromoteResult.PopupType.TalentUpgrade,
                            commander,
                            slot,
                            level,
                            talentUnlockedSlot: -1
                        );
            }
        );
    }

    public void OnGetMorePartsButtonPressed() =>
        screenManager.Show<UIWindowCommanderTalentsHowToGet>().Setup(SelectedCommander!, SelectedTalentSlot);

    public void OnExchangeButtonPressed() =>
        screenManager.Show<UIWindowCommanderTalentConvert>().Setup(SelectedCommander!, SelectedTalentSlot);

    // The parts of an exchange may arrive after its dialog has closed.
    protected override void OnShow()
    {
        WhileShown(GameManager.OnRefreshPlayerItems.Subscribe(Refresh));
        Refresh();
    }

    private void ShowRequirement(CommanderTalent talent, CommanderTalent.Level? level)
    {
        // A null level hides the whole area; the fields in it are still filled.
        talentUpgradeArea.SetActive(level != null);
        upgradeAreaTalent.SetupForSlotIndex(SelectedCommander, SelectedTalentSlot, showLevel: false);
        // A talent at level 0 shows as level 1. At level 3 the pair reads 3 and 4.
        talentUpgradeCurrentLevel.Text = Utils.FormatLevel(Math.Max(1, talent.CurrentLevel));
        talentUpgradeLevelArea.SetActive(talent.IsUnlocked);
        talentUpgradeNextLevel.Text = $"{talent.CurrentLevel + 1}";
        talentUpgradeSlider.ShowParts(talent, level);
    }

    /// <summary>
    /// A locked first talent shows the way to get parts but no upgrade button, as it has no next
    /// level to rise to. A locked later talent shows neither.
    /// </summary>
    private void ShowButtons(CommanderTalent talent, bool canRise)
    {
        // Who does not serve yet is recruited with the parts of his first talent.
        var takesParts = canRise || (SelectedTalentSlot == 0 && !talent.IsUnlocked);
        _buttons.SetActive(takesParts);
        HowToGetButton.SetActive(takesParts);
        upgradeButton.SetActive(canRise);
        upgradeButton.Interactable = talent.CanUpgrade && !doingUpgrade;
        exchangeButton.SetActive(talent.UniversalItem != null);
        // The exchange button is already hidden here, so its count and icon need no values.
        if (talent.UniversalItem is not { } universal)
            return;
        exchangeButton.Interactable = universal.Amount > 0;
        exchangeButtonCountLabel.Text = Utils.FormatNumber(universal.Amount);
        exchangeButtonIcon.SpriteName = universal.GetIconSpriteName();
    }
}
