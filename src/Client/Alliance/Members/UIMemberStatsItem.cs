namespace tovo.Alliances;

/// <summary>A row of a member list or a leaderboard, or the header over some. Each template has only some of the widgets.</summary>
public sealed partial class UIMemberStatsItem(UIMemberStatsItem.Template template) : View
{
    public enum Template
    {
        /// <summary>A name on a band, and a button that explains it.</summary>
        Header,

        /// <summary>Portrait, name and button.</summary>
        Plain,

        /// <summary>The same with a place and a value.</summary>
        Member,

        /// <summary>The same with the last visit.</summary>
        LastSeen,

        /// <summary>Place, portrait, name and value: the row of a ranking.</summary>
        Standing,
    }

    private Label nameLabel = null!;
    private Label? valueLabel;
    private Label? lastSeenLabel;
    private Label? rankLabel;
    private Label? buttonLabel;
    private Image? avatar;
    private Image? countryFlag;
    private Image? _badge;
    private Node? _portrait;

    /// <summary>Marks the player's own row.</summary>
    public Image? backgroundSprite { get; private set; }
    public Button? button { get; private set; }
    public int Rank { get; private set; }

    /// <summary>Null in a header.</summary>
    public AllianceMember? allianceMember { get; private set; }
    public bool m_IsMemberStatsView { get; private set; }

    private bool IsOwn => allianceMember?.UserId == Game.Instance.User.Id;

    public static UIMemberStatsItem Create(Template template) =>
        new Node($"{template}").Add(new UIMemberStatsItem(template));

    /// <param name="allianceStatus">Ignored: the member's own counts.</param>
    public void Set(
        AllianceMember? am,
        string name,
        string value,
        int rankNo,
        string lastSeen,
        string allianceStatus,
        bool isMemberStatsView
    )
    {
        (Rank, m_IsMemberStatsView) = (rankNo, isMemberStatsView);
        Show(am, name);
        valueLabel?.Text = value;
        lastSeenLabel?.Text = lastSeen;
        rankLabel?.Text = $"{rankNo}";
    }

    /// <summary>Shows an ally.</summary>
    public void Set(AllianceMember am)
    {
        m_IsMemberStatsView = true;
        Show(am, am.Name);
    }

    /// <summary>For a player of whom only the name is known.</summary>
    public void ShowNameOnly()
    {
        countryFlag?.SetActive(false);
        _portrait?.SetActive(false);
    }

    public void ShowValue(long value) => valueLabel?.Text = Utils.FormatNumber(value);

    public void ShowPlace(int place) => rankLabel?.Text = $"{place}";

    public void ShowBadge(string sprite) => _badge?.SpriteName = sprite;

    /// <summary>Gives the button its work. The player's own row is marked instead.</summary>
    public void Offer(string term, Action action, bool isPossible = true)
    {
        var isOwn = allianceMember?.IsHighlighted == true;
        buttonLabel?.Term = term;
        button?.Clicked.Set(action);
        button?.SetActive(!isOwn && isPossible);
        backgroundSprite?.SetActive(isOwn);
    }

    public void ManageUser()
    {
        var modal = GameManager.Instance.uiModals.manageAllianceMemberModal;
        modal.SetUser(allianceMember, UIAllianceProfile.selectedAlliance);
        UIModal.Instance.Show(modal);
    }

    private void Show(AllianceMember? member, string name)
    {
        allianceMember = member;
        nameLabel.Text = name;
        if (member == null)
            return;
        countryFlag?.ShowFlag(member.CountryCode);
        avatar?.SpriteName =
            member.AvatarId == 0
                ? "icon_player"
                : User.GetAvatarSpriteNameFromID((uint)member.AvatarId, withPrefix: true);
        button?.Interactable = !IsOwn;
    }

    private void OnClick()
    {
        if (allianceMember is not { AvatarId: not 0 } || IsOwn)
            return;
        GameManager.Instance.uiScripts.uiUserMenu.ShowUserMenu(
            allianceMember.AvatarId,
            "",
            nameLabel.Text,
            allianceMember.UserId,
            allianceMember.AllianceStatus,
            allianceMember.AllianceId,
            m_IsMemberStatsView
        );
    }
}
