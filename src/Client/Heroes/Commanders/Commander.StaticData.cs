/*
 * Reads a commander's fixed definition from its JSON node in the constructor and keeps it in
 * get-only properties. MaxLevel and MaxRanks are read before the level and rank tables because
 * they are passed as the table sizes. ReadSkills derives unlock levels by comparing the whole
 * skill list, and ReadSource picks how the commander is obtained, for which the talents must
 * already be read.
 */
namespace tovo;

public sealed partial class Commander
{
    /// <summary>A commander's definition, from the configuration.</summary>
    public sealed partial class StaticData : LeaderTables
    {
        public StaticData(JsonNode? json)
        {
            CountryCode = json.Text("countryCode");
            CommanderRarity = (ItemRarity)json.Int("rarity");
            MaxLevel = json.UInt("maxLevel");
            MaxRanks = json.Int("maxRank");
            Levels = json.GetValue("levels").ToTable((int)MaxLevel, Heroes.Level.Read);
            Skills = ReadSkills(json.GetValue("skills"));
            Talents = json.GetValue("talents").ToTable(MAX_TALENT_SLOTS, talent => new CommanderTalent(talent));
            Ranks = json.GetValue("ranks")
                .ToTable(MaxRanks, rank => new CommanderRank(rank.UInt("level"), rank.UInt("pointsRequired")));
            // A name that Enum.TryParse does not know becomes the enum's first member, Leadership;
            // without "spec" the list stays empty.
            if (json.GetValue("spec") is { } spec)
                Specializations.Add(Enum.TryParse(spec.AsText(), out Specialization parsed) ? parsed : default);
            Source = ReadSource(json.GetValue("summon").GetValue("building"), Talents[0]);
        }

        public uint MaxLevel { get; }
        /// <summary>
        /// The definitions are fixed, but SetCommanderPlayerData writes each talent's CurrentLevel,
        /// so this list also carries player state.
        /// </summary>
        public List<CommanderTalent?> Talents { get; }

        /// <summary>Entry n holds what a commander of rank n needs for its promotion.</summary>
        public List<CommanderRank?> Ranks { get; }
        public int MaxRanks { get; }
        public string CountryCode { get; }
        public ItemRarity CommanderRarity { get; }
        public List<Specialization> Specializations { get; } = [];
        public CommanderSource Source { get; }

        public override ulong GetLevelExperienceCap(int level) => FindLevel(level)?.requiredXp ?? 0;

        // Unlike the lord's, a skill's unlock level counts every skill that needs it, wherever that one stands.
        private static List<Skill> ReadSkills(JsonNode? json)
        {
            // Gaps in the table become Skill.Read(null), so the steps below can read every entry
            // without null checks.
            var skills = json.ToTable(Enum.GetValues<HeroSkillTypes.Type>().Length, Skill.Read)
                .ConvertAll(s => s ?? Skill.Read(null));
            // Ids count from 1, hence index + 1 below. If two skills ask for id 3 at levels 2 and
            // 5, this gives 5, which is then cut to 4 if skill 3 has only 4 levels. A skill that
            // none asks for gets 0.
            int HighestRequired(int id) => skills.Max(skill => skill.unlockBy.GetValueOrDefault(id));
            return
            [
                .. skills.Select(
                    (skill, index) =>
                        skill with
                        {
                            minLevelUnlock = Math.Min(skill.maxlevels, HighestRequired(index + 1)),
                        }
                ),
            ];
        }

        private static CommanderSource ReadSource(JsonNode? building, CommanderTalent? firstTalent)
        {
            // A building takes precedence; the first talent's parts count only without one, at the
            // price of that talent's level 1.
            if (building != null)
                return new CommanderSourceBuilding(building.Int("buildingId"), building.Int("buildingLevel"));
            if (firstTalent != null)
                return new CommanderSourceItem(
                    (int)firstTalent.TalentPartGameItemID,
                    firstTalent.GetLevelData(1)?.PartsRequired ?? 0
                );
            return new CommanderSource();
        }
    }
}
