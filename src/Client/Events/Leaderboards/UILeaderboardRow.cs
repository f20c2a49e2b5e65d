/*
 * Draws one line of a leaderboard, used both for the recycled list cells and for the pinned own
 * row. Set fills it from a board row, and SetUnranked from the player himself when the board does
 * not have him. Avatar and flag share the same place, so ShowAvatar and ShowFlag each hide the
 * other. Cells are filled again and again, so each fill must set all that an earlier one may have
 * changed.
 */
using static tovo.Events.UILeaderboardButton;

namespace tovo.Events;

/// <summary>A player or an alliance on a board.</summary>
/// <param name="isOwn">The pinned row, which is golden and opens no menu.</param>
public sealed class UILeaderboardRow(bool isOwn) : View
{
    private Label nameLabel = null!;
    private Label allianceLabel = null!;
    private Label valueLabel = null!;
    private Label rankLabel = null!;
    private Image userAvatar = null!;
    private Node userAvatarGO = null!;
    private Node flagAvatarGO = null!;
    private Image flagAvatar = null!;
    private AllianceCrest _crest = null!;
    /// <summary>
    /// What the menu opens for: the row that was set last, or null before the first.
    /// </summary>
    private AllianceMember? allianceMember;

    public void Set(AllianceMember row, LeaderboardRequestFor scope)
    {
        allianceMember = row;
        ShowTexts($"{row.Rank}", row.Name, row.Value);
        // The own row takes the avatar from the local user, the others from the server's row.
        if (scope == LeaderboardRequestFor.Kingdom)
            ShowAvatar(isOwn ? Game.Instance.User.AvatarID : (uint)row.AvatarId);
        else
            ShowFlag(row.CountryCode);
    }

    /// <summary>For a player who is not on the board.</summary>
    public void SetUnranked(User player)
    {
        // The rank is a dash and the value 0. Name and acronym are joined as in a server row,
        // because ShowTexts splits them again.
        ShowTexts("-", DisplayName.Join(player.IsInAlliance ? player.AllianceAcronym : "", player.Name), 0);
        ShowAvatar(player.AvatarID);
    }

    protected override Node Build()
    {
        userAvatarGO = Theme.Portrait(out userAvatar, size: 112).Named("Avatar");
        // The pinned row gets no click handler at all.
        if (!isOwn)
            userAvatarGO.OnClick(OpenUserMenu);
        return Theme
            .CardRow(
                EventWidgets.Rank(out rankLabel),
                userAvatarGO,
                flagAvatarGO = Ui.Stack(
                    _crest = AllianceCrest.Create(108),
                    flagAvatar = AllianceWidgets.Flag(44).Anchor(Align.BottomRight, 8)
                ),
                Ui.Column(nameLabel = Theme.Strong().Plain().OneLine(), allianceLabel = Theme.Caption().Plain()).Grow(),
                valueLabel = Theme.Strong().Tint(Palette.Oak).OneLine()
            )
            .Pad(24, 12, 30, 18)
            .Background(isOwn ? "frame_card_gold" : "frame_card");
    }

    private void ShowTexts(string rank, string displayName, long value)
    {
        rankLabel.ShowRank(rank);
        (allianceLabel.Text, nameLabel.Text) = DisplayName.Split(displayName);
        valueLabel.Text = Utils.FormatNumber(value);
    }

    private void ShowAvatar(uint avatarId)
    {
        var name = User.GetAvatarSpriteNameFromID(avatarId, withPrefix: true);
        // An avatar without a sprite falls back to the general player icon.
        userAvatar.SpriteName = Sprites.TryGet(name, out _) ? name : "icon_player";
        userAvatarGO.SetActive(true);
        flagAvatarGO.SetActive(false);
    }

    private void ShowFlag(string countryCode)
    {
        // Reads the acronym from the label, so ShowTexts must have run for this row first. The
        // angle brackets are cut off: "<ABC>" gives "ABC".
        _crest.Show(allianceLabel.Text.Trim('<', '>'));
        // The ISO code of the United Kingdom is GB, so UK is translated before the flag is looked
        // up.
        flagAvatar.ShowFlag(countryCode == "UK" ? "GB" : countryCode);
        userAvatarGO.SetActive(false);
        flagAvatarGO.SetActive(true);
    }

    private void OpenUserMenu()
    {
        // Before the first Set there is nobody to show, and the click does nothing.
        if (allianceMember is { } row)
            GameManager.Instance.uiScripts.uiUserMenu.ShowUserMenu(
                row.AvatarId,
                UIUserMenu.GetAcronym(row.Name),
                row.Name,
                row.UserId,
                row.AllianceStatus,
                row.AllianceId
            );
    }
}
