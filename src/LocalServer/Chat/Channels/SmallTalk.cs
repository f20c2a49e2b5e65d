using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Chat;

/// <summary>Chooses what a lord says, from the terms "LordChat" + subject + number.</summary>
internal static class SmallTalk
{
    private const int SightRadius = 10;
    private const char FirstEastAsian = '\u2E80';

    /// <summary>A way of saying it that the channel has not heard, or else the one that it heard longest ago.</summary>
    public static Phrase About(this World world, Channel channel, string subject)
    {
        var said = world.LinesOf(channel).Select(line => line.Words.Text).ToList();
        var stalest = Phrasebook
            .Variants($"LordChat{subject}")
            .GroupBy(term => said.LastIndexOf(term))
            .MinBy(terms => terms.Key)!;
        return Phrase.Of(world.AnyOf(stalest)!);
    }

    public static bool HasHeard(this World world, Channel channel, Phrase words) =>
        world.LinesOf(channel).Any(line => line.Words.Text == words.Text);

    /// <summary>Something that a lord might say unasked.</summary>
    public static Phrase Remark(Player lord, Channel channel)
    {
        var world = lord.World;
        var isAmongAllies = channel.AllianceId > 0;
        var remark = world.Random.Next(8) switch
        {
            0 => Sighting(lord, channel, SiteKind.Monster),
            1 => Sighting(lord, channel, SiteKind.Field),
            2 when isAmongAllies => Sighting(lord, channel, SiteKind.Fort),
            2 when lord.PeekAlliance() is { Status: not Alliance.Closed } alliance => world
                .About(channel, "Recruit")
                .With("ALLIANCE", alliance.Name),
            3 or 4 => world.About(channel, "Ask"),
            _ => null,
        };
        return remark ?? world.About(channel, isAmongAllies ? "Ally" : "Idle");
    }

    /// <summary>Each of the lords' questions has its answer under the same number.</summary>
    public static Phrase? AnswerTo(Phrase remark) =>
        remark.Text.StartsWith("LordChatAsk", StringComparison.Ordinal)
            ? Phrase.Of(remark.Text.Replace("Ask", "Answer"))
            : null;

    /// <summary>What a human's words call for; null when they need no answer.</summary>
    public static string? SubjectOfReply(string text)
    {
        var words = string.Concat(
                text.Replace('İ', 'i').Select(letter => char.IsLetter(letter) ? char.ToLowerInvariant(letter) : ' ')
            )
            .Split(' ');
        return Mentions("Thanks") ? "Thanks"
            : Mentions("Greeting") ? "Greeting"
            : text.IndexOfAny(['?', '？', '¿', '؟']) >= 0 ? "Unsure"
            : null;

        bool Mentions(string subject) =>
            ChatTable
                .Instance.Languages.Values.Distinct()
                .Any(language => Phrasebook.Get($"LordHears{subject}", language).Split(' ').Any(IsSaid));

        // Chinese and Japanese put no spaces between words. One character alone is too often part of another word.
        bool IsSaid(string cue) => words.Contains(cue) || (cue is [>= FirstEastAsian, _, ..] && text.Contains(cue));
    }

    public static T? AnyOf<T>(this World world, IEnumerable<T> choices) =>
        choices.ToList() is { Count: > 0 } all ? all[world.Random.Next(all.Count)] : default;

    private static Phrase? Sighting(Player lord, Channel channel, SiteKind kind)
    {
        var world = lord.World;
        if (
            world.AnyOf(world.Land.Near(lord.Profile.Castle, SightRadius).Where(site => site.Kind == kind))
            is not { } site
        )
            return null;
        var place =
            $"#{Kingdom.Find(site.Tile.KingdomId)!.DisplayedId}:{site.Tile.InKingdom.X}:{site.Tile.InKingdom.Y}";
        return world.About(channel, $"{kind}").With("PLACE", place).With("LEVEL", $"{site.Level}");
    }
}
