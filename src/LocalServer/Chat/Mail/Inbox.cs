/*
 * Builds the answer to the inbox request from the player's stored conversations and system
 * messages, without changing them. Each text goes out in English, with its phrase beside it for
 * the client to translate; that phrase is null for words a player wrote himself. Names, avatars
 * and alliances are looked up at each call, so old letters show their sender as he is now.
 */
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Chat;

/// <summary>A player's mail in the shape that the client reads.</summary>
internal static class Inbox
{
    public static object Describe(Player player) =>
        new
        {
            conversations = player
                .PeekAll<Conversation>()
                .ToDictionary(conversation => conversation.Id, conversation => Describe(player.World, conversation)),
            systemMessages = player
                .PeekAll<SystemMessage>()
                .OrderByDescending(message => message.Id)
                .ToDictionary(message => message.Id, Describe),
        };

    /// <summary>
    /// Letters are numbered in stored order before the list is reversed, so three of them go out as
    /// 3, 2, 1 with the newest first. The number is a position, not a lasting id: it shifts when
    /// the oldest letter is dropped at the limit.
    /// </summary>
    private static object Describe(World world, Conversation conversation) =>
        new
        {
            conversation.Id,
            subject = conversation.Subject.In(),
            subjectPhrase = conversation.Subject.ForClient(),
            conversation.AllianceId,
            conversation.Details,
            members = conversation.PartyIds.Select(id => Person(world, id)),
            messages = conversation
                .Letters.Select(
                    (letter, index) =>
                        new
                        {
                            id = index + 1,
                            letter.Read,
                            timestamp = letter.At,
                            sender = Person(world, letter.SenderId),
                            body = letter.Body.In(),
                            bodyPhrase = letter.Body.ForClient(),
                        }
                )
                .Reverse(),
        };

    /// <summary>
    /// Items stay null for a message that carries none, and their ids are sent as strings.
    /// </summary>
    private static object Describe(SystemMessage message) =>
        new
        {
            message.Id,
            timestamp = message.At,
            subject = message.Subject.In(),
            subjectPhrase = message.Subject.ForClient(),
            body = message.Body.In(),
            bodyPhrase = message.Body.ForClient(),
            message.Read,
            message.Claimed,
            message.Link,
            items = message.Items?.Select(item => new { id = $"{item.Key}", amount = item.Value }),
        };

    /// <summary>
    /// An id without a summary still yields a person, with an empty name, so the conversation can
    /// be shown.
    /// </summary>
    private static object Person(World world, int id) =>
        world.FindSummary(id) is { } player
            ? new
            {
                id,
                player.Name,
                player.Side,
                player.AvatarId,
                allianceAcronym = world.AcronymOf(player),
            }
            : new { id, name = "" };
}
