/*
 * Lets the player pick a new rank for a member and sends it. UIManageAllianceMemberModal calls Set
 * with the member and then shows this modal. A press only stores and highlights the choice;
 * SetRank sends it, and SetRankCallback reports the outcome. The buttons stand in order of rank,
 * so index + 1 is the rank throughout.
 */
namespace tovo.Alliances;

/// <summary>Offers a member any of the ranks below the player's own.</summary>
public sealed class UIAllianceChangeUserRankModal : View
{
    /// <summary>
    /// Lies outside what RankPressed can store, since index + 1 is never below 0.
    /// </summary>
    private const int NoRank = -1;

    private Button[] ranksButtons = [];
    private Label descriptionText = null!;
    private AllianceMember am = new();
    private int selectedNewRank = NoRank;

    private static GameManager Manager => GameManager.Instance;

    public static void HighlightRank(Button button) => button.Node.Require<UIRankDisplay>().SetSelected();

    public static void NonHighlightRank(Button button) => button.Node.Require<UIRankDisplay>().SetNormal();

    /// <summary>
    /// Has to come before the modal is shown, because OnEnabled words the description from the
    /// member stored here.
    /// </summary>
    public void Set(AllianceMember member)
    {
        am = member;
        OfferRanks();
        // Highlights the present rank without choosing it, so confirming without a press still
        // asks for a choice.
        Mark(member.Rank);
    }

    public void RankPressed(Button button)
    {
        selectedNewRank = Array.IndexOf(ranksButtons, button) + 1;
        Mark(selectedNewRank);
    }

    public void SetRank()
    {
        if (selectedNewRank == NoRank)
            Manager.ShowGeneralModal(
                Localization.Get("ManageMemberRank"),
                "",
                Localization.Get("PleaseSelectNewRankFirst")
            );
        else
            Manager.SetAllianceUserRank(am.UserId, selectedNewRank, SetRankCallback);
    }

    /// <param name="refusal">Null when he has the rank.</param>
    public void SetRankCallback(Response? refusal)
    {
        if (refusal != null)
        {
            UIGeneralModal.InformTerms("RankNotChanged", refusal.ReasonOr("RankNotChangedDescription"));
            return;
        }
        // The answer goes to the subscribers of UpdateAllianceMembers, such as MemberList, which
        // then show the new rank.
        Manager.GetAllianceMembers();
        UIGeneralModal.InformTerms("RankChanged", "RankChangedDescription");
    }

    protected override Node Build()
    {
        // Range takes a count as its second argument, not an end. The run ends at Officer because
        // it starts at 1, on which the index in RankButton relies too.
        ranksButtons = [.. Enumerable.Range(AllianceRanks.Recruit, AllianceRanks.Officer).Select(RankButton)];
        return Theme.DialogBox(
            Theme.Title("ManageMemberRank"),
            () => UIModal.Instance.Hide(Node),
            Theme.Advice(descriptionText = Theme.Body().Plain()),
            Ui.Row(Theme.SmallGap, [.. ranksButtons]).AlignChildren(Align.Center),
            Theme.Button("RankChangeConfirm", SetRank)
        );
    }

    protected override void OnEnabled()
    {
        // The same modal serves one member after another, so the last choice must not carry over.
        selectedNewRank = NoRank;
        descriptionText.Text = Localization.Get(
            "RankChangeDescriptionModal",
            ("Player", am.Name),
            ("rankLevel", am.Rank)
        );
        KeepUpToDate(OfferRanks);
    }

    private void OfferRanks()
    {
        // Strictly below the player's own rank: with rank 4 he is offered 1 to 3. It is run again
        // while the modal shows, in case his own rank changes.
        foreach (var (index, button) in ranksButtons.Index())
            button.SetActive(index + 1 < AllianceRanks.Own);
    }

    /// <summary>
    /// The array is read when the button is pressed, not here, where it is still being filled.
    /// </summary>
    private Button RankButton(int rank) =>
        Theme.Pressable(
            new Node($"Rank {rank}").Add(new UIRankDisplay(rank)).Width(203),
            () => RankPressed(ranksButtons[rank - 1])
        );

    /// <summary>
    /// A rank without a button highlights none and returns the others to normal.
    /// </summary>
    private void Mark(long rank)
    {
        foreach (var (index, button) in ranksButtons.Index())
        {
            if (index + 1 == rank)
                HighlightRank(button);
            else
                NonHighlightRank(button);
        }
    }
}
