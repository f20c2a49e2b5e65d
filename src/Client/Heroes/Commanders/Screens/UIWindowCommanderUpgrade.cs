/*
 * One dialog with two modes, set by SetupForIncreaseLevel or SetupForIncreaseRank, either of which
 * has to run before OnShow reads the commander. OnUseItem sends the item off without changing the
 * display itself. The outcome arrives through CommanderRefreshed or OnRefreshPlayerItems, and both
 * redraw by way of SetupCommanderData. In rank mode a refresh with a rank other than rankAtOpen
 * switches to the promotion result instead.
 */
namespace tovo.Heroes;

/// <summary>Spends items on a commander: experience for his level, or medals for his rank.</summary>
[NamedScreen(Constants.WINDOW_COMMANDER_UPGRADE, Priority = ScreenManager.LayerPriority.Popup)]
public sealed partial class UIWindowCommanderUpgrade : SimpleTweenScreen
{
    private const string commanderLevelFormat = "{0} <b>{1}</b>";

    private Commander AttachedCommander = null!;
    /// <summary>
    /// The item used last during this showing, from which the offer to use several at once is
    /// worked out. OnHide clears it, so a new showing starts without an offer.
    /// </summary>
    private Item? lastUsedItem;
    /// <summary>
    /// Which talents were unlocked when rank mode was set up, one entry per slot, for comparison
    /// after a promotion.
    /// </summary>
    private List<bool> commanderSlotsStatus = [];
    private int rankAtOpen = 1;

    public enum PopupType
    {
        IncreaseLevel,
        IncreaseRank,
    }

    public PopupType Type { get; private set; }

    private int Rank => AttachedCommander.playerData.Rank;
    private uint maxReachableLevel => AttachedCommander.LevelCap;
    /// <summary>
    /// Applies to level mode only, as medals can still be spent at the level cap.
    /// </summary>
    private bool IsCapped => Type == PopupType.IncreaseLevel && AttachedCommander.Level >= maxReachableLevel;

    public void SetupForIncreaseLevel(Commander commander) =>
        (Type, AttachedCommander) = (PopupType.IncreaseLevel, commander);

    public void SetupForIncreaseRank(Commander commander)
    {
        (Type, AttachedCommander, rankAtOpen) = (PopupType.IncreaseRank, commander, commander.playerData.Rank);
        commanderSlotsStatus = SlotsStatus();
    }

    protected override void OnShow()
    {
        var isRank = Type == PopupType.IncreaseRank;
        windowTitleLabel.Term = isRank ? "CommanderPromotionTitle" : "CommanderAddExperienceTitle";
        commanderRankArea.SetActive(isRank);
        commanderLevelArea.SetActive(!isRank);
        itemsListHelper.Clear();
        if (isRank)
            itemsListHelper.Setup(
                ItemsHandler.ItemCategory.CommanderRankPoint,
                AttachedCommander.staticData.CommanderRarity
            );
        else
            itemsListHelper.Setup("commanderXp");
        SetupCommanderData();
        WhileShown(GameManager.CommanderRefreshed.Subscribe(OnCommanderRefreshed));
        // The list forgets its offer whenever the counts change.
        WhileShown(GameManager.OnRefreshPlayerItems.Subscribe(SetupCommanderData));
    }

    protected override void OnHide()
    {
        lastUsedItem = null;
    }

    /// <summary>
    /// A null talent counts as locked but keeps its place, so an index in this list is also a slot
    /// index.
    /// </summary>
    private List<bool> SlotsStatus() =>
        AttachedCommander.staticData.Talents.ConvertAll(talent => talent is { IsUnlocked: true });

    private void SetupCommanderData()
    {
        _commanderIcon.Setup(AttachedCommander);
        var remaining = Type == PopupType.IncreaseRank ? ShowRank() : ShowLevel();
        // With 250 points missing and a last item worth 100, the quotient is 2.5: level mode
        // offers 3 to reach the level, and rank mode offers 2 so as not to exceed the need. No
        // last item, or one with quantity 0, gives 0 and avoids a division by zero. The saturating
        // conversion keeps a huge quotient within the range of int.
        var items = lastUsedItem is { Quantity: > 0 } ? (double)remaining / lastUsedItem.Quantity : 0;
        itemsListHelper.EnableMultipleUse(
            lastUsedItem,
            int.CreateSaturating(Type == PopupType.IncreaseRank ? Math.Floor(items) : Math.Ceiling(items))
        );
        itemsListHelper.AllowUse(!IsCapped);
    }

    /// <returns>The points that are missing.</returns>
    private ulong ShowRank()
    {
        var (points, needed) = (
            AttachedCommander.playerData.CurrentRankPoints,
            AttachedCommander.GetRankPointsNeededForRank(Rank)
        );
        rankStarsHelper.Setup(AttachedCommander);
        // The number of levels by which the next rank raises the cap: with a cap of 20 now and 30
        // after the promotion it says 10.
        CommanderPromotionDescriptionLabel.Text = Localization.Get(
            "CommanderPromotionDescription",
            ("AMOUNT", AttachedCommander.GetMaxLevelForRank(Rank + 1) - maxReachableLevel)
        );
        rankSlider.ShowCompact(points, needed);
        // The subtraction is unsigned and would wrap around if the points exceeded the need. With
        // 120 points of 100 needed it gives 100 - 100 = 0.
        return needed - Math.Min(needed, points);
    }

    /// <returns>The experience that is missing.</returns>
    private ulong ShowLevel()
    {
        // Level 0 is shown as 1. At the cap both labels show the same level.
        var level = Math.Max(1, AttachedCommander.Level);
        commanderCurrentLevel.Text = string.Format(commanderLevelFormat, Localization.Get("LevelShort"), level);
        commanderNextLevel.Text = string.Format(
            commanderLevelFormat,
            Localization.Get("LevelShort"),
            level < maxReachableLevel ? level + 1 : level
        );
        // At the highest rank the note stays hidden, as no promotion is left to raise the cap.
        _cappedNote.SetActive(level >= maxReachableLevel && Rank < AttachedCommander.staticData.MaxRanks);
        return levelSlider.ShowExperience(AttachedCommander);
    }

    private void OnUseItem(Item item, int count)
    {
        if (IsCapped)
            return;
        GameManager.Instance.UseItem(
            item,
            (uint)count,
            extraParams: new Dictionary<string, JsonNode?> { ["commanderId"] = AttachedCommander.CommanderID }
        );
        // Remembered so that the next redraw offers more of the same item.
        lastUsedItem = item;
    }

    private void OnCommanderRefreshed(uint commanderID)
    {
        if (commanderID != AttachedCommander.CommanderID)
            return;
        // Level mode and refreshes that leave the rank as it was only redraw.
        if (Type == PopupType.IncreaseLevel || Rank == rankAtOpen)
        {
            SetupCommanderData();
            return;
        }
        // Finds the first slot that is unlocked now and was not before: from [true, false, false]
        // to [true, true, false] the result is 1. It is -1 when the promotion unlocked none.
        var unlocked = SlotsStatus().Zip(commanderSlotsStatus, (now, before) => now && !before).ToList().IndexOf(true);
        // Brought up to date so that a further refresh at this rank does not open the result
        // again.
        rankAtOpen = Rank;
        CommanderWidgets
            .SwitchTo<UIWindowCommanderPromoteResult>()
            .Setup(UIWindowCommanderPromoteResult.PopupType.CommandePromote, AttachedCommander, 0, 0, unlocked);
    }
}
