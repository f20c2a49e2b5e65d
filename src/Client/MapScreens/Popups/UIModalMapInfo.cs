/*
 * Shows the castle on the tapped tile and offers what the player can do about its owner. OnShow
 * takes the target and hands SetPopup to KeepUpToDate. SetPopup fetches the target's latest state,
 * closes the popup if the castle has gone or changed hands, and otherwise lets Describe fill in
 * the texts and SetButtons choose the actions. The button handlers work on the same _target, and
 * several of them close the popup first through CloseAnd.
 */
namespace tovo.MapScreens;

/// <summary>A castle on the map: its owner, and what the player can do about him.</summary>
[NamedScreen(Constants.MODAL_MAP_INFO)]
public sealed partial class UIModalMapInfo : SimpleTweenScreen
{
    private const string DefaultAvatar = "avatar_100";

    private MarchTarget _target;
    private AllianceMember? _currentAllianceMember;
    private bool _isMyCity;

    /// <summary>
    /// Null when the target has no record or one of another kind. It is worked out from _target at
    /// each read, so it changes as soon as _target does.
    /// </summary>
    private CastleCacheResource? Castle => _target.Record as CastleCacheResource;
    private bool _isInSameAlliance => _currentAllianceMember != null;

    public void SetPopup()
    {
        var latest = _target.Latest;
        // The check applies only if a castle was known before. A missing record gives a null
        // owner, which differs from the old ID, so a vanished castle closes the popup too.
        if (Castle is { } before && (latest.Record as CastleCacheResource)?.OwnerID != before.OwnerID)
        {
            // Its owner has moved away.
            Close();
            return;
        }
        _target = latest;
        if (Castle != null)
            Describe(Castle);
        // Both fields have to be set before SetButtons reads them. The player's own city is not
        // looked up as an ally.
        _isMyCity = _target.Position == Game.Instance.User.GridPosition;
        _currentAllianceMember = _isMyCity ? null : Castle?.AsAlly();
        SetButtons();
    }

    public void SetButtons()
    {
        // No march leads to another kingdom.
        var isInReach = !_isMyCity && TappedTile.IsInMyKingdom(_target.Position);
        // Both are false for the player's own city and for a castle in another kingdom, so neither
        // the ally's nor the stranger's actions appear there. A foreign castle still keeps the
        // message button.
        var (isAlly, isStranger) = (isInReach && _isInSameAlliance, isInReach && !_isInSameAlliance);
        _goToMyBaseButton.SetActive(_isMyCity);
        _messageButton.SetActive(!_isMyCity);
        _scoutButton.SetActive(isStranger);
        _rallyButton.SetActive(isStranger);
        _attackButton.SetActive(isStranger);
        _sendResorcesButton.SetActive(isAlly);
        _reinforceButton.SetActive(isAlly);
        // An alliance ID of zero or less counts as having no alliance.
        _inviteButton.SetActive(!_isMyCity && Castle is { AllianceID: <= 0 } && CastleActions.IsOfficer);
        _titlesButton.SetActive(Castle != null && (Castle.TitleIds.Count > 0 || CastleActions.IsKing));
    }

    protected override void OnShow()
    {
        // Keeps the former target when there is no tapped one.
        _target = MarchTarget.Tapped ?? _target;
        KeepUpToDate(SetPopup);
        CastleActions.LogPopup(_isMyCity, "Open Castle Popup");
    }

    private void Describe(CastleCacheResource castle)
    {
        _nameLabel.Text = castle.AllianceAcronym + castle.OwnerName;
        _powerLabel.Text = Utils.FormatNumber(castle.Power);
        _killsLabel.Text = castle.KillsText();
        _allianceLabel.Text = castle.AllianceText();
        _coordinatesLabel.Text = KingdomsHandler.GetDisplayCoordinatesWithKingdomString(castle.GridPosition);
        _kingdomLabel.Text = KingdomsHandler.GetDisplayKingdomName(castle.GridPosition);
        _castle.SpriteName = WorldTile.CastleSprite(castle.Level, castle.SkinId);
        _shield.SetActive(castle.HasShield);

        var avatar = User.GetAvatarSpriteNameFromID(castle.AvatarId, true);
        // An avatar without a sprite of its own falls back to the default picture.
        _avatar.SpriteName = Sprites.TryGet(avatar, out _) ? avatar : DefaultAvatar;
        _flag.SetActive(CountryFlags.TryGet(castle.CountryCode, out var flag));
        _flag.Sprite = flag;
    }

    private void OnGoToMyBaseButton()
    {
        GameManager.Instance.SwitchGameView();
        Close();
    }

    private void OnScoutButton() => MilitaryManager.StartScout(_target);

    private void OnRallyButton() => CastleActions.Rally(_target);

    private void OnAttackButton() => MilitaryManager.OrderMarch(_target);

    private void OnMessageButton() => CloseAnd(() => CastleActions.Message(Castle));

    private void OnBookmarkButton() =>
        CloseAnd(() => Bookmarking.OfferByKingdom(Castle, Castle?.OwnerID == Game.Instance.User.Id));

    private void OnShareButton() => CloseAnd(() => CastleActions.Share(Castle));

    private void OnSendResourcesButton() => CloseAnd(() => CastleActions.SendResources(_currentAllianceMember));

    private void OnReinforceButton() => CloseAnd(() => CastleActions.Reinforce(_target));

    private void OnInviteInAlliance() => CastleActions.Invite(Castle);

    // Only the older popup shows titles. To a castle without any, a king can but grant one.
    private void OnTitlesButton() =>
        CloseAnd(
            Castle?.TitleIds is []
                ? CastleActions.GrantTitle
                : () => UIModal.Instance.Show(GameManager.Instance.uiModals.kingdomTileDetails)
        );

    /// <summary>
    /// Closes before the action runs. Lambdas such as the one in OnMessageButton read Castle only
    /// then, so closing must leave _target as it is.
    /// </summary>
    private void CloseAnd(Action action)
    {
        Close();
        action();
    }
}
