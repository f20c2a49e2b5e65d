/*
 * Checks what requests for gear, supplies and arena equipment change, or leave unchanged, in a
 * running test game. A test sends a route through Ask when it expects success and through Refused
 * when it expects a refusal term, then reads the player's state inside a With transaction. Time
 * moves by Wait, or by Reopen when the game is closed meanwhile.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Tests;

public class GearTests
{
    /// <summary>
    /// Turns the gear, the arena gear and the wallet into one JSON text, so that comparing two
    /// strings reveals a change in any of the three.
    /// </summary>
    private static string State(TestGame game) =>
        game.With(player =>
            Wire.ToJson(new object[] { player.Get<Gear>(), player.Get<ArenaGear>(), player.Wallet }).ToJsonString()
        );

    [Theory]
    [InlineData("heroHandler.equip", """{ "equipmentId": 71, "slot": 1 }""")]
    [InlineData("heroHandler.equip", """{ "equipmentId": 21, "slot": 2 }""")]
    [InlineData("heroHandler.equip", """{ "equipmentId": 26, "slot": 2 }""")]
    [InlineData("heroHandler.unequip", """{ "equipmentId": 21, "slot": 1 }""")]
    [InlineData("heroHandler.upgradeEquipment", """{ "equipmentId": 11 }""")]
    [InlineData("heroHandler.upgradeEquipment", """{ "equipmentId": 999 }""")]
    [InlineData("heroHandler.equipSupply", """{ "id": 1, "level": 1, "slot": 2 }""")]
    [InlineData("heroHandler.equipSupply", """{ "id": 1, "level": 9, "slot": 1 }""")]
    [InlineData("heroHandler.equipSupply", """{ "id": 1, "level": 1, "slot": 0 }""")]
    [InlineData("heroHandler.unequipSupply", """{ "slot": 1 }""")]
    [InlineData("heroHandler.upgradeSupply", """{ "id": 1, "level": 1 }""")]
    [InlineData("heroHandler.upgradeSupply", """{ "id": 1, "level": 3 }""")]
    [InlineData("heroHandler.upgradeSupply", """{ "id": 99, "level": 2 }""")]
    [InlineData("arenaHandler.equip", """{ "equipmentId": 11, "slot": 1 }""")]
    [InlineData("arenaHandler.unEquip", """{ "equipmentId": 11, "slot": 5 }""")]
    public void WhatIsNotOwnedUnlockedOrFittingIsRefused(string route, string body)
    {
        using var game = new TestGame(Seed.Midgame);
        var before = State(game);

        // The rows name no term: any refusal will do except ServerFault, so a row shows that a
        // request is refused but not why.
        Assert.NotEqual("ServerFault", game.Refused($"city.{route}", JsonNode.Parse(body)));
        Assert.Equal(before, State(game));
    }

    [Fact]
    public void AnUpgradeTakesExactlyItsCopiesBlocksBothKindsAndEndsWhileTheGameIsClosed()
    {
        using var folder = new TempFolder();
        using var game = new TestGame(Seed.Midgame, folder.Path);
        game.With(player => player.GivePiece(11));

        game.Ask("city.heroHandler.upgradeEquipment", new { equipmentId = 11 });
        // The piece's upgrade is still running here, and it holds up a supply's upgrade too: the
        // two kinds share one queue.
        Assert.Equal(
            "ServerAlreadyInProgress",
            game.Refused("city.heroHandler.upgradeSupply", new { id = 1, level = 2 })
        );

        // The folder carries the save across the closed time, so the upgrade has to be completed
        // from stored state on reopening.
        game.Reopen(TimeSpan.FromHours(2));
        Assert.Equal(new Gear.OwnedPiece(11, 3, 0, Equipped: true), game.With(player => player.Get<Gear>().Piece(11)));
    }

    [Fact]
    public void ASupplyCountsUntilItRunsOut()
    {
        using var game = new TestGame(Seed.Maxed);
        var bare = Health();

        var finishAt = game.Ask(
            "city.heroHandler.equipSupply",
            new
            {
                id = 1,
                level = 1,
                slot = 2,
            }
        )["finishAt"]!.GetValue<long>();
        // finishAt is in Unix seconds. Waiting until one second before it must still show the 5
        // extra health, and one second more must remove it, so the end itself no longer counts.
        game.Wait(DateTimeOffset.FromUnixTimeSeconds(finishAt - 1) - game.Clock.GetUtcNow());
        Assert.Equal(bare + 5, Health());
        game.Wait(TimeSpan.FromSeconds(1));
        Assert.Equal(bare, Health());
        Assert.Contains("supplyExpired", game.LastPush("onNewReport").ToJsonString());

        float Health() => game.With(player => player.EffectiveBonus(BonusType.TroopHealth));
    }
}
