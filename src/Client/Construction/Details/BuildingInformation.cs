/*
 * Describes, for each building type, the text and the level tables that an information overlay can
 * show. Of picks the description term and assembles tables from small column factories; a column
 * holds a header term and a function from level to text. Nothing is computed until Table.Rows is
 * enumerated, which calls those functions level by level against the construction requirements. A
 * type unknown to Of yields null, so callers must check before reading the tables.
 */
using static tovo.City.BuildingsTypes;
using static tovo.City.ResourcesTypes;

namespace tovo.Construction;

/// <summary>What the information overlay tells of a building type: a description and one or two tables by level.</summary>
public sealed record BuildingInformation(
    string DescriptionTerm,
    BuildingInformation.Table Details,
    BuildingInformation.Table? Bonuses = null
)
{
    /// <summary>
    /// Bonus tables made by TopLevels start here: with a maximum level of 30 they have the rows 21
    /// to 30, and with a maximum below 21 they are empty.
    /// </summary>
    private const int FirstBonusLevel = 21;

    /// <param name="Cell">The text for a level; null leaves that level's row out.</param>
    public sealed record Column(string HeaderTerm, Func<int, string?> Cell);

    public sealed record Table(int FirstLevel, params Column[] Columns)
    {
        /// <summary>
        /// OfType drops null cells, so a level with a missing text has fewer cells than columns and
        /// the whole row is left out: one null in two columns gives 1 against 2. An empty string is
        /// not null and keeps its row, as when BonusLines finds no bonus. The query is lazy, so
        /// each enumeration calls the cell functions again.
        /// </summary>
        public IEnumerable<(int Level, string[] Cells)> Rows() =>
            from level in Enumerable.Range(1, Game.constructionMaxLevel)
            where level >= FirstLevel
            let cells = Columns.Select(column => column.Cell(level)).OfType<string>().ToArray()
            where cells.Length == Columns.Length
            select (level, cells);
    }

    /// <summary>
    /// Looked up at each read. Columns given a method such as Levels.GetMarchCapacity hold the
    /// requirements object found when Of ran, whereas those with a lambda look it up again for each
    /// cell.
    /// </summary>
    private static ConstructRequirements Levels => Game.Instance.Requirements.ConstructionRequirements;

    /// <summary>Null for a type that has no tables.</summary>
    public static BuildingInformation? Of(int type) =>
        type switch
        {
            CASTLE => new(
                "CastleBuildingLongDescription",
                EveryLevel(
                    Number("MarchCapacity", Levels.GetMarchCapacity),
                    Number("TotalMarches", Levels.GetActiveMarchesCapacity),
                    Number("MaxAllianceHelp", Levels.GetMaxAllianceHelp)
                )
            ),
            WALLS => new("WallsMoreInformationTooltip", TopLevels(Percent("AttackBonus", type, "troopAttack"))),
            STOREHOUSE => new(
                "VaultMoreInformationTooltip",
                EveryLevel(
                    Protected("FoodResource", FOOD),
                    Protected("IronResource", IRON),
                    Protected("StoneResource", STONE),
                    Protected("WoodResource", WOOD)
                ),
                TopLevels(new("VaultMoreInfoRightColumnHeader", _ => Localization.Get("VaultTableRightColumnContent")))
            ),
            HOUSE => new(
                "HouseMoreInformationTooltip",
                EveryLevel(
                    Number("HourlyIncome", level => Levels.GetProduction(type, level)),
                    Capacity("SilverCapacity", type),
                    Percent("ResearchTrainingSpeed", type, "trainingSpeed")
                ),
                TopLevels(Percent("AttackBonus", type, "troopAttack"))
            ),
            FARM => new("FarmBuildingLongDescription", EveryLevel(Capacity("FoodCapacity", type))),
            LUMBER_CAMP => new("LumberCampBuildingLongDescription", EveryLevel(Capacity("WoodCapacity", type))),
            IRON_MINE => new("IronMineBuildingLongDescription", EveryLevel(Capacity("IronCapacity", type))),
            QUARRY => new("QuarryBuildingLongDescription", EveryLevel(Capacity("StoneCapacity", type))),
            BARRACKS => new(
                "BarracksMoreInformationTooltip",
                EveryLevel(Capacity("TrainCapacity", type)),
                EveryLevel(
                    BonusLines(
                        "ArmyBonuses",
                        type,
                        ("troopDefense", "ResearchTroopDefense"),
                        ("troopDefenseDebuff", "ResearchTroopDefenseDebuff")
                    )
                )
            ),
            UNIVERSITY => new(
                "UniversityBuildingLongDescription",
                EveryLevel(Percent("ResearchSpeedBonus", type, "researchSpeed"))
            ),
            HOSPITAL => new(
                "HospitalMoreInformationTooltip",
                EveryLevel(Capacity("HealCapacity", type)),
                TopLevels(Percent("HospitalMoreInfoRighColumnHeader", type, "troopHealth"))
            ),
            WATCHTOWER => new(
                "WatchTowerMoreInfoTooptip",
                EveryLevel(new Column("WatchTowerAbilities", WatchtowerAbility))
            ),
            MARKETPLACE => new(
                "TradeHouseMoreInfoTooltip",
                EveryLevel(
                    Number("ResourceHelpCapacity", Levels.GetResourceHelpCapacity),
                    Percent("TradeTax", level => Utils.FormatNumber(Levels.GetTradeTax(level))),
                    Percent("KingTax", level => Utils.FormatNumberDecimal(Levels.GetKingTax(level), 1))
                ),
                TopLevels(
                    BonusLines(
                        "Bonuses",
                        type,
                        ("tradeMarchSpeed", "HeroSkillTradeMarchSpeed"),
                        ("gatheringSpeed", "ResearchGatheringMarchSpeed"),
                        ("troopLoad", "ResearchTroopLoad"),
                        ("goldGathering", "ResearchGoldGathering")
                    )
                )
            ),
            EMBASSY => new(
                "GarrisonMoreInformationToolTip",
                EveryLevel(Number("ReinforceCapacity", Levels.GetEmbassyReinforceCapacity)),
                TopLevels(Percent("ResearchTroopDefense", type, "troopDefense"))
            ),
            HALL_OF_WAR => new(
                "RallyPointMoreInformationToolTip",
                EveryLevel(Number("RallyCapacity", Levels.GetHallOfWarRallyCapacity)),
                TopLevels(Percent("AttackBonus", type, "troopAttack"))
            ),
            _ => null,
        };

    private static Table EveryLevel(params Column[] columns) => new(1, columns);

    /// <summary>
    /// Takes one column, so a building with several bonuses joins them as lines of a single cell
    /// through BonusLines.
    /// </summary>
    private static Table TopLevels(Column column) => new(FirstBonusLevel, column);

    /// <summary>
    /// The value is always a number, so these cells are never null and no row is lost; a level that
    /// gives nothing still shows its zero.
    /// </summary>
    private static Column Number(string term, Func<int, int> value) =>
        new(term, level => Utils.FormatNumber(value(level)));

    private static Column Capacity(string term, int type) => Number(term, level => Levels.GetCapacity(type, level));

    /// <summary>
    /// The type is not needed here, because the vault capacity is looked up by resource and level;
    /// the four storehouse columns differ only in the resource passed.
    /// </summary>
    private static Column Protected(string term, int resource) =>
        Number(term, level => Levels.GetVaultCapacity(resource, level));

    /// <summary>
    /// The key names the bonus and the type tells whose bonus it is, so the same key can serve
    /// several buildings, as troopAttack does for walls, house and hall of war.
    /// </summary>
    private static Column Percent(string term, int type, string key) =>
        Percent(term, level => Utils.FormatNumber(Levels.GetTotalBonusesValue(key, level, type)));

    /// <summary>
    /// Takes text that is already formatted, so each caller chooses its precision: the king's tax
    /// keeps one decimal, while the bonuses go through FormatNumber. The percent sign is added only
    /// here, so callers must pass the bare number.
    /// </summary>
    private static Column Percent(string term, Func<int, string> number) =>
        new(term, level => Utils.WithPercent(number(level)));

    /// <summary>A line for each of the bonuses that the level gives.</summary>
    private static Column BonusLines(string term, int type, params (string Key, string Term)[] bonuses) =>
        new(
            term,
            level =>
                string.Join(
                    '\n',
                    from bonus in bonuses
                    let value = Levels.GetTotalBonusesValue(bonus.Key, level, type)
                    where value >= 1
                    select $"{Utils.WithPercent($"{value}")} {Localization.Get(bonus.Term)}"
                )
        );

    /// <summary>
    /// Returns the ability text for one level, or null, which makes Rows skip that level.
    /// </summary>
    private static string? WatchtowerAbility(int level)
    {
        Localization.TryGet($"WatchTowerAbility{level}", out var text);
        // A level not shown as a bonus has no amount to fill in, so its own text is returned as it
        // is; when there is none, the null removes the row.
        if (!Levels.DisplayDetailsAsBonus(WATCHTOWER, level))
            return text;
        // A bonus level prefers its own text and falls back to the shared one for the highest
        // levels. The row is dropped only when both are missing, and past this point the text is
        // not null.
        if (text == null && !Localization.TryGet("WatchTowerAbilityMaxLevel", out text))
            return null;
        // Puts the level's debuff into the text: with a value of 5, "{Amount}%" becomes "5%". A
        // text without the placeholder passes through unchanged.
        return text.Replace(
            "{Amount}",
            $"{Levels.GetTotalBonusesValue("troopAttackDebuffInDefense", level, WATCHTOWER)}"
        );
    }
}
