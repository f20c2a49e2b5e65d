/*
 * Plays through the lord's preset page on a client joined to a local server, then checks the
 * screen, the recorded orders and the state of both sides. Scenarios start from a save, mostly
 * through OpenLord, and chain taps in the order a player would make them. Gear, skills and names
 * chosen for a preset stay in the client until PresetSave and Ok send them, and putting a saved
 * preset on the lord is a separate order. Refusals come from setting Server.Intercept, which stays
 * in force until it is set to null.
 */
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Reply = Zund.LocalServer.Reply;

namespace Zund.Client.Tests.Heroes;

public class PresetScenarios
{
    /// <summary>
    /// Looked up at each use instead of being kept, so assertions made after a relaunch read the
    /// instance that is current then.
    /// </summary>
    private static Game State => Game.Instance;

    [Scenario]
    public void APresetIsPutTogetherNamedSavedAndEquippedWithAnItem()
    {
        using var game = OpenLord().Tap("Preset Shortcut 1").Tap("hi_helmet").Tap("Equip");
        // A fresh preset starts from all 34 points, not from the 9 the Midgame lord has left to
        // spend. Nothing is stored for it yet, so no reset is offered.
        game.Tap("LordSkills", beside: "Preset 1")
            .ShouldShow("Skill points available: 34")
            .ShouldNotShow("ResetSkills");
        // The maximum is 10 ranks, which leaves 24 points. The first Escape closes the skill and
        // the second closes the tree.
        game.Tap("Troop_Attack_1").Tap("SkillSetMax").Escape().Escape();
        // The counter takes in the markup: "Preset 1" is 8 characters, and "[FF0000]Raid" is 8 + 4
        // = 12. Only "Raid" is kept, as the saved name below shows.
        game.Tap("Rename Preset").ShouldShow("8/15").Type("Preset Name", "[FF0000]Raid").ShouldShow("12/15");
        game.Tap("PresetRename").Wait(1).ShouldNotShow("PresetRename");
        // Points laid out in a preset must not be spent on the lord himself.
        Assert.Empty(game.Sent("useHeroSkillPoints"));

        game.Tap("PresetSave").Tap("Ok").Wait(1).ShouldShow("Raid has been saved.").ShouldNotShow("PresetsHint");
        // Levels travel as strings, keyed by equipment and skill number: piece 11 at level 1, and
        // skill 2, Troop_Attack_1, at 10.
        Assert.Equal(
            """{"type":"hero","name":"Raid","slot":1,"preset":{"equipment":{"11":"1"},"skills":{"2":"10"}}}""",
            Assert.Single(game.Sent("presetsHandler.save")).ToJsonString()
        );

        // Once the preset is saved, its shortcut offers to equip it instead of opening the page,
        // so Ok is the confirmation.
        game.Tap("Preset Shortcut 1").Tap("Ok").Wait(1).ShouldAgreeWithServer();
        Assert.True(game.Find<UIPresetButton>("Preset Shortcut 1").isPresetSelected);
        Assert.Equal(
            [11],
            State.HeroCurrentEquipment.CurrentEquipmentItems.Where(p => p.IsEquipped).Select(p => p.EquipmentId)
        );
        // 34 points less the 10 in the preset. The lord's earlier skills are replaced, not added
        // to.
        Assert.Equal(24, State.HeroHandler.Hero.AvailableSkillPoints);
        // The save starts with two of item 531 and equipping costs one.
        Assert.Equal(1, game.Server.With(player => player.Get<Inventory>().Count(531)));

        // The server has these levels, so a reset must ask it.
        game.Tap("LordSkills").Tap("ResetSkills").Tap("Ok").Wait(1).ShouldAgreeWithServer().Escape();
        // Resetting the skills ends the match with the preset, but the preset stays saved, as the
        // relaunch below relies on.
        Assert.False(game.Find<UIPresetButton>("Preset Shortcut 1").isPresetSelected);

        game.Relaunch(again =>
        {
            again.LogIn().ShouldAgreeWithServer().OpenLord().Tap("LordPresets");
            // The lord's own skills were reset above, so the 10% can come only from the boosts of
            // the saved preset.
            again.Tap("LordBoosts", beside: "Raid").Wait(1);
            // SkipWhile stops at the label itself, so element 1 is the text right after it, the
            // value of that row.
            Assert.Equal("10%", again.Texts.SkipWhile(text => text != "Troop Attack").ElementAt(1));
        });
    }

    [Scenario]
    public void APresetThatIsLaidOutSurvivesAPause()
    {
        using var game = OpenLord().Tap("LordPresets").Tap("hi_helmet").Tap("Equip").Wait(1);
        game.Tap("LordSkills", beside: "Preset 1").Tap("Troop_Attack_1").Tap("SkillSetMax").Escape().Escape();

        // Nothing was saved before the pause, so the gear and the skills must still be in the
        // client after logging in again for this save to hold them.
        game.Minimise(TimeSpan.FromMinutes(3)).LogIn().Wait(1).OpenLord().Tap("LordPresets").Tap("PresetSave");
        game.Tap("Ok").Wait(1);

        // Assert.Single also proves that the pause did not send a save of its own.
        var saved = Assert.Single(game.Sent("presetsHandler.save"))["preset"]!;
        Assert.Equal("""{"equipment":{"11":"1"},"skills":{"2":"10"}}""", saved.ToJsonString());
    }

    [Scenario]
    public void AnEmptyNameKeepsThePresentOne()
    {
        // A lone space counts as empty, so the rename is dropped and slot 1 keeps its name.
        using var game = OpenLord()
            .Tap("LordPresets")
            .Tap("Rename Preset")
            .Type("Preset Name", " ")
            .Tap("PresetRename");
        Assert.Equal("Preset 1", State.HeroPresets.LocalEquipmentPresetsNames[1]);
    }

    [Scenario]
    public void AnErasedPresetHasAllItsPointsAgainAndIsNoLongerApplied()
    {
        using var game = OpenLord().Tap("LordPresets").Tap("LordSkills", beside: "Preset 1");
        game.Tap("Troop_Attack_1").Tap("SkillSetMax").Escape().Escape().Tap("PresetSave").Tap("Ok").Wait(1);
        // The page has to be opened again after each confirmed order. PresetEquipped proves that
        // the preset was applied, without which the check after the erasure would mean nothing.
        game.Tap("LordPresets").Tap("PresetEquip").Tap("Ok").Wait(1).Tap("LordPresets").ShouldShow("PresetEquipped");

        game.Tap("Reset Preset").Tap("Ok").Wait(1).ShouldAgreeWithServer();

        Assert.False(game.Find<UIPresetButton>("Preset Shortcut 1").isPresetSelected);
        game.Tap("LordPresets").Tap("LordSkills", beside: "Preset 1").ShouldShow("Skill points available: 34");
    }

    [Scenario]
    public void OnlyWhatIsNotSavedIsAnEditAlsoWhenTheAnswersAreLost()
    {
        // Two presets are needed: the second holds an unsaved helmet throughout, to show that
        // settling the first leaves other edits alone.
        using var game = Play.From(Saves.Midgame).ResearchPresets(2).OpenLord().Tap("LordPresets");
        game.Tap("hi_helmet", beside: "Preset 2").Tap("Equip").Tap("hi_weapon", beside: "Preset 1").Tap("Equip");
        game.Tap("LordSkills", beside: "Preset 1").Tap("Troop_Attack_1").Tap("SkillSetMax").Escape().Escape();
        game.Tap("Rename Preset", beside: "Preset 1").Type("Preset Name", "Raid").Tap("PresetRename").Wait(1);

        LoseAnswer(game.Tap("PresetSave", beside: "Raid"));
        game.ShouldAgreeWithServer().OpenLord().Tap("LordPresets").ShouldShow("Raid");
        // The save reached the server though its answer did not, so slot 1 is no longer an edit
        // once the client has caught up. Only slot 2 still is.
        Assert.Equal([2], State.HeroPresets.LocalEquipmentPresets.Keys);

        LoseAnswer(game.Tap("Reset Preset", beside: "Raid"));
        game.OpenLord().Tap("LordPresets").ShouldNotShow("Raid");
        // The same holds for a lost answer to an erasure: the name and points of slot 1 go back,
        // and the edit in slot 2 survives.
        Assert.Equal([2], State.HeroPresets.LocalEquipmentPresets.Keys);
        game.Tap("LordSkills", beside: "Preset 1").ShouldShow("Skill points available: 34");

        // Confirms the open dialog and cuts the connection between order and answer. The lag must
        // be on before Ok, so that the half second lets the order in but no answer out. It is
        // taken off before the restart, so that the new connection is not slowed as well.
        static void LoseAnswer(Play game)
        {
            game.Server.Lags = true;
            game.Tap("Ok").Wait(0.5).Server.Stop();
            game.Server.Lags = false;
            game.Server.Restart();
            game.WaitUntil(() => game.Shows("OrderArrived"), 30);
        }
    }

    [Scenario]
    public void AnUnsavedPresetsPointsCanBeTakenBackAsFarAsItsLaterSkillsAllow()
    {
        using var game = OpenLord().Tap("LordPresets").Tap("LordSkills", beside: "Preset 1");
        // Of 34 points, 10 go into Food_Production_1 and 1 into Construction_1, which needs the
        // former at rank 3.
        game.Tap("Food_Production_1").Tap("SkillSetMax").Escape().Tap("Construction_1").Tap("Add Point").Escape();

        // SkillUnlockOthers sets the rank that the dependent skills need, so here it lowers 10 to
        // 3. Going below that would strand the point in Construction_1, hence the disabled button.
        game.Tap("Food_Production_1").Tap("SkillUnlockOthers").ShouldShow("3/10");
        Assert.False(game.Find<Button>("Remove Point").Interactable);

        game.Escape().Tap("Construction_1").Tap("Remove Point").Escape();
        // With the dependent point gone the floor is lifted: 3 drops to 2, and 34 - 2 leaves 32.
        game.Tap("Food_Production_1").Tap("Remove Point").ShouldShow("2/10", "Skill points available: 32");
    }

    [Scenario]
    public void RefusalsAndMissingItemsLeaveThePresetsAsTheyWere()
    {
        using var game = OpenLord().Tap("LordPresets").Tap("hi_helmet").Tap("Equip");
        game.Server.Intercept = (_, _) => new Reply(Reply.Failure);
        // The save button must still be there after a refusal, as the helmet remains an unsaved
        // edit.
        game.Tap("PresetSave").Tap("Ok").Wait(1).ShouldShow("could not be saved", "PresetSave").ShouldAgreeWithServer();
        Assert.Single(State.HeroPresets.LocalEquipmentPresets[1]);

        game.Server.Intercept = null;
        // This save has to succeed, since only a saved preset can be equipped or erased in the
        // refusals that follow.
        game.Tap("PresetSave").Tap("Ok").Wait(10);
        game.Server.Intercept = (_, _) => new Reply(Reply.Failure);
        game.Tap("Preset Shortcut 1").Tap("Ok").Wait(1).ShouldShow("could not be equipped").Wait(10);
        game.Tap("LordPresets").Tap("Reset Preset").Tap("Ok").Wait(1).ShouldShow("could not be erased");
        Assert.False(game.ShouldAgreeWithServer().Find<UIPresetButton>("Preset Shortcut 1").isPresetSelected);

        // Takes both swaps away on the server. That there are still two to take shows that the
        // refused equip cost none.
        game.Server.With(player => player.Get<Inventory>().Spend(531, 2));
        game.Wait(1).Tap("Preset Shortcut 1").Tap("Ok").Wait(1).ShouldShow("You have no Preset Swap");
        Assert.Equal(2, game.Sent("useItem").Count);
    }

    [Scenario]
    public void ALockedShortcutLeadsToTheResearchAndUnsavedGearCanBeDiscarded()
    {
        // Shortcut 7 is locked, yet tapping it opens the page, where preset 1 can be edited
        // straight away.
        using var game = OpenLord().Tap("Preset Shortcut 7").Tap("hi_helmet").Tap("Equip").Tap("PresetsDiscard");
        Assert.Empty(State.HeroPresets.LocalEquipmentPresets);
        // With no edits left there is nothing to discard, so the button goes dead.
        Assert.False(game.Wait(1).Find<Button>("PresetsDiscard").Interactable);

        // Only the next locked preset is listed, with a way to its research. Those after it stay
        // hidden.
        game.ShouldShow("Preset 2").ShouldNotShow("Preset 3").Tap("Research", beside: "Preset 2");

        Assert.Equal(ResearchTypes.Category.Combat, UIWindow.current!.Require<UIResearchTrees>().researchCategory);
    }

    [Scenario]
    public void AnArenaSlotIsBoughtOnceAndItsPresetEquippedFree()
    {
        using var game = Play.From(Saves.Midgame);
        // Read before the refused attempt, so that the final sum covers both the refusal and the
        // purchase.
        var gold = State.GoldAmount;
        game.PrepareForArena().Tap("LordPresets");
        game.Server.Intercept = (_, _) => new Reply(Reply.Failure);
        game.Tap("PresetUnlock").Wait(1).ShouldShow("could not be unlocked");

        game.Server.Intercept = null;
        // The lag keeps the first order unanswered while the second tap lands.
        game.Wait(6).Server.Lags = true;
        game.TapTwice("PresetUnlock").Server.Lags = false;
        game.Wait(8).ShouldShow("Preset 5", "400");
        // Two orders in all, the refused one and one for the double tap, and 200 gold paid once.
        // The next slot is then offered at 400.
        Assert.Equal((2, gold - 200), (game.Sent("unlockPreset").Count, State.GoldAmount));

        game.Tap("hi_weapon", beside: "Preset 4").Tap("Equip").Tap("LordSkills", beside: "Preset 4");
        game.Tap("Troop_Attack_1")
            .Tap("SkillSetMax")
            .Escape()
            .Escape()
            .Tap("PresetSave", beside: "Preset 4")
            .Tap("Ok")
            .Wait(1);
        // No Ok follows here, unlike with the lord's presets, because equipping in the arena costs
        // nothing.
        game.Tap("LordPresets").Tap("PresetEquip").Wait(1).ShouldAgreeWithServer();

        Assert.Equal("352", Assert.Single(game.Sent("useItem")).Text("id"));
        // 78 arena points less the 10 in Troop_Attack_1.
        Assert.Equal(68, State.HeroHandler.ArenaHero.AvailableSkillPoints);
        Assert.Single(game.Server.With(player => player.Get<ArenaGear>().Worn));
        Assert.True(game.Find<UIPresetButton>("Preset Shortcut 4").isPresetSelected);

        // Going back to the default gear and skills must take the mark off the shortcut.
        GameManager.Instance.uiScripts.battleRoyaleHeroSelection.SetDefaultItemsAndSkills();
        Assert.False(game.Wait(1).Find<UIPresetButton>("Preset Shortcut 4").isPresetSelected);
    }

    [Scenario]
    public void AMarchShortcutMarksItselfAndSendsNothing()
    {
        using var game = Play.From(Saves.Maxed);
        // Fills slots 1 and 3 and leaves 2 empty, so that both kinds of tap can be tried.
        State.MarchPresets[1] = State.MarchPresets[3] = new JsonObject();
        var row = UIPresetsHolder.Create(UIPresetsHolder.PresetType.March);
        List<int> chosen = [];
        row.MarchPresetChosen += chosen.Add;
        row.In(GameManager.Instance.uiWindows.windowHolder);

        game.Tap("Preset Shortcut 2").Tap("Preset Shortcut 1").Tap("Preset Shortcut 3");

        // The empty slot raises no event, though it does not look locked either. Choosing 3 then
        // takes the mark from 1.
        Assert.Equal([1, 3], chosen);
        Assert.Equal(
            [(false, false), (false, false), (false, true)],
            row.Node.GetAllInChildren<UIPresetButton>()
                .Take(3)
                .Select(button => (button.LooksLocked, button.isPresetSelected))
        );
    }

    /// <summary>
    /// Starts from the Midgame save with only the first preset researched and the lord's page open.
    /// </summary>
    private static Play OpenLord() => Play.From(Saves.Midgame).ResearchPresets(1).OpenLord();
}
