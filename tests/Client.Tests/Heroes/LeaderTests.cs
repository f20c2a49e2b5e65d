/*
 * Checks the arithmetic and the parsing behind lords and commanders on objects built from small
 * JSON texts: stamina, skill unlocks, bonuses, ranks, talents and presets. No game is started, so
 * a number in an assertion follows from the JSON beside it. Recruit builds a commander in two
 * steps, definition first and player data second, and the same second step can be repeated later
 * as an update.
 */
namespace Zund.Client.Tests.Heroes;

public class LeaderTests
{
    [Theory]
    [InlineData(100, 360, 95, 109)]
    [InlineData(100, 100, 1800, 150)]
    [InlineData(480, 3600, 60, 500)]
    [InlineData(700, 3600, 60, 700)]
    [InlineData(0, 3600, 3e9, 500)]
    public void StaminaRefillsUpToItsCapacity(int amount, int perHour, double secondsLater, int expected)
    {
        var stamina = new HeroStamina(
            JsonNode.Parse(
                $$"""{"amount":{{amount}},"production":{{perHour}},"capacity":500,"updatedAt":"2030-01-01T00:00:00.000Z"}"""
            )
        );

        // At 360 an hour one point takes 10 seconds, so 95 seconds give 9 whole points and 100
        // becomes 109. 480 + 60 stops at the capacity of 500, but 700 is already above it and is
        // not cut. The 3e9 seconds would produce 3e9 points, more than an int can hold, and must
        // still give 500.
        Assert.Equal(expected, stamina.AmountAt(new DateTime(2030, 1, 1).AddSeconds(secondsLater)));
    }

    [Fact]
    public void ACommanderWithoutBuildingOrTalentNamesNoSource()
    {
        // An empty definition has neither building nor talent, and the source must still answer:
        // null for the image, empty strings for the texts.
        var source = new Commander(1, JsonNode.Parse("{}")).staticData.Source;

        Assert.Equal((null, "", ""), (source.GetSourceImage(), source.GetSourceText(), source.GetSourceCountText()));
    }

    [Fact]
    public void AMarchPresetKeepsItsSlotNameAndTroops()
    {
        var presets = new HeroPresets();

        presets.AddMarchPreset(new PresetDefinition().Init(2, JsonNode.Parse("""{"name":"Raid","preset":{"3":50}}""")));

        var preset = Assert.Single(presets.AvailableMarchPresets);
        Assert.Equal((2, "Raid", 50), (preset.SlotId, preset.SlotName, preset.PresetValues[3]));
    }

    // Skills 2 and 3 need skill 1 at levels 3 and 5; skill 1 needs skill 3, which stands after it.
    [Theory]
    [InlineData(5, 5, 5)]
    [InlineData(4, 3, 4)]
    public void LordsAndCommandersDeriveUnlockLevelsDifferently(int maxLevel, int lord, int commander)
    {
        var json = JsonNode.Parse(
            $$"""
            { "skills": {
                "1": { "maxLevel": {{maxLevel}}, "unlockedBy": { "3": 2 } },
                "2": { "maxLevel": 9, "unlockedBy": { "1": 3 } },
                "3": { "maxLevel": 9, "unlockedBy": { "1": 5 } } } }
            """
        );
        var lords = new HeroHandler();
        lords.SetHeroSkillsDetails(json.GetValue("skills"));
        var leader = new Commander(1, json);

        // With a maximum of 4 the need for level 5 is out of reach: the lord falls back to the
        // need he can meet, 3, while the commander cuts 5 down to 4. Skill 3 gives 0 for the lord,
        // because skill 1 asks for it before it has been read, and 2 for the commander.
        Assert.Equal((lord, 0), (lords.GetSkillUnlockOthersLevel(1), lords.GetSkillUnlockOthersLevel(3)));
        Assert.Equal((commander, 2), (leader.GetSkillUnlockOthersLevel(1), leader.GetSkillUnlockOthersLevel(3)));
    }

    [Theory]
    [InlineData(4, 15.5f, 1, 15)]
    [InlineData(35, 3, 22, 3)]
    [InlineData(1, 6.5f, 5, 6)]
    [InlineData(0, 0, 77, 0)]
    public void SkillsAddUpByBonusAndByGroup(byte bonus, float byBonus, byte group, int byGroup)
    {
        var leader = Recruit(
            """
            { "skills": { "1": { "levels": [1, 5] }, "19": { "levels": [7.5] }, "37": { "levels": [9] },
                          "44": { "levels": [3] }, "5": { "levels": [2.5] }, "33": { "levels": [4] } } }
            """,
            """{ "skills": { "1": 2, "19": 1, "44": 1, "5": 1, "33": 1 } }"""
        );

        // Bonus 4 adds skills 1, 19 and 44: 5 + 7.5 + 3 = 15.5. Skill 44 alone makes bonus 35, and
        // skills 5 and 33 give 2.5 + 4 = 6.5. Skill 37 is defined but not learned and adds
        // nothing.
        Assert.Equal(byBonus, HeroSkillTypes.GetBonusEquivalentValue(leader, bonus));
        // The sum by group is a whole number, so 15.5 becomes 15 and 6.5 becomes 6.
        Assert.Equal(byGroup, HeroSkillTypes.GetBonusValue(leader, group));
    }

    [Fact]
    public void ACommanderKeepsWhatAnUpdateOmitsAndAnswersBeyondItsTables()
    {
        var leader = Recruit(
            """
            { "maxLevel": 2, "levels": { "2": { "requiredXp": 400 }, "3": { "requiredXp": 900 } },
              "maxRank": 1, "ranks": { "1": { "level": 1, "pointsRequired": 30 } }, "spec": "2",
              "talents": { "1": { "item": 77, "maxLevel": 2,
                  "levels": { "1": { "requirements": 10, "bonuses": { "27": 4 } }, "2": { "bonuses": { "27": 9 } } } } } }
            """,
            """{ "level": 1, "xp": 100, "sp": 2, "status": "Resting", "talents": { "1": 2, "2": 1, "5": 1 } }"""
        );
        // 100 of the 400 XP that level 2 requires.
        Assert.Equal(0.25f, leader.ExperienceProgress);

        // The point is spent in the client only: 1 is left to spend, while the server's count
        // stays at 2. The update that follows brings no sp and must leave both as they are.
        leader.AddPoint(7);
        leader.SetCommanderPlayerData(JsonNode.Parse("""{ "level": 2 }"""));

        // Level 2 is the maximum, so the bar is full although the kept 100 XP would not fill it.
        Assert.Equal(1, leader.ExperienceProgress);
        Assert.Equal(
            (1, 2, 2),
            (leader.AvailableSkillPoints, leader.AvailableServerSkillPoints, leader.GetAllSkillPoints())
        );
        // "Resting" is not a known status, and such a text is read as InMarch.
        Assert.Equal(Commander.Status.InMarch, leader.playerData.CommanderStatus);
        // Talent 1 at level 2 gives 9. Talents 2 and 5 have no definition and must not disturb the
        // sum.
        Assert.Equal(9, leader.GetTalentsBonusValue(BonusType.MARCH_SIZE));
        // Rank 0 may go up to level 1, the level at which rank 1 begins. The last rank has no
        // successor, so the commander's maxLevel of 2 applies.
        Assert.Equal((1u, 2u), (leader.GetMaxLevelForRank(0), leader.GetMaxLevelForRank(1)));
        // Beyond the last rank no points are needed, hence 0.
        Assert.Equal((30u, 0u), (leader.GetRankPointsNeededForRank(0), leader.GetRankPointsNeededForRank(1)));
        // Level 3 names no totalSkillPoints, and 10000 is the answer in that case.
        Assert.Equal(10000, leader.GetLevelSkillPoints(3));
        Assert.Equal([Commander.Specialization.Aviation], leader.staticData.Specializations);
        // The source comes from the talent: its item 77, and the 10 that level 1 requires.
        Assert.True(leader.staticData.Source is CommanderSourceItem { itemID: 77, neededAmount: 10 });
    }

    [Fact]
    public void PresetEditsWinOverTheSavedPresetAndCountThePointsLeft()
    {
        var presets = new HeroPresets();
        presets.Load(JsonNode.Parse("""{ "skills": { "1": { "preset": { "4": 6 } } } }"""));
        presets.SkillsPresetDefinition.RemainingSkillPoints[1] = 10;
        Assert.Equal(6, presets.GetSkillCurrentLevel(4, 1));

        // The third argument is the level being left, and the difference is charged: 10 - (3 - 0)
        // = 7, then 7 - (1 - 3) = 9. The saved level 6 plays no part in this and is hidden by the
        // edit.
        presets.SetPresetValue(4, 3, 0, 1);
        presets.SetPresetValue(4, 1, 3, 1);

        Assert.Equal(1, presets.GetSkillCurrentLevel(4, 1));
        Assert.Equal(9, presets.SkillsPresetDefinition.RemainingSkillPoints[1]);

        // Counting anew takes the edited level, not the saved one: 14 - 1 = 13.
        presets.CountRemainingPoints(1, allPoints: 14);
        Assert.Equal(13, presets.SkillsPresetDefinition.RemainingSkillPoints[1]);
    }

    [Fact]
    public void EverySkillHasItsTexts() =>
        Assert.All(
            HeroSkillTypes.HeroSkillDetails.Values.Where(skill => skill.NameTerm != null),
            skill =>
                Assert.True(
                    Localization.Has(skill.NameTerm!)
                        && Localization.Has(skill.DetailsTerm ?? skill.NameTerm + "ToolTip")
                )
        );

    private static Commander Recruit(string definition, string state)
    {
        var commander = new Commander(1, JsonNode.Parse(definition));
        commander.SetCommanderPlayerData(JsonNode.Parse(state));
        return commander;
    }
}
