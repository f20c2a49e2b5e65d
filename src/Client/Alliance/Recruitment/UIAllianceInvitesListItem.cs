/*
 * Fills a card from one JSON row and sends the officer's decision about that player. Set tells an
 * invitation from an application and wires the two decision buttons to match; their handlers all
 * go through Act, which uses the Id read from the row. Set therefore has to run before a button
 * can be of use. An invitation also gets a countdown that refreshes every second.
 */
namespace tovo.Alliances;

/// <summary>An applicant, or a player who has been invited.</summary>
public sealed partial class UIAllianceInvitesListItem : View
{
    private Label playerName = null!;
    private Label powerLabel = null!;
    private Label troopsDestroyedLabel = null!;
    private Label frontLabel = null!;
    private Label coordinatesLabel = null!;
    private Label expiresAtLabel = null!;
    private Label invitedByLabel = null!;
    private Label inviteButtonLabel = null!;
    private Node invitationDetails = null!;
    private Button inviteButton = null!;
    private Button rejectButton = null!;

    public int Id { get; private set; }
    public int InviterId { get; private set; }
    public int Coord1D { get; private set; }
    public int CoordX { get; private set; }
    public int CoordY { get; private set; }
    public int CoordK { get; private set; }
    public DateTime ExpireDate { get; private set; }

    public void Set(JsonNode? row)
    {
        (Id, InviterId) = (row.Int("id"), row.Int("alliance_member_id"));
        playerName.Text = row.Text("name");
        powerLabel.Text = Localization.Fact("Power", Utils.FormatNumber(row.Long("power")));
        troopsDestroyedLabel.Text = Localization.Fact("Kills", Utils.FormatNumber(row.Long("troopsDestroyed")));
        if (row.Has("coordinates"))
            ShowPlace(row.Int("coordinates"));

        // Only the presence of the inviter's name marks a row as an invitation. With it the
        // buttons send "invite" and "cancel"; without it they send "accept" and "reject".
        var isInvitation = row.Has("alliance_member_name");
        invitationDetails.SetActive(isInvitation);
        inviteButtonLabel.Term = isInvitation ? "AllianceInviteAgainButton" : "AllianceAcceptButton";
        inviteButton.Clicked.Set(isInvitation ? ResendInvite : AcceptApplication);
        rejectButton.Caption().Term = isInvitation ? "AllianceWithdrawButton" : "AllianceRejectButton";
        rejectButton.Clicked.Set(isInvitation ? CancelSentInvite : RejectApplication);
        if (isInvitation)
            ShowInvitation(row);
    }

    public void AcceptApplication() => Act("accept");

    public void RejectApplication() => Act("reject");

    public void ResendInvite() => Act("invite");

    public void CancelSentInvite() => Act("cancel");

    public void SeeOnMap() => GameManager.Instance.GoToMapCoordinates(CoordX, CoordY, CoordK);

    private void Act(string action) => GameManager.Instance.AllianceMemberActions(action, Id);

    /// <summary>
    /// Turns the tile id into a grid position and then into display coordinates, whose Z part is
    /// the kingdom. The casts drop any fraction. SeeOnMap later uses the numbers stored here.
    /// </summary>
    private void ShowPlace(int tileId)
    {
        var place = KingdomsHandler.GetDisplayCoordinatesWithKingdomVector(
            KingdomsHandler.GetGridPostionAsVector2(tileId)
        );
        (Coord1D, CoordX, CoordY, CoordK) = (tileId, (int)place.X, (int)place.Y, (int)place.Z);
        frontLabel.Text = Localization.Fact("Kingdom", CoordK);
        coordinatesLabel.Text = Localization.Fact("KingdomCoord", $"X: {CoordX} Y: {CoordY}");
    }

    private void ShowInvitation(JsonNode? row)
    {
        invitedByLabel.Text = Localization.Get(
            "AllianceNameOfInviter",
            ("PLAYER_NAME", row.Text("alliance_member_name"))
        );
        // Without an expiry date no countdown starts and the label is left alone.
        if (row.Date("expireAt") is not { } end)
            return;
        ExpireDate = end;
        // ExpireDate must be set before this, since CountDown reads it on each tick. The tiny
        // first delay fills the label almost at once instead of after a second.
        Repeat(CountDown, 0.001, 1);
    }

    /// <summary>
    /// Measures against the game's UTC clock, so ExpireDate is taken as UTC too. An end 90 seconds
    /// ahead shows the formatted 90 seconds; at exactly 0 the text already changes to expired.
    /// </summary>
    private void CountDown()
    {
        var left = (float)(ExpireDate - Game.Instance.CurrentUtcTime).TotalSeconds;
        expiresAtLabel.Text =
            left <= 0
                ? Localization.Get("ExpiredGoldGift")
                : Localization.Get("AllianceInvitationTimer", ("TIME", $"\n{Utils.FormatTime(left)}"));
    }
}
