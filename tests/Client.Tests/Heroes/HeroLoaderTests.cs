/*
 * Checks how the client turns the server's definitions and initial state into lords, gear,
 * supplies, timers, presets and commanders. LogIn starts a new player with Overrides, an area that
 * merges the two JSON texts below into what the server sends, so the expected numbers can be
 * worked out from those texts. One flag switches the commanders feature, which decides whether the
 * lord or the commanders are loaded. Later changes arrive through Push, as messages from the
 * server would.
 */
using static Zund.LocalServer.Wire;
using Area = Zund.LocalServer.Area;

namespace Zund.Client.Tests.Heroes;

public class HeroLoaderTests
{
    /// <summary>
    /// Skills are listed by position, so the single entry is skill 1, worth 5 and then 10. Piece 3
    /// has the type Saddle and no levels, to show that such a piece is not loaded.
    /// </summary>
    private const string Definitions = """
        { "hero": {
          "levels": [{ "totalSkillPoints": 0 }, { "totalSkillPoints": 8 }, { "requiredXp": 1000 }],
          "skills": [{ "levels": [5, 10] }] },
        "heroEquipment": { "set1": {
          "a": { "id": 7, "type": "Helmet", "group": "set1", "maxLevel": 2,
                 "levels": { "1": { "bonuses": { "3": 1 } }, "2": { "bonuses": { "3": 4 } } } },
          "b": { "id": 2, "type": "Weapon", "group": "set1", "maxLevel": 1, "levels": { "1": {} } },
          "c": { "id": 3, "type": "Saddle" } } },
        "supplies": { "1": { "id": 1, "maxLevel": 1, "levels": { "1": { "bonuses": { "14": 6 } } } } },
        "commanders": { "4": { "maxLevel": 9 }, "5": { "maxLevel": 9 } } }
        """;

    /// <summary>
    /// The lord's own pieces carry an equipped flag, while arenaHero maps a slot to a piece id.
    /// Piece 99 and commander 6 have no definition, the stamina is above its capacity, and the
    /// supply timer is an empty object: cases the loader must get through.
    /// </summary>
    private const string PlayerState = """
        { "hero": { "level": 2, "xp": 500, "sp": 6, "skills": { "1": 2 } },
          "arenaHero": { "level": 2, "sp": 5, "skills": { "10": 1 }, "equipments": { "5": 7, "1": 99 }, "lastPreset": 0 },
          "stamina": { "amount": 70, "capacity": 50 },
          "equipment": [{ "id": 7, "level": 2, "items": 1, "equipped": true }, { "id": 2, "level": 1 }, { "id": 3 }],
          "upgradeEquipmentTimer": { "time_left": 60, "details": { "id": 2, "level": 2 } },
          "supplies": [{ "id": 1, "level": 1, "amount": 1, "slot": 1, "finishAt": 2100000000 }, { "id": 1, "level": 1, "amount": 4 }],
          "upgradeSupplyTimer": {},
          "presets": {
            "equipment": { "1": { "preset": { "2": 7 } } }, "skills": { "1": { "preset": { "1": 1 } } },
            "march": { "2": { "name": "Raid" } },
            "arenaPreset": { "equipment": { "1": { "preset": { "7": 2 } } } } },
          "commanders": [{ "id": 5, "level": 3 }, { "id": 6, "level": 1 }] }
        """;

    private static Game State => Game.Instance;

    [Scenario]
    public void TheLordIsLoadedWithHisGear()
    {
        using var game = LogIn(commanders: false);

        // The lord is at level 2, and the third entry of levels asks for 1000 XP, so 500 is half
        // of the way.
        Assert.Equal(0.5f, State.HeroHandler.Hero.ExperienceProgress);
        Assert.Equal(10, HeroSkillTypes.GetBonusEquivalentValue(4));
        // Piece 7 is worn at level 2, where bonus 3 is worth 4; at level 1 it would be 1.
        Assert.Equal(4, State.HeroCurrentEquipment.GetEquippedBonus(3));
        Assert.Equal(6, State.HeroCurrentSupplies.GetEquippedBonus(14));
        Assert.Equal([(7, 1)], Worn(State.HeroCurrentEquipment));
        // Slot 5 holds piece 7. Slot 1 names the undefined piece 99 and stays empty.
        Assert.Equal([(7, 5)], Worn(State.HeroBattleRoyaleEquipment));
        Assert.Null(State.HeroCurrentEquipment.Find(3));
        Assert.Equal(3, State.ArenaHeroUnlockedPresets);
        // The empty supply timer must not count as a running upgrade.
        Assert.Equal((true, false), (GameManager.isEquipmentUpgradeInProgress, GameManager.isSupplyUpgradeInProgress));
        Assert.Equal("Forging Weapon Level 2", State.UpgradeEquipmentTimer?.Description);
        Assert.Equal("2", Assert.Single(State.UserHelpRequests).Text("what"));
    }

    [Scenario]
    public void WithCommandersOnlyTheyAndTheStaminaAreLoaded()
    {
        using var game = LogIn(commanders: true);
        var roster = State.CommandersHandler;

        AssertNoLord();
        // The 70 stays although the capacity is 50: loading does not cut the amount.
        Assert.Equal(70, State.HeroHandler.Stamina?.Amount);
        Assert.Equal(5u, roster.GetFirstUnseenCommanderId());

        // The second call finds nothing unseen and must stay silent, so one refresh is expected
        // from two calls.
        var refreshes = 0;
        GameManager.CommanderRefreshed.Subscribe(_ => refreshes++);
        roster.SetCommandersAsSeen();
        roster.SetCommandersAsSeen();
        Assert.Equal((0u, 1), (roster.GetFirstUnseenCommanderId(), refreshes));
    }

    [Scenario]
    public void TheNextAccountInheritsNothing()
    {
        using var game = LogIn(commanders: false);

        State.ResetGameData();

        AssertNoLord();
    }

    [Scenario]
    public void TheTwoLordsReadEquipmentPresetsInOppositeDirections()
    {
        using var game = LogIn(commanders: false);

        State.EquipPresetItems(1);
        State.EquipArenaPresetItems(1);

        // The lord's preset { "2": 7 } reads as piece 2 in slot 7, the arena preset { "7": 2 } as
        // slot 7 holding piece 2. Both give the pair (2, 7), so swapping the readings would show
        // up here.
        Assert.Equal([(2, 7)], Worn(State.HeroCurrentEquipment));
        Assert.Equal([(2, 7)], Worn(State.HeroBattleRoyaleEquipment));
        // The preset sets skill 1 to level 1. Level 2 grants 8 points in total, so 8 - 1 = 7 are
        // free again.
        Assert.Equal(
            (1, 7),
            (State.HeroHandler.Hero.GetSkillCurrentLevel(1), State.HeroHandler.Hero.AvailableSkillPoints)
        );
    }

    [Scenario]
    public void DefaultArenaSkillsAreRaisedAsFarAsThePointsGo()
    {
        using var game = LogIn(commanders: false);

        // There are 5 points and skill 10 is already at level 1. Raising it to 3 costs 2, the
        // remaining 3 go to skill 11, which stops short of 4, and skill 12 gets none. The result
        // lists the points added, not the levels reached.
        var added = State.RaiseArenaSkills([new(10, 3), new(11, 4), new(12, 1)]);

        Assert.Equal("""{"10":"2","11":"3"}""", added.ToJsonString());
    }

    [Scenarios]
    [InlineData(false, 3)]
    [InlineData(true, 0)]
    public void APushWithoutSkillsKeepsThemAndCommandersIgnoreIt(bool commanders, int level)
    {
        using var game = LogIn(commanders);
        // Read before the push, because the message brings a level but no skills and the old value
        // must survive it.
        var skill = State.HeroHandler.Hero.GetSkillCurrentLevel(1);

        game.Push("onRefreshHero", """{ "level": 3 }""").Push("onRefreshCommander", """{ "id": 4, "level": 1 }""");

        Assert.Equal((level, skill), (State.HeroHandler.Hero.Level, State.HeroHandler.Hero.GetSkillCurrentLevel(1)));
        Assert.Equal(4u, State.CommandersHandler.GetFirstUnlockedCommanderId());
    }

    [Scenario]
    public void AnEquipmentUpgradeIsHelpedAndFinishesOnce()
    {
        using var game = LogIn(commanders: false);

        game.Push(
            "onRefreshEquipmentTimer",
            """{ "time_left": 20, "real_time": 60, "helps_requested": 5, "helps_received": 2 }"""
        );
        // A range is used because the timer keeps running between the push and the check.
        Assert.InRange(State.UpgradeEquipmentTimer!.TimeLeft, 18, 20);
        Assert.Equal(2, Assert.Single(State.UserHelpRequests).Int("helps_received"));

        // A modal is opened first to show that the finish message does not replace it: both texts
        // must be visible afterwards.
        GameManager.Instance.ShowGeneralModal("Teleport", "", "Bring them all home first.");
        game.Wait(1)
            .Push("onRefreshEquipmentTimer", """{ "time_left": 0, "real_time": 60 }""")
            .Push("onFinishEquipmentTimer")
            .Push("onFinishEquipmentTimer")
            .ShouldShow("Bring them all home first.")
            .ShouldShow("Your Squire's Sword has reached Level 2.");
        // The finish message came twice, yet the level rises by one only.
        Assert.Equal(2, State.HeroCurrentEquipment.Find(2)?.CurrentLevel);
        Assert.False(GameManager.isEquipmentUpgradeInProgress);
    }

    private static Play LogIn(bool commanders) => Play.From(Saves.NewPlayer, new Overrides(commanders));

    private static IEnumerable<(int, int)> Worn(HeroEquipmentState equipment) =>
        equipment
            .CurrentEquipmentItems.Where(piece => piece.IsEquipped)
            .Select(piece => (piece.EquipmentId, piece.SlotId));

    /// <summary>
    /// Stamina is left out on purpose of this list, since with commanders it is loaded although the
    /// lord is not.
    /// </summary>
    private static void AssertNoLord()
    {
        Assert.Equal(0, State.HeroHandler.Hero.Level);
        Assert.Empty(State.HeroHandler.ArenaHero.SkillsCurrentLevel);
        Assert.Empty(State.HeroCurrentEquipment.CurrentEquipmentItems);
        Assert.Empty(State.HeroCurrentSupplies.CurrentSuppliesItems);
        Assert.Empty(State.HeroPresets.AvailableEquipmentPresets);
        Assert.Empty(State.MarchPresets);
        Assert.Null(State.UpgradeEquipmentTimer);
    }

    private sealed class Overrides(bool commanders) : Area
    {
        /// <summary>
        /// The highest possible order places this area after the others, so that its merges land on
        /// top of what they wrote.
        /// </summary>
        public override int Order => int.MaxValue;

        public override void Configure(JsonObject config) =>
            config.Merge(JsonNode.Parse(Definitions)).Merge(new { commandersFeature = commanders });

        public override void DescribeInitialState(Zund.LocalServer.Player player, JsonObject state) =>
            state.Merge(JsonNode.Parse(PlayerState));
    }
}
