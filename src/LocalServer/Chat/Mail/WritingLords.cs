/*
 * Lets lords take part in the mail. When a human writes, MailSent leads to ThinkOver, which picks
 * one lord and starts his timer, and Reply writes when it runs out. Separately, the hourly deed
 * lets a lord write first to an ally or neighbour. Letters from lords raise no MailSent, so they
 * do not set off further answers.
 */
namespace Zund.LocalServer.Chat;

/// <summary>Lords who answer a mail, once, and who now and then write one.</summary>
public sealed class WritingLords : Area
{
    private const string Answer = "mailAnswer";

    /// <summary>The letters that a human has had from lords: none comes twice.</summary>
    private sealed class LordsLetters
    {
        public List<string> Terms { get; init; } = [];
    }

    public override void Register(Registry on)
    {
        on.Event<MailSent>(ThinkOver);
        on.Timer(Answer, (lord, timer) => Reply(lord, timer.Details.To<MailSent>()));
        on.LordDeed(
            "write",
            TimeSpan.FromHours(1),
            (lord, human) => Lords.Allies(lord, human) || Lords.Neighbours(lord, human),
            Write
        );
    }

    private static string Relation(Player lord, int humanId) =>
        lord.World.Summary(lord.Id).IsAllyOf(lord.World.Summary(humanId)) ? "Ally" : "Stranger";

    private static void ThinkOver(Player sender, MailSent mail)
    {
        var (world, conversation) = (sender.World, mail.Conversation);
        if (sender.IsLord)
            return;
        // One lord is drawn even if several are in the alliance. Between two humans none fits, and
        // nothing is started.
        var lord = world.DrawLord(lord =>
            conversation.AllianceId > 0
                ? lord.AllianceId == conversation.AllianceId
                : conversation.PartyIds.Contains(lord.Id)
        );
        // The wait is 15 to 44 seconds, as the upper bound is exclusive.
        lord?.Timers.Start(Answer, TimeSpan.FromSeconds(world.Random.Next(15, 45)), mail, conversation.Id);
    }

    private static void Reply(Player lord, MailSent mail)
    {
        var (world, conversation) = (lord.World, mail.Conversation);
        if (conversation.AllianceId > 0)
        {
            // Looked up again, because the lord may have left the alliance while he waited.
            if (world.Summary(lord.Id).AllianceId == conversation.AllianceId)
                world.Write(conversation, lord.Id, AnyAnswer(world, "Circular"));
            return;
        }
        var writer = world.Summary(conversation.PartyIds.First(id => id != lord.Id));
        // The human may have blocked him meanwhile. Write would refuse with an error, so the lord
        // stays silent instead.
        if (BlockingArea.HasBlocked(world, writer.Id, lord.Id))
            return;
        // A question mark counts before the relation: "Can you help?" draws from the Question
        // answers even when an ally asks.
        var subject = mail.Text.Contains('?') ? "Question" : Relation(lord, writer.Id);
        world.Write(conversation, lord.Id, AnyAnswer(world, subject).With("NAME", writer.Name));
    }

    /// <summary>
    /// Each subject needs at least one English variant, numbered from 1 without gaps.
    /// </summary>
    private static Phrase AnyAnswer(World world, string subject) =>
        Phrase.Of(world.AnyOf(Phrasebook.Variants($"LordMailAnswer{subject}"))!);

    private static void Write(Player lord, Player human)
    {
        var had = human.Get<LordsLetters>().Terms;
        // Terms that this human has had from any lord are left out. Once all are used up, no
        // letter is sent.
        if (lord.World.AnyOf(Phrasebook.Variants($"LordMail{Relation(lord, human.Id)}").Except(had)) is not { } term)
            return;
        had.Add(term);
        lord.World.SendMail(
            lord.Id,
            human.Id,
            Phrase.Of($"{term}Subject"),
            Phrase.Of(term).With("NAME", human.Profile.Name)
        );
    }
}
