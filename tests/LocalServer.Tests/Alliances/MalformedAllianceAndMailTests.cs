/*
 * Spoils the fields of alliance, mail and chat orders one at a time and expects a refusal for
 * each, then sends the untouched order and expects it to be served. The second half proves that
 * the spoilt field caused the refusals and that they left the game able to go on. The orders share
 * one game and run in sequence.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Chat;

namespace Zund.LocalServer.Tests;

public sealed class MalformedAllianceAndMailTests
{
    /// <summary>
    /// JSON texts that fit neither a short string nor a number: null, an object, a nested array and
    /// a string of 5000 letters.
    /// </summary>
    private static readonly string[] BadValues = ["null", "{}", "[[]]", $"\"{new string('x', 5000)}\""];
    /// <summary>
    /// Number fields also get a negative, a fraction and a value beyond the range of int, which
    /// ends at 2,147,483,647.
    /// </summary>
    private static readonly string[] BadNumbers = [.. BadValues, "-1", "1.5", "99999999999"];

    [Fact]
    public void Any_bad_value_refuses_an_order_that_is_otherwise_served()
    {
        using var game = new TestGame(Seed.Maxed);
        var (ally, stranger) = (game.Lord("Corwin").Id, game.Lord("Odile").Id);
        var (mail, reward) = game.With(player =>
        {
            // Supplies the gift with id 1 that collectGift and clearGift name.
            player.GiveAllianceGifts(1, 1);
            return (
                player.World.SendMail(ally, player.Id, "Sheep", "Yours?").Id,
                player.PeekAll<SystemMessage>().First(message => message.Items != null).Id
            );
        });
        (string Route, object Body)[] orders =
        [
            ("city.allianceHandler.setStatus", new { status = "join" }),
            ("city.allianceHandler.setCountryCode", new { code = "DE" }),
            ("city.allianceHandler.allianceManagement", new { action = "invite", userId = stranger }),
            ("city.allianceHandler.setUserRank", new { memberId = ally, newRank = 2 }),
            ("city.allianceHandler.kick", new { memberId = ally }),
            ("city.allianceHandler.collectGift", new { id = 1 }),
            ("city.allianceHandler.clearGift", new { id = 1 }),
            ("city.allianceHandler.setAsRecommended", new { type = 1 }),
            ("city.allianceHandler.donateToResearch", new { type = 1, level = 1 }),
            ("chat.chatHandler.sendMessage", new { channelId = "kingdom", body = "Hello" }),
            (
                "city.messagesHandler.startConversation",
                new
                {
                    recipientId = ally,
                    subject = "Hay",
                    body = "Mine.",
                }
            ),
            ("city.messagesHandler.replyToConversation", new { conversation_id = mail, body = "No." }),
            ("city.messagesHandler.readConversation", new { conversationId = mail }),
            ("city.messagesHandler.claimItemsFromSystemMessage", new { messageId = reward }),
            ("city.messagesHandler.blockUser", new { userId = ally }),
            ("city.messagesHandler.unblockUser", new { userId = ally }),
            ("city.allianceHandler.leave", new { }),
            ("city.allianceHandler.createAlliance", new { name = "Iron Larks", acronym = "LRK" }),
        ];

        // The order of the list matters: a gift is opened before it is cleared, the ally gets a
        // rank before he is kicked, and the player leaves his alliance before founding another.
        foreach (var (route, body) in orders)
        {
            var sound = Wire.ToJson(body).AsObject();
            // A body without fields, such as that of leave, skips this loop and is simply served.
            foreach (var (key, value) in sound)
            foreach (var bad in value!.GetValueKind() == JsonValueKind.Number ? BadNumbers : BadValues)
            {
                // A fresh copy for every bad value keeps the other fields sound. A donation, with
                // two number fields, is therefore refused 14 times before it is served.
                var spoilt = sound.DeepClone();
                spoilt[key] = JsonNode.Parse(bad);
                // Catching the exception lets the failure message name the route and the spoilt
                // body, which Refused alone would not know to be one case of many.
                Assert.True(Record.Exception(() => game.Refused(route, spoilt)) == null, $"{route} {spoilt}");
            }
            game.Ask(route, sound);
        }
    }
}
