using Zund.LocalServer.Tracking;

namespace Zund.LocalServer.Accounts;

/// <summary>The frequently asked questions, and whether the player may still be asked for a rating.</summary>
public sealed class SupportArea : Area
{
    public sealed class Rating
    {
        public bool IsGiven { get; set; }
    }

    private sealed record Entry(string Question, string Answer);

    private static readonly Entry[] Faq = Tables.Load<Entry[]>("faq");

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.getFaq", request => new { faq = Faq.Concat(ReferralHint(request.World)) });
        on.Event<Tracked>(NoteRating);
    }

    // False is sent too, because the client keeps the last account's value otherwise.
    public override void DescribeInitialState(Player player, JsonObject state) =>
        state["shouldShowRateMyApp"] = player.Find<Rating>() is not { IsGiven: true };

    private static void NoteRating(Player player, Tracked tracked)
    {
        if (tracked.Topic == "rateMyApp" && tracked.Details.OptionalText("rated") is "yes" or "no")
            player.Get<Rating>().IsGiven = true;
    }

    /// <summary>On one machine there is no friend to ask for a code, so a lord gives his.</summary>
    private static IEnumerable<Entry> ReferralHint(World world) =>
        from lord in FriendsArea.PlayingFriends(world).Take(1)
        select new Entry(
            "Where do I get a referral code?",
            $"From any ruler who is willing to share his. {lord.Name} is, and the code is {ReferralsArea.CodeOf(lord.Id)}. "
                + "Enter it under More, Refer a Friend, and you will both be rewarded."
        );
}
