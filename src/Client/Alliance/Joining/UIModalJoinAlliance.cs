/*
 * Presents an invitation to an alliance and lets the player accept or close it. Setup fills in
 * leader, alliance and crest, and keeps the acronym for the button. Accepting hides the screen and
 * sends the join request, and while the offer shows it also closes by itself once the player is in
 * an alliance.
 */
namespace tovo.UI;

/// <summary>A leader's offer of a seat in his alliance.</summary>
[NamedScreen("Join Alliance Modal")]
public sealed class UIModalJoinAlliance : SimpleTweenScreen
{
    private Image avatarImage = null!;
    private Label joinText = null!;
    private AllianceCrest _crest = null!;

    /// <summary>
    /// Empty until Setup has run. The join request names the alliance by this acronym, not by an
    /// ID.
    /// </summary>
    public string AllianceAcronym { get; private set; } = "";

    public void Setup(uint leaderAvatarId, string leaderName, string allianceAcronym, string allianceName)
    {
        avatarImage.SpriteName = User.GetAvatarSpriteNameFromID(leaderAvatarId, withPrefix: true);
        joinText.Text = Localization.Get(
            "JoinAllianceModalDescription",
            ("ALLANCE_LEADER_NAME", leaderName),
            ("ALLIANCE_NAME", allianceName)
        );
        AllianceAcronym = allianceAcronym;
        _crest.Show(allianceAcronym);
    }

    public void OnJoinAllianceButton()
    {
        // Hides first, so the offer is gone whatever comes of the request.
        screenManager.Hide();
        GameManager.Instance.JoinAlliance(AllianceAcronym);
    }

    protected override void OnShow()
    {
        Pointer.Surprise();
        // An officer may have let him in elsewhere.
        WhileShown(
            GameManager.AllianceChanged.Subscribe(() =>
            {
                // The event passes no details, so membership itself has to be looked up.
                if (Game.Instance.User.IsInAlliance)
                    Close();
            })
        );
    }

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("JoinAllianceModalTitle"),
            Close,
            Theme.Banner("alliance_camp", height: 300).With(_crest = AllianceCrest.Create(230).Anchor(Align.Center)),
            Theme.Well(Ui.Row(28, Theme.Portrait(out avatarImage, size: 190), joinText = Theme.Body().Plain().Grow())),
            Theme.Button("AllianceJoinButton", OnJoinAllianceButton).Deciding()
        );
}
