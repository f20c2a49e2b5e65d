/*
 * Sends the game's own letters to humans, driven by castle upgrades, log-ins and the start of the
 * world. A log-in first clears old system messages, then sends the letters due for the castle's
 * level, and last considers a promotion. What a player has had is kept in his LettersSent, which
 * both ways of sending a letter consult, so neither repeats the other.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Construction;
using Zund.LocalServer.Store;

namespace Zund.LocalServer.Chat;

/// <summary>What the game itself writes: the table's letters as the castle grows, and now and then a promotion.</summary>
public sealed class HeraldArea : Area
{
    /// <summary>System messages cannot be deleted, so those that are done with go by themselves.</summary>
    private static readonly TimeSpan KeptFor = TimeSpan.FromDays(7);

    private sealed class LettersSent
    {
        public List<string> Terms { get; init; } = [];
        public DateTimeOffset? LastPromotion { get; set; }
    }

    // Before the reports, whose log-in sends the counters.
    public override int Order => -1;

    public override void Register(Registry on) =>
        on.Event<BuildingFinished>(
            (player, built) =>
            {
                if (built.Type == BuildingType.Castle && !player.IsLord)
                    SendLetters(player, built.Level);
            }
        );

    public override void Started(World world)
    {
        if (!world.Loop.Save.HasLostChanges)
            return;
        foreach (var player in world.Players)
            player.SendSystemMessage(
                Phrase.Of("LetterLostProgressSubject"),
                Phrase.Of("LetterLostProgressBody"),
                expiresAt: player.Now + KeptFor
            );
    }

    public override void LoggedIn(Player player)
    {
        // Cleared before anything new is sent, which makes room under the limit on system
        // messages.
        foreach (var message in player.PeekAll<SystemMessage>())
        {
            // A message without an expiry fails the first test, as a comparison with null is
            // false. It then goes seven days after it was sent, if read and with nothing left to
            // claim. A set expiry removes it even with items unclaimed.
            if (message.ExpiresAt <= player.Now || (message.IsSettled && message.At + KeptFor <= player.Now))
                player.Remove<SystemMessage>(message.Id);
        }
        var level = player.Get<Town>().CastleLevel;
        SendLetters(player, level);
        if (level >= ChatTable.Instance.Promotions.FromCastleLevel)
            Promote(player);
    }

    private static void SendLetters(Player player, int castleLevel)
    {
        var sent = player.Get<LettersSent>().Terms;
        // The filter runs lazily, so it sees each term as the loop adds it: two entries with the
        // same terms send one letter. At castle level 5, letters for levels 1 to 5 that are still
        // unsent go out together.
        foreach (
            var letter in ChatTable.Instance.Letters.Where(letter =>
                letter.CastleLevel <= castleLevel && !sent.Contains(letter.Terms)
            )
        )
        {
            sent.Add(letter.Terms);
            var subject = Phrase.Of($"{letter.Terms}Subject");
            var body = Phrase.Of($"{letter.Terms}Body").With("CODE", GiftTable.Instance.Coupons.Keys.First());
            if (letter.IsConversation)
                player.World.SendMail(World.HeraldId, player.Id, subject, body);
            else
                player.SendSystemMessage(subject, body, letter.Items, letter.Link);
        }
    }

    private static void Promote(Player player)
    {
        var sent = player.Get<LettersSent>();
        // Without an earlier promotion the comparison is false and the method goes on. With
        // EveryDays at 3, one sent on Monday at noon holds back the next until Thursday at noon.
        if (sent.LastPromotion?.AddDays(ChatTable.Instance.Promotions.EveryDays) > player.Now)
            return;
        // The last open pack in the list wins. With none open the date stays untouched, so the
        // next log-in tries again.
        if (
            Pack.All.LastOrDefault(pack => pack is { Section: "promos", Sale: not null } && Offers.IsOpen(player, pack))
            is not { } offer
        )
            return;
        sent.LastPromotion = player.Now;
        var name = Phrase.Of($"{offer.Title}Title");
        player.SendSystemMessage(
            Phrase.Of("LetterPromotionSubject").With("PACK", name),
            Phrase.Of("LetterPromotionBody").With("PACK", name).With("TEASE", Phrase.Of($"{offer.Title}Tease")),
            link: $"Pack Id: {offer.Id}",
            expiresAt: offer.Sale!.Latest(player, player.Now).End
        );
    }
}
