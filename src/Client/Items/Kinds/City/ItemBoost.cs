/*
 * Models a boost item, from its texts and icon to the checks before use and the change to the
 * running boosts afterwards. HandleBoostIfPossible comes first: it stops a refused boost, or asks
 * for confirmation when a running boost would end. Once the item has been used, AfterUseItem
 * starts the boost in the list that CurrentBoosts selects, which is the arena's list for arena
 * items. Booster.RivalsOf names the boosts that can't run beside this one, and it drives the
 * warning, the waste check and the removal alike.
 */
namespace tovo.Items;

/// <summary>Starts a boost that lasts <see cref="Item.Quantity"/> seconds.</summary>
public sealed partial class ItemBoost : Item<BaseItemBoost>
{
    /// <summary>
    /// Two hours in seconds; an attack or defense boost of exactly this length gets the "_special"
    /// icon.
    /// </summary>
    private const uint SpecialDuration = 7200;

    public ItemBoost(JsonNode json)
        : base(
            new()
            {
                BoostName = json.Text("category"),
                Quantity = json.UInt("seconds", 1),
                BonusValue = json.UInt("bonusValue"),
            }
        )
    {
        // The position among the table's values, to which GetInitItem adds BoostOrderOffset.
        // MakeKind creates a boost only for a category found in that table, so IndexOf does not
        // return -1 on that path.
        OrderIndex = ItemsHandler.AvailableBoosts.Values.ToList().IndexOf(BoostName);
        // Protection is tested first, so a shield or antiscout boost lands in Other whatever
        // rivals it may have. Boosts with rivals go to War, as does marchSizeBooster, which is
        // named explicitly, and the remainder are Special.
        if (IsProtection)
            ItemCategory = ItemsHandler.ItemCategory.Other;
        else if (Booster.RivalsOf(BoostName).Count > 0 || BoostName == "marchSizeBooster")
            ItemCategory = ItemsHandler.ItemCategory.War;
        else
            ItemCategory = ItemsHandler.ItemCategory.Special;
    }

    public string BoostName => itemDataSpecific.BoostName;
    public uint BonusValue => itemDataSpecific.BonusValue;
    public override bool CanUseMultiple => false;
    public override bool LeavesItsList => true;

    /// <summary>
    /// Depends on the player's current progress only for lordXpBooster; other boosts can always
    /// serve.
    /// </summary>
    public override bool HasUse => CanServe(BoostName);

    public bool IsPeaceShield => BoostName == nameof(Booster.CustomBoosters.peaceShield);
    public bool IsAntiscoutBooster => BoostName == nameof(Booster.CustomBoosters.antiscoutBooster);
    public bool IsTroopAttackBooster => BoostName == nameof(Booster.CustomBoosters.troopAttackBooster);
    public bool IsTroopDefenseBooster => BoostName == nameof(Booster.CustomBoosters.troopDefenseBooster);

    protected override Fillings Filling => Fillings.UsedFromLists;

    private bool IsProtection => IsPeaceShield || IsAntiscoutBooster;

    /// <summary>What it speeds up keeps the time that it had when it began.</summary>
    private bool LeavesWorkAlone =>
        BoostName
            is "constructionSpeedBooster"
                or "researchSpeedBooster"
                or "trainingSpeedBooster"
                or "marchSpeedBooster"
                or "monsterMarchSpeedBooster";

    // A match may begin before the reply comes, so the place does not tell.
    private List<Booster> CurrentBoosts => IsArenaItem ? Game.Instance.ArenaActiveBoosts : Game.Instance.ActiveBoosts;

    /// <summary>False for a boost that could do nothing more for the player.</summary>
    public static bool CanServe(string boostName) =>
        boostName != "lordXpBooster"
        || (
            Game.Instance.MultipleHeroesEnabled
                ? Game.Instance.CommandersHandler.CanAnyRise
                : Game.Instance.HeroHandler.CanLordRise
        );

    /// <summary>
    /// For example, troopAttackBooster with a Quantity of 7200 gives "troopAttackBooster_special",
    /// and with 3600 plain "troopAttackBooster".
    /// </summary>
    public override string GetIconSpriteName() =>
        (IsTroopAttackBooster || IsTroopDefenseBooster) && Quantity == SpecialDuration
            ? BoostName + "_special"
            : BoostName;

    public override string GetTitle() => Text("ItemTitle", "The boost who shall not be named").WrapRightToLeft(30);

    public override string GetDescription()
    {
        // The note about work already under way is joined on before wrapping, so that both parts
        // are wrapped together.
        var description = Text("ItemDescription", "We don't talk about these boosters. It's forbiden!");
        return (
            LeavesWorkAlone ? $"{description}\n{Localization.Get("BoostLeavesWorkAlone")}" : description
        ).WrapRightToLeft(30);
    }

    /// <summary>
    /// Shows the strength as a percentage where there is one, and otherwise the duration.
    /// Protection boosts show the duration even with a bonus value.
    /// </summary>
    public override string GetStoreTypeDisplay() =>
        IsProtection || BonusValue == 0
            ? Utils.FormatTimeFriendly(Quantity)
            : Utils.WithPercent(Utils.FormatNumber(BonusValue));

    public override void HandleItemIfPossible(Action action) => HandleBoostIfPossible(action);

    /// <summary>Runs <paramref name="action"/> unless the boost is refused, asking first if it would end a running one.</summary>
    public void HandleBoostIfPossible(Action action)
    {
        // A refused boost ends here, and the action is never run.
        if (!UseItemConditions.CanUseBoost(this))
            return;
        // Only one of these branches runs, and a replacement takes precedence over the guest
        // check. In the first two, the action is handed on instead of being run here.
        if (ReplacementWarning(CurrentBoosts) is { } warning)
            UIGeneralModalWithConfirmation.Ask(Localization.Get("ReplaceBoostPopUp"), warning, action);
        else if (BoostName == nameof(Booster.CustomBoosters.kingdomPassBooster))
            UseItemConditions.MindGuests(this, action);
        else
            action();
    }

    /// <summary>
    /// Another boost is wasted if it has the same name or is a rival, since starting one ends the
    /// other.
    /// </summary>
    public override bool WouldWaste(Item other) =>
        other is ItemBoost { BoostName: var name } && (name == BoostName || Booster.RivalsOf(BoostName).Contains(name));

    public override void AfterUseItem(Item item, uint amount, Response response)
    {
        // Updates the client's own list at once, without reading the response.
        Start(CurrentBoosts);
        if (IsPeaceShield)
            GameManager.Instance.AddPieceShield();
    }

    /// <summary>
    /// Returns null when nothing would be replaced, which lets the caller go on without asking. The
    /// list is a parameter, so the check works on whichever boosts the caller passes.
    /// </summary>
    internal string? ReplacementWarning(List<Booster> boosts)
    {
        // Expired boosts may still be in the list, and they must not cause a warning.
        var running = boosts.Where(boost => !boost.Expired).Select(boost => boost.BoosterName).ToList();
        if (running.Contains(BoostName))
            return Localization.Get("ReplaceBoostDescription");
        // Reached only if the same boost isn't running. Several rivals are named together, with
        // their titles joined by " + ".
        var rivals = running.FindAll(Booster.RivalsOf(BoostName).Contains);
        return rivals.Count > 0
            ? Localization
                .Get("ReplaceAttackDefenseBoostDescription")
                .Replace(
                    "{ACTIVE_BOOSTER}",
                    string.Join(" + ", rivals.Select(rival => Localization.Get(rival + "Title")))
                )
            : null;
    }

    internal void Start(List<Booster> boosts)
    {
        // The new booster goes in before its rivals are removed, so RivalsOf must not list a boost
        // as its own rival, or the new one would be taken out again.
        new Booster(Quantity, BonusValue, BoostName).ReplaceIn(boosts);
        boosts.RemoveAll(boost => Booster.RivalsOf(BoostName).Contains(boost.BoosterName));
    }

    protected override void Decorate(IItemCell cell)
    {
        if (BonusValue != 0)
            cell.SetSpecialLabelBig(GetStoreTypeDisplay());
    }

    /// <summary>
    /// Uses the fallback when the text is missing or empty. Otherwise WithTime handles the duration
    /// and the bonus value fills {PERCENT}.
    /// </summary>
    private string Text(string suffix, string fallback) =>
        Localization.TryGet(BoostName + suffix, out var text) && text.Length > 0
            ? WithTime(BoostName + suffix).Replace("{PERCENT}", $"{BonusValue}")
            : fallback;
}
