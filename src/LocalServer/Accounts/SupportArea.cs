using Zund.LocalServer.Chat;
using Zund.LocalServer.Tracking;

namespace Zund.LocalServer.Accounts;

/// <summary>The frequently asked questions, and whether the player may be asked for a rating.</summary>
public sealed class SupportArea : Area
{
    public sealed class Rating
    {
        public bool IsGiven { get; set; }
    }

    /// <summary>A newcomer has first to get to know the game.</summary>
    private static readonly TimeSpan UntilAsked = TimeSpan.FromDays(1);

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.getFaq", Faq);
        on.Event<Tracked>(NoteRating);
    }

    // False is sent too, because the client keeps the last account's value otherwise.
    public override void DescribeInitialState(Player player, JsonObject state) =>
        state["shouldShowRateMyApp"] =
            player.Find<Rating>() is not { IsGiven: true } && player.Now >= player.Profile.CreatedAt + UntilAsked;

    private static void NoteRating(Player player, Tracked tracked)
    {
        if (tracked.Topic == "rateMyApp" && tracked.Details.OptionalText("rated") is "yes" or "no")
            player.Get<Rating>().IsGiven = true;
    }

    private static object Faq(Request request)
    {
        var language = ChatTable.Instance.Languages.GetValueOrDefault(
            request.Session.SystemLanguage,
            Phrasebook.English
        );
        var faq = Phrasebook
            .Variants("FaqQuestion")
            .Zip(Phrasebook.Variants("FaqAnswer").Select(Phrase.Of))
            .Concat(ReferralHint(request.World))
            .Select(entry => new
            {
                question = Phrasebook.Get(entry.Item1, language),
                questionPhrase = Phrase.Of(entry.Item1),
                answer = entry.Item2.In(language),
                answerPhrase = entry.Item2.ForClient(),
            });
        return new { faq };
    }

    /// <summary>On one machine there is no friend to ask for a code, so a lord gives his.</summary>
    private static IEnumerable<(string, Phrase)> ReferralHint(World world) =>
        from lord in FriendsArea.PlayingFriends(world).Take(1)
        select (
            "FaqReferralQuestion",
            Phrase.Of("FaqReferralAnswer").With("NAME", lord.Name).With("CODE", ReferralsArea.CodeOf(lord.Id))
        );
}
