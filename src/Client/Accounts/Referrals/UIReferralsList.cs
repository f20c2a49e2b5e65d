/*
 * Asks the server for the referred friends whenever the dialog is enabled and shows a spinner
 * meanwhile. An accepted reply goes to DisplayReferrals, which adds a listing per friend, and
 * OnDisabled empties the list so that the next visit starts clean.
 */
namespace tovo.Accounts;

/// <summary>The friends who have entered the player's code.</summary>
public sealed class UIReferralsList : View
{
    private ScrollView scrollView = null!;
    private Node preloader = null!;
    private Node noReferrals = null!;
    private Label noReferralsMessage = null!;

    protected override Node Build() =>
        Theme.Dialog(
            "ReferralsList",
            UIWindow.GoBack,
            Theme.Banner("invite_friends", height: 340),
            noReferrals = Theme.Advice(noReferralsMessage = Theme.Body()),
            preloader = Theme.Spinner().Align(Align.Center),
            scrollView = Theme.List()
        );

    protected override void OnEnabled()
    {
        noReferralsMessage.Text = Localization.Get("NoReferralsText", ("GOLD_AMOUNT", UIReferAFriend.goldRewardValue));
        // Hidden until the number of friends is known. A refusal leaves it hidden, because only
        // DisplayReferrals can show it.
        noReferrals.SetActive(false);
        preloader.SetActive(true);
        Server.Ask(
            this,
            RequestManager.Instance.GetReferrals,
            accepted: reply => DisplayReferrals([.. reply.GetValue("referrals").Children()]),
            refused: Server.Explain,
            answered: _ => preloader.SetActive(false)
        );
    }

    /// <summary>
    /// DisplayReferrals only appends, so rows left here would appear twice after the next reply.
    /// </summary>
    protected override void OnDisabled() => scrollView.Content.DestroyChildren();

    private void DisplayReferrals(List<JsonNode> friends)
    {
        foreach (var friend in friends)
            Node.With<UIReferralListing>()
                .In(scrollView.Content)
                .Set(friend.Text("name"), friend.Text("allianceAcronym"), friend.Int("id"), friend.Int("castleLevel"));
        // Zero friends bring up the advice that names the gold to be earned; one or more keep it
        // away.
        noReferrals.SetActive(friends.Count == 0);
    }
}
