/*
 * Shows one player as a row with name, castle level and a mail button. Set must fill it first,
 * since SendMail addresses the id and name it stored last.
 */
namespace tovo.Accounts;

/// <summary>A player who was referred, or who referred this one.</summary>
public sealed class UIReferralListing : View
{
    private Label playerName = null!;
    private Label castleLevel = null!;

    public int userID { get; private set; }
    /// <summary>
    /// Read back from the label, so it is the name joined with the alliance tag, and the mail's
    /// addressee gets that form too.
    /// </summary>
    public string completePlayerName => playerName.Text;

    public void Set(string _playerName, string _allianceAcronym, int _userID, int _castleLevel)
    {
        userID = _userID;
        playerName.Text = DisplayName.Join(_allianceAcronym, _playerName);
        castleLevel.Text = Localization.Get("ReferralCastleLevel", ("LEVEL", _castleLevel));
        Node.Name = $"{_userID}";
    }

    public void SendMail() => GameManager.Instance.ComposeMessage(new DestinationUser(userID, completePlayerName));

    protected override Node Build() =>
        Theme.CardRow(
            Theme.Icon("icon_castle", 96),
            Ui.Column(playerName = Theme.Strong().Plain().Ellipsis(1), castleLevel = Theme.Caption()).Grow(),
            Theme.IconButton("mail_icon", SendMail)
        );
}
