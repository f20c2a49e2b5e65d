/*
 * Shows one commander at a time and leads from him to recruiting, skills, talents and his
 * description. The picker reports a choice to OnCommanderSelected, which stores the id and calls
 * SetupCommanderWindow to fill a portrait and the details, and then to slide or to rest. While the
 * screen is shown, a refreshed commander sets up the picker again, and changed items redraw the
 * page without animation. The id outlives a closing, so the next opening returns to the same
 * commander unless an unseen one takes precedence.
 */
namespace tovo.Heroes;

/// <summary>The commanders, one at a time: recruits them, and leads to their levels, ranks, talents and skills.</summary>
[NamedScreen(Constants.WINDOW_COMMANDERS_FULLSCREEN)]
public sealed partial class UIWindowCommandersFullscreen : BaseScreen
{
    /// <summary>
    /// Counted from 1, like the slot number in an upgrade request, so it means the talent at index
    /// 0.
    /// </summary>
    private const int RecruitingTalent = 1;

    /// <summary>
    /// 0 stands for no choice yet and makes OnShow fall back to the first unlocked commander.
    /// </summary>
    private uint selectedCommanderId;

    public Commander? SelectedCommander => Roster.GetCommander(selectedCommanderId);

    private static CommandersHandler Roster => Game.Instance.CommandersHandler;

    /// <summary>Opens on a commander who can make use of the item.</summary>
    public static void OpenFor(Item item)
    {
        if (!Game.Instance.MultipleHeroesEnabled)
        {
            UINotification.Instance.ShowFailure("CommandersDoNotLead", "Commanders");
            return;
        }
        var screens = CommanderWidgets.Screens;
        var window = screens.GetScreen<UIWindowCommandersFullscreen>();
        // A window that is already in the breadcrumbs is not shown again; just its selection
        // changes.
        if (!screens.Breadcrumbs.Contains(window))
            screens.ShowScreen(window, force: true);
        // Rank points and universal parts are matched by rarity, as they are not bound to one
        // talent. Any other item has to be the part of one of the commander's talents.
        if (item is ItemCommanderRankPoint or ItemCommanderUniversalTalentPart)
            window.SetFirstUnlockedCommander(item.Rarity);
        else
            window.SetFirstUnlockedCommander(item);
    }

    public void SetFirstUnlockedCommander(ItemRarity rarity) =>
        Preselect(commander => commander.staticData.CommanderRarity == rarity);

    public void SetFirstUnlockedCommander(Item itm) =>
        Preselect(commander =>
            commander.staticData.Talents.Exists(talent => talent?.TalentPartGameItemID == itm.IntegerId)
        );

    /// <summary>Chooses who shows at the next opening: the first that fits, a recruited one if there is any.</summary>
    public void Preselect(Func<Commander, bool> fits) =>
        selectedCommanderId =
            Roster
                .commanders.Where(fits)
                .OrderByDescending(commander => commander.IsUnlocked)
                .FirstOrDefault()
                ?.CommanderID
            ?? selectedCommanderId;

    public void OnRecruitSkillsButtonPressed()
    {
        if (SelectedCommander is { IsUnlocked: true })
        {
            // The skill tree is opened without an argument, so the choice is put on the roster
            // first.
            Roster.SelectedCommander = SelectedCommander;
            UIWindow.Show(GameManager.Instance.uiWindows.UISkillTree);
        }
        else if (SelectedCommander?.IsSummonable() == true)
            GameManager.Instance.RecruitCommander(selectedCommanderId, RecruitingTalent, OnRecruited);
    }

    public void OpenCommanderDescriptionWindow() =>
        CommanderWidgets.SwitchTo<UIWindowCommanderDescription>().Setup(SelectedCommander);

    protected override void OnShow()
    {
        WhileShown(GameManager.CommanderRefreshed.Subscribe(RefreshPage));
        WhileShown(GameManager.OnRefreshPlayerItems.Subscribe(OnRefreshItems));
        var unseen = Roster.GetFirstUnseenCommanderId();
        // An unseen commander goes before an earlier choice: unseen 5 with 7 selected opens on 5,
        // and with none unseen 7 stays.
        if (unseen != 0 || selectedCommanderId == 0)
            selectedCommanderId = unseen != 0 ? unseen : Roster.GetFirstUnlockedCommanderId();
        // Set before RefreshPage, so that the picker is set up with the right commander selected.
        commandersPopup.SelectedCommanderId = selectedCommanderId;
        (visibleCommander, _isDragging) = (firstCommander, false);
        RefreshPage(0);
        if (unseen != 0)
            OpenCommanderDescriptionWindow();
    }

    protected override void OnHide()
    {
        // Otherwise a slide could go on after the screen has closed, and its end would still swap
        // the portraits.
        FinishSlide();
        HideTooltips();
    }

    /// <summary>
    /// The id is there to fit the event and is ignored, so a change to any commander sets up the
    /// whole picker. OnShow can therefore pass 0.
    /// </summary>
    private void RefreshPage(uint commanderId) => commandersPopup.Setup(showOnlyRestingCommanders: false);

    private void OnRefreshItems() => SetupCommanderWindow(selectedCommanderId, withAnim: false, direction: 1);

    private void OnRecruited(int code)
    {
        // The reply may come after the player has moved on, and the description should not open
        // over another screen.
        if (code == Response.OK && screenManager.Current == this)
            OpenCommanderDescriptionWindow();
    }

    private void OnCommanderSelected(uint id)
    {
        var isOther = id != selectedCommanderId;
        // An arrow or swipe has left its direction in swipeDirection. For a direct pick it is 0,
        // and the picker works the direction out from the old selection, so this has to precede
        // the assignment below. That assignment also resets it, or the next direct pick would
        // inherit it.
        var direction =
            swipeDirection != 0 ? swipeDirection : -commandersPopup.GetDirectionForItem(selectedCommanderId);
        (selectedCommanderId, swipeDirection) = (id, 0);
        SetupCommanderWindow(id, withAnim: isOther, direction);
    }

    private void OnUserClickTalentSlot(CommanderWindowTalentSlot slot)
    {
        HideTooltips();
        if (slot.AttachedCommander is { } commander)
            screenManager.Show<UIWindowCommanderTalentUpgrade>().Setup(commander.CommanderID, slot.SlotIndex);
    }

    private void SetupCommanderWindow(uint commanderId, bool withAnim, int direction)
    {
        // Comes before a portrait is chosen, because the end of a slide swaps which of the two is
        // visible.
        FinishSlide();
        if (Roster.GetCommander(commanderId) is { } commander)
        {
            (withAnim ? GetOtherCommanderSlot() : visibleCommander).Setup(commander);
            ShowDetails(commander);
        }
        CheckAndShowTooltip();
        // A refresh in the middle of a drag must not call Rest, which would pull the portraits
        // back to zero under the pointer.
        if (withAnim)
            SlideIn(direction);
        else if (!_isDragging)
            Rest();
    }

    private void ShowDetails(Commander commander)
    {
        _nameplate.Setup(commander);
        commanderTalentsHelper.Setup(commander);
        commanderRanksHelper.Setup(commander);
        commanderLevelHelper.Setup(commander);
        (recruitSkillsButtonLabel.Term, recruitSkillsButton.Stake) = commander.IsUnlocked
            ? ("SkillsText", Stake.None)
            : ("RecruitText", Stake.Payment);
        // For a recruited commander the button leads to his skills and is always enabled; for
        // others it depends on whether he can be summoned.
        recruitSkillsButton.Interactable = commander.IsUnlocked || commander.IsSummonable();
        skillsNotificationBubble.Count = commander.IsUnlocked ? commander.AvailableSkillPoints : 0;
    }

    private void HideTooltips() => _sourceTooltip.SetActive(false);

    /// <summary>Says how a commander is won while he cannot be recruited, and at any time how he would join for nothing.</summary>
    private void CheckAndShowTooltip()
    {
        HideTooltips();
        // An unknown or recruited commander leaves the tooltip hidden.
        if (SelectedCommander is not { IsUnlocked: false, staticData.Source: var source } commander)
            return;
        // A building source shows for as long as the commander is locked, an item source only
        // until he can be summoned, and other sources not at all.
        _sourceTooltip.SetActive(
            source is CommanderSourceBuilding || (source is CommanderSourceItem && !commander.IsSummonable())
        );
        _sourceText.Text = source.GetSourceText();
        summonCommanderTooltipItem.SetActive(source is CommanderSourceItem);
        summonCommanderTooltipBuilding.SetActive(source is CommanderSourceBuilding);
        // For the other sources the item shown is the part of the first talent, the one that
        // recruiting uses.
        if (source is CommanderSourceBuilding)
            (_sourceBuilding.SpriteName, _sourceCount.Text) = (source.GetSourceImage(), source.GetSourceCountText());
        else if (commander.staticData.Talents[0]?.PartItem is { } part)
            summonCommanderTooltipItem.Setup(part, source.GetSourceCountText());
    }
}
