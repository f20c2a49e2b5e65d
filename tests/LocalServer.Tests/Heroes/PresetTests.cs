/*
 * Checks saving, using and erasing presets, buying arena preset slots, and opening one save under
 * different leaders. Presets go through the save route, and items act on a stored slot afterwards,
 * so the order of requests within a test matters. LogInAgain makes the client fetch its state
 * anew, which shows what was really stored.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Tests;

public class PresetTests
{
    private const string Save = "city.presetsHandler.save";
    private const string Unlock = "city.arenaHandler.unlockPreset";
    private const string UseItem = "city.cityHandler.useItem";

    /// <summary>
    /// The first two rows vary the slot and the third the type. The others use slot 1 and fail by
    /// their content: a piece of equipment, a skill, forty levels spread over four skills, or a
    /// march's troops.
    /// </summary>
    [Theory]
    [InlineData("hero", 2, """{"equipment":{},"skills":{}}""")]
    [InlineData("hero", 0, """{"equipment":{},"skills":{}}""")]
    [InlineData("other", 1, """{"equipment":{},"skills":{}}""")]
    [InlineData("hero", 1, """{"equipment":{"71":"1"},"skills":{}}""")]
    [InlineData("hero", 1, """{"equipment":{},"skills":{"8":"1"}}""")]
    [InlineData("hero", 1, """{"equipment":{},"skills":{"1":"10","2":"10","3":"10","4":"10"}}""")]
    [InlineData("march", 1, """{"troops":{"1":{"1":"5"}}}""")]
    public void APresetThatIsLockedOrOutOfReachIsRefused(string type, int slot, string preset)
    {
        using var game = new TestGame(Seed.Midgame);
        // Level 1 of this research goes with slot 1, so that slot 2 in the first row lies beyond
        // it.
        game.With(player => player.Get<Town>().Researches[ResearchType.EquipmentSkillPreset] = 1);
        game.LogInAgain();

        game.Refused(
            Save,
            new
            {
                type,
                name = "Mine",
                slot,
                preset = JsonNode.Parse(preset),
            }
        );
    }

    [Fact]
    public void AMarchPresetComesBackAtLogInAndMustBeErasedBeforeItIsSavedAgain()
    {
        using var game = new TestGame(Seed.Maxed);
        var order = JsonNode.Parse(
            """{"type":"march","name":"Raid","slot":"10","preset":{"troops":{"2":{"3":"40"}},"hero":"1"}}"""
        );

        game.Ask(Save, order);
        game.LogInAgain();

        // The request sent its numbers as strings, but the stored preset returns them as numbers.
        Assert.Equal(
            """{"10":{"name":"Raid","preset":{"troops":{"2":{"3":40}},"hero":1}}}""",
            game.Client.State["presets"]!["march"]!.ToJsonString()
        );
        Assert.Equal("ServerPresetTaken", game.Refused(Save, order));
        // Slot 10 holds a march preset, yet items 532 and 531 call it empty, because they look
        // among other presets. Item 533 is the one that clears it, after which the same save is
        // accepted.
        Assert.Equal("ServerPresetEmpty", game.Refused(UseItem, new { id = "532", slot = "10" }));
        Assert.Equal("ServerPresetEmpty", game.Refused(UseItem, new { id = "531", slot = "10" }));
        game.Ask(UseItem, new { id = "533", slot = "10" });
        game.Ask(Save, order);
    }

    [Fact]
    public void APresetThatTheLordIsUsingAlreadyCostsNoItem()
    {
        using var game = new TestGame(Seed.Maxed);
        // The two presets differ in a single skill, so that going from slot 9 to slot 10 is a real
        // change.
        var (worn, bare) = ("""{"equipment":{},"skills":{"1":"3"}}""", """{"equipment":{},"skills":{}}""");
        foreach (var (slot, preset) in new[] { (9, worn), (10, bare) })
            game.Ask(
                Save,
                new
                {
                    type = "hero",
                    name = "Mine",
                    slot,
                    preset = JsonNode.Parse(preset),
                }
            );

        game.Ask(UseItem, new { id = "531", slot = "9" });
        // The lord already matches slot 9 after the first use, so the second is refused. Slot 10
        // asks for no skills and is therefore accepted.
        Assert.Equal("ServerPresetWorn", game.Refused(UseItem, new { id = "531", slot = "9" }));
        game.Ask(UseItem, new { id = "531", slot = "10" });
    }

    [Fact]
    public void ArenaSlotsAreBoughtInOrderWhileTheGoldLasts()
    {
        using var game = new TestGame();

        // Slot 5 is asked for twice: first while slot 4 is still missing, then when its turn has
        // come but the gold has run out.
        game.Refused(Unlock, new { slot = "5" });
        game.Ask(Unlock, new { slot = "4" });
        game.Refused(Unlock, new { slot = "4" });

        Assert.Equal("ServerNotEnoughGold", game.Refused(Unlock, new { slot = "5" }));
        Assert.Equal(4, game.With(player => player.Get<ArenaLord>().PresetSlots));
    }

    [Fact]
    public void OneSaveOpensUnderEitherLeaders()
    {
        using var folder = new TempFolder();
        Dictionary<int, int> bag;
        // Each game is disposed before the next opens the same folder. The braces around the first
        // two see to that, and the bag is copied out while the first is still open.
        using (var first = new TestGame(Seed.Midgame, folder.Path))
        {
            first.Ask("city.cityHandler.useHeroSkillPoints", new { skills = JsonNode.Parse("""{"6":"3"}""") });
            first.With(player => player.Get<Inventory>().Give(833, 7));
            bag = Bag(first);
        }

        using (var second = new TestGame(Seed.Midgame, folder.Path, LeadersArea.Commanders))
        {
            Assert.True((bool)second.Client.Config["commandersFeature"]!);
            // Under commanders the lord keeps the three levels learned in skill 6 but is not free
            // to lead.
            Assert.Equal((3, false), second.With(player => (player.Get<Hero>().Skills[6], player.HasFreeLord())));
            // Item 833 belongs to the lord, so this game has exchanged it.
            Assert.Equal(0, second.With(player => player.Get<Inventory>().Count(833)));
        }

        using var third = new TestGame(Seed.Midgame, folder.Path);
        // Back under the first game's leaders, the whole bag must match the copy, so the exchange
        // loses nothing in either direction.
        Assert.Equal(bag, Bag(third));

        static Dictionary<int, int> Bag(TestGame game) =>
            game.With(player => player.Get<Inventory>().Counts.ToDictionary());
    }
}
