/*
 * Lists the percentages that a lord's skills and gear add, for his current outfit or a numbered
 * preset. The public methods choose the lord, the slot and the sections, and DisplayBoosts fills
 * the header and calls DisplaySection for each one. A section joins the skill rewards from a
 * SkillSheet with the sums from GearOf, which are keyed by bonus type.
 */
using static tovo.Boosts.BonusType;
using static tovo.Heroes.HeroSkillTypes;

namespace tovo.Construction;

// The overview of all that a lord, or one of his presets, adds to the city and the army.
public sealed partial class UIBuildingInformationOverlay
{
    /// <summary>In place of a preset's number, which is above it.</summary>
    private const int CurrentOutfit = 0;

    /// <summary>
    /// Types that the army section skips when it lists the gear bonuses left over.
    /// </summary>
    private static readonly BonusType[] CityBonusTypes =
    [
        CONSTRUCTION,
        RESEARCH,
        TROOP_TRAINING,
        WOOD_PRODUCTION,
        STONE_PRODUCTION,
        IRON_PRODUCTION,
        SILVER_PRODUCTION,
        FOOD_PRODUCTION,
        RESOURCE_PRODUCTION,
        RESOURCE_CAPACITY,
    ];

    public void ShowHeroBoosts() => ShowPresetHeroBoosts(CurrentOutfit);

    public void ShowPresetHeroBoosts(int slot) =>
        Open(() => DisplayBoosts(GameType.MainGame, slot, CityKind, ArmyKind));

    public void ShowHeroArenaBoosts() => ShowPresetArenaHeroBoosts(CurrentOutfit);

    /// <summary>
    /// The arena lord gets the army section only.
    /// </summary>
    public void ShowPresetArenaHeroBoosts(int slot) => Open(() => DisplayBoosts(GameType.BattleRoyale, slot, ArmyKind));

    /// <summary>
    /// Adds up equipped pieces and the supplies active in a slot. Level 3 reads index 2, and a
    /// missing definition or level becomes a null that Sum counts as no bonus.
    /// </summary>
    private static Dictionary<int, float> GetEquipmentSkills() =>
        Sum(
            BonusesOf(Game.Instance.HeroCurrentEquipment.CurrentEquipmentItems.Where(piece => piece.IsEquipped))
                .Concat(
                    from supply in Game.Instance.HeroCurrentSupplies.CurrentSuppliesItems
                    where supply.IsActive
                    select supply.GetItemDefinition()?.Levels.ElementAtOrDefault(supply.CurrentLevel - 1)
                )
        );

    private static Dictionary<int, float> GetArenaEquipmentSkills() =>
        Sum(BonusesOf(Game.Instance.HeroBattleRoyaleEquipment.CurrentEquipmentItems.Where(piece => piece.IsEquipped)));

    private static IEnumerable<UpgradeLevel?> BonusesOf(IEnumerable<EquipmentItemState?> pieces) =>
        pieces.Select(piece => piece?.GetItemDefinition()?.Levels.ElementAtOrDefault(piece.CurrentLevel - 1));

    /// <summary>
    /// Adds values of the same type: 0.1 and 0.05 under one key give 0.15.
    /// </summary>
    private static Dictionary<int, float> Sum(IEnumerable<UpgradeLevel?> levels) =>
        levels
            .SelectMany(level => level?.BonusesList ?? [])
            .AggregateBy(bonus => bonus.Key, 0f, (sum, bonus) => sum + bonus.Value)
            .ToDictionary();

    /// <summary>
    /// The order of the arms matters: the first takes the main lord's current outfit, so the second
    /// is left with the other lord's. Presets count equipment only, without supplies.
    /// </summary>
    private static Dictionary<int, float> GearOf(GameType lord, int slot) =>
        (lord, slot) switch
        {
            (GameType.MainGame, CurrentOutfit) => GetEquipmentSkills(),
            (_, CurrentOutfit) => GetArenaEquipmentSkills(),
            (GameType.MainGame, _) => SumOfPreset(lord, slot, Game.Instance.HeroCurrentEquipment),
            _ => SumOfPreset(lord, slot, Game.Instance.HeroBattleRoyaleEquipment),
        };

    /// <summary>
    /// A preset holds only equipment ids, so level and bonuses come from the owned piece. One that
    /// is not found adds nothing.
    /// </summary>
    private static Dictionary<int, float> SumOfPreset(GameType lord, int slot, HeroEquipmentState owned) =>
        Sum(BonusesOf(Game.Instance.PresetOutfit(lord, slot).Select(piece => owned.Find(piece.EquipmentId))));

    private void DisplayBoosts(GameType lord, int slot, params int[] kinds)
    {
        (windowTitle.Term, windowDescription.Term) = ("LordBoosts", "LordBonusesInfo");
        _name.Text = Markup.Escape(LordWidgets.LordsName);
        _picture.SpriteName = LordArt.PortraitOf(Game.Instance.User.AvatarID);
        totalTroops.SetActive(false);
        detailsView.SwitchActive(true);
        foreach (var kind in kinds)
            DisplaySection(kind, new SkillSheet(lord, slot), GearOf(lord, slot));
    }

    private void DisplaySection(int kind, SkillSheet skills, Dictionary<int, float> gear)
    {
        detailsView.SetupTableView(Localization.Get(kind == CityKind ? "CityBonuses" : "ArmyBonuses"));
        // A copy, because the loop removes each type it shows. What remains at the end has no
        // skill group in this section.
        var unlisted = new Dictionary<int, float>(gear);
        var number = 0;
        foreach (var group in HeroSkillDetails.Where(row => row.Value.Kind == kind).GroupBy(row => row.Value.Group))
        {
            // The ranks of a group share one row: their rewards are summed, while the name and the
            // matching gear bonus come from rank 1.
            var first = group.FirstOrDefault(row => row.Value.Rank == 1).Value;
            var value = group.Aggregate(0f, (sum, row) => sum + skills.RewardOf((int)row.Key));
            // Remove hands over the gear value and strikes it off in one step, so it is not listed
            // again below. Skills of 0.10 and gear of 0.05 show as 0.15.
            if (first.BonusEquivalent is { } type && unlisted.Remove(type, out var fromGear))
                value += fromGear;
            detailsView.AddRow(number++, first.Name, Utils.FormatPercent(value));
        }
        // Leftovers go into the army section alone. They still include city types there, which is
        // why the loop filters them.
        if (kind != ArmyKind)
            return;
        foreach (var (type, value) in unlisted)
        {
            number++;
            if (!CityBonusTypes.Contains((BonusType)type))
                detailsView.AddRow(number, Bonuses.GetBonusLocalizedName(type), Utils.FormatPercent(value));
        }
    }
}
