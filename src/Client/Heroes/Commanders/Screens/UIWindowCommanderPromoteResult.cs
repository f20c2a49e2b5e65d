/*
 * Reports the outcome of a promotion or a talent upgrade. Setup only stores what happened; OnShow
 * draws it, choosing title and header by Type and handing over to one of the two SetupAs methods.
 * An upgrade is described by the passed PreviousLevel, whereas a promotion is read from the
 * commander's present rank, so his state must be updated before the dialog is shown.
 */
namespace tovo.Heroes;

/// <summary>What a promotion or a talent's upgrade has brought.</summary>
[NamedScreen(Constants.WINDOW_COMMANDER_PROMOTE_RESULT, Priority = ScreenManager.LayerPriority.Popup)]
public sealed partial class UIWindowCommanderPromoteResult : BaseScreen
{
    public enum PopupType
    {
        TalentUpgrade,
        CommandePromote,
    }

    public PopupType Type { get; private set; }
    public Commander? AttachedCommander { get; private set; }

    /// <summary>From 0.</summary>
    public int TalentSlotIndex { get; private set; }
    public int PreviousLevel { get; private set; }

    /// <summary>The slot that a promotion opened, from 0; -1 for none.</summary>
    public int UnlockedTalentSlot { get; private set; }

    /// <summary>
    /// Call before showing, as nothing is redrawn here. PreviousLevel and the talent slot matter
    /// only for an upgrade, and the unlocked slot only for a promotion.
    /// </summary>
    public void Setup(PopupType type, Commander cmd, int talentSlotIndex, int previousLevel, int talentUnlockedSlot) =>
        (Type, AttachedCommander, TalentSlotIndex, PreviousLevel, UnlockedTalentSlot) = (
            type,
            cmd,
            talentSlotIndex,
            previousLevel,
            talentUnlockedSlot
        );

    protected override void OnShow()
    {
        var isPromotion = Type == PopupType.CommandePromote;
        _title.Term = isPromotion ? "CommanderPromotedTitle" : "CommanderTalentRaisedTitle";
        headerCommanderPromoteArea.SetActive(isPromotion);
        headerTalentUpgradeArea.SetActive(!isPromotion);
        unlockedTalentArea.SetActive(isPromotion && UnlockedTalentSlot != -1);
        // Rows are added on every showing, so the old ones must go first. Doing it before the null
        // check also clears them when no commander is attached.
        _bonusesArea.DestroyChildren();
        if (AttachedCommander == null)
            return;
        if (isPromotion)
            SetupAsCommanderPromote(AttachedCommander);
        else
            SetupAsTalentUpgrade(AttachedCommander);
    }

    private void SetupAsTalentUpgrade(Commander commander)
    {
        if (commander.staticData.Talents.ElementAtOrDefault(TalentSlotIndex) is not { } raised)
            return;
        talent.SetupForSlotIndex(commander, TalentSlotIndex, showLevel: false);
        (previousLevelLabel.Text, currentLevelLabel.Text) = ($"{PreviousLevel}", $"{PreviousLevel + 1}");
        // From level 3 this compares the data of levels 3 and 4. From level 0 there is no earlier
        // data, and the first argument is null.
        _bonusesArea.ListBonuses(raised.GetLevelData(PreviousLevel), raised.GetLevelData(PreviousLevel + 1));
    }

    private void SetupAsCommanderPromote(Commander commander)
    {
        // The rank is the one already reached, so rank - 1 stands for the state before the
        // promotion.
        var (rank, cap) = (commander.playerData.Rank, (int)commander.LevelCap);
        commanderIcon.Setup(commander);
        previousRank.SetupForRank(rank - 1, commander.staticData.MaxRanks);
        currentRank.SetupForRank(rank, commander.staticData.MaxRanks);
        _bonusesArea.AddBonusRow().Setup(Localization.Get("Rank"), Localization.Get($"CommanderRank{rank}"));
        // Left out at the maximum level, where a higher cap changes nothing. If entries 0 and 1
        // require levels 10 and 20, reaching rank 1 shows 10 and 20.
        if (commander.Level < commander.staticData.MaxLevel)
            _bonusesArea
                .AddBonusRow()
                .Setup(Localization.Get("LevelCapText"), (int)commander.GetMaxLevelForRank(rank - 1), cap);
        if (UnlockedTalentSlot == -1)
            return;
        // Past the check above, the slot must be a valid index into Talents, since the list is
        // indexed directly below.
        unlockedTalent.SetupForSlotIndex(commander, UnlockedTalentSlot, showLevel: false);
        _unlockedTalentName.Text = commander.staticData.Talents[UnlockedTalentSlot]?.Name ?? "";
    }
}
