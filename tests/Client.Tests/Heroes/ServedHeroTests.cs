/*
 * Holds the client's view of the lord, his gear and the commanders against what the local server
 * computes or serves. The same question is put to both sides, directly to the client's state and
 * through Server.With to the player, and the answers are compared. Mode is added to the server
 * when a test needs commanders switched on or off.
 */
using Zund.LocalServer.Bonuses;

namespace Zund.Client.Tests.Heroes;

public class ServedHeroTests
{
    private static Game State => Game.Instance;

    [Scenarios]
    [InlineData(Saves.Midgame, false)]
    [InlineData(Saves.Maxed, false)]
    [InlineData(Saves.Maxed, true)]
    public void TheClientAddsTheSameLordBonusesAsTheServer(Saves save, bool commanders)
    {
        using var game = Play.From(save, new Mode(commanders));
        // Both sides are worked out from this one list, so the two results line up by position.
        var types = Enum.GetValues<BonusType>().Except([BonusType.RESOURCE_PRODUCTION]).ToList();

        var client = types.ConvertAll(type =>
            HeroSkillTypes.GetBonusEquivalentValue((byte)type) + State.HeroCurrentEquipment.GetEquippedBonus((int)type)
        );
        // Filled inside the callback, which runs against the server's player. The difference
        // between the effective and the plain bonus leaves the lord's share.
        var server = new List<float>();
        game.Server.With(player =>
            server.AddRange(
                types
                    .Select(type => (LocalServer.BonusType)type)
                    .Select(type => player.EffectiveBonus(type) - player.Bonus(type))
            )
        );

        Assert.Equal(server, client);
        // Guards against two lists that agree only because both are zero: without commanders the
        // sum must not be zero, and with them the lord must add nothing.
        Assert.Equal(commanders, client.Sum() == 0);
    }

    [Scenario]
    public void EveryServedDefinitionHasItsTextsAndItems()
    {
        using var game = Play.From(Saves.Maxed);

        Assert.Equal(42, State.AvailableEquipmentItems.Select(piece => piece.LocalizedName).Distinct().Count());
        Assert.All(
            State.AvailableSuppliesItems,
            supply => Assert.True(Localization.Has($"SupplyItem{supply.SuppliesId}"))
        );
        // Skill numbers start at 1 and the Skills list at 0, hence the shift by one. The first
        // entry of the details is passed over.
        Assert.All(
            HeroSkillTypes.HeroSkillDetails.Skip(1),
            skill => Assert.Equal(skill.Value.BonusEquivalent, State.HeroHandler.Skills[(int)skill.Key - 1].bonusType)
        );
        Assert.Equal(8, State.CommandersHandler.commanders.Count(commander => commander.IsUnlocked));
        foreach (var commander in State.CommandersHandler.commanders)
        {
            string[] texts =
            [
                commander.Name,
                commander.Description,
                commander.staticData.Source.GetSourceText(),
                .. commander.staticData.Talents.Select(talent => talent!.Description),
            ];
            // Compares whole elements, so it fails as soon as one of the texts is empty.
            Assert.DoesNotContain("", texts);
        }
    }

    [Scenario]
    public void AChestAddsTheSamePiecesOnBothSides()
    {
        const int SixPieces = 833;
        using var game = Play.From(Saves.NewPlayer);
        game.Server.With(player => player.Get<LocalServer.Items.Inventory>().Give(SixPieces, 1));
        game.Wait(1);

        GameManager.Instance.UseItem(State.Items.GetItem(SixPieces)!, 1);
        game.Wait(1);

        var pieces = State.HeroCurrentEquipment.CurrentEquipmentItems.ConvertAll(piece =>
            (piece.EquipmentId, piece.ItemsOwned)
        );
        // Counts copies, not kinds: a piece that was drawn twice is one entry with two owned.
        Assert.Equal(6, pieces.Sum(piece => piece.ItemsOwned));
        // The order has to match as well as the numbers and counts.
        game.Server.With(player =>
            Assert.Equal(
                pieces,
                player.Get<LocalServer.Heroes.Gear>().Equipment.Select(piece => (piece.Id, piece.Items))
            )
        );
    }

    /// <summary>
    /// Writes the commandersFeature flag into the server's config and does nothing else.
    /// </summary>
    private sealed class Mode(bool commanders) : LocalServer.Area
    {
        public override int Order => int.MaxValue;

        public override void Configure(JsonObject config) => config["commandersFeature"] = commanders;
    }
}
