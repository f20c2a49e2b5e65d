/*
 * Lists either applicants or sent invitations in the same view. Set chooses the kind, activates
 * the page and requests the rows; the reply arrives through the UpdateAllianceInvites event in
 * UpdateView, which rebuilds the list. The kind is remembered in isInvitesWindow because
 * UpdateView takes its wording from there, not from the rows.
 */
namespace tovo.Alliances;

/// <summary>The players who have applied to the alliance, or those whom it has invited.</summary>
public sealed class UIManageAllianceInvitesWindow : View
{
    /// <summary>
    /// Used only in the counter, where three rows read "3/20"; it does not shorten the list.
    /// </summary>
    private const int LongestList = 20;

    private ScrollView scrollView = null!;
    private Node noInvitesContainer = null!;
    private Label noInvitesLabel = null!;
    private Node headerContainer = null!;
    private Label counterLabel = null!;
    private bool isInvitesWindow;

    /// <summary>
    /// Old cards go first, so that applicants do not linger under the invitations title. The page
    /// is activated before the request because it listens for the reply only while enabled.
    /// </summary>
    public void Set(bool isInvites)
    {
        scrollView.Content.DestroyChildren();
        isInvitesWindow = isInvites;
        SetActive(true);
        if (isInvites)
            GameManager.Instance.GetAllianceInvites();
        else
            GameManager.Instance.GetAllianceApplications();
    }

    public void UpdateView(JsonNode json)
    {
        // JSON that is null or no array counts as an empty list, which brings up the empty notice.
        var rows = json as JsonArray ?? [];
        noInvitesContainer.SetActive(rows.Count == 0);
        headerContainer.SetActive(rows.Count > 0);
        counterLabel.Text = Localization.Fact(
            isInvitesWindow ? "AllianceInvitesCounter" : "AllianceApplicationsCounter",
            $"{rows.Count}/{LongestList}"
        );
        noInvitesLabel.Term = isInvitesWindow ? "NoInvites" : "NoApplications";
        scrollView.Content.DestroyChildren();
        foreach (var row in rows)
            Node.With<UIAllianceInvitesListItem>($"{row.Int("id")}").In(scrollView.Content).Set(row);
    }

    protected override Node Build()
    {
        noInvitesContainer = Theme.Empty("NoApplications").Hidden();
        // The container has just been hidden, so the search must include inactive nodes to find
        // its label.
        noInvitesLabel = noInvitesContainer.GetAllInChildren<Label>(includeInactive: true).First();
        return Ui.Column(
            Theme.Gap,
            Theme.Banner("alliance_camp", height: 300),
            headerContainer = Theme.Section(counterLabel = Theme.Heading()).Hidden(),
            Ui.Stack(scrollView = Theme.List(), noInvitesContainer).Grow()
        );
    }

    protected override void OnEnabled() => WhileEnabled(GameManager.UpdateAllianceInvites.Subscribe(UpdateView));

    /// <summary>
    /// Hides both parts so that the next opening does not show the previous result before its own
    /// reply.
    /// </summary>
    protected override void OnDisabled()
    {
        noInvitesContainer.SetActive(false);
        headerContainer.SetActive(false);
    }
}
