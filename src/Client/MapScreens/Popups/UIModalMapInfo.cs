namespace tovo.MapScreens;

/// <summary>A castle on the map: its owner, and what the player can do about him.</summary>
[NamedScreen(Constants.MODAL_MAP_INFO)]
public sealed partial class UIModalMapInfo : SimpleTweenScreen
{
    private const string DefaultAvatar = "avatar_100";

    private CastleCacheResource? _castleCachedResource;
    private AllianceMember? _currentAllianceMember;
    private Vector2 _gridPosition;
    private bool _isMyCity;

    private bool _isInSameAlliance => _currentAllianceMember != null;
    private bool _isMyUser => _castleCachedResource?.OwnerID == Game.Instance.User.Id;

    public void SetPopup()
    {
        if (TappedTile.Tile is { } tile)
            (_gridPosition, _castleCachedResource) = (tile.GetGridPosition, tile.CacheResource as CastleCacheResource);
        if (_castleCachedResource != null)
            Describe(_castleCachedResource);
        _isMyCity = _gridPosition == Game.Instance.User.GridPosition;
        _currentAllianceMember = _isMyCity ? null : _castleCachedResource?.AsAlly();
        CastleActions.LogPopup(_isMyCity, "Open Castle Popup");
        SetButtons();
    }

    public void SetButtons()
    {
        var isStranger = !_isMyCity && !_isInSameAlliance;
        _goToMyBaseButton.SetActive(_isMyCity);
        _messageButton.SetActive(!_isMyCity);
        _scoutButton.SetActive(isStranger);
        _rallyButton.SetActive(isStranger);
        _attackButton.SetActive(isStranger);
        _sendResorcesButton.SetActive(_isInSameAlliance);
        _reinforceButton.SetActive(_isInSameAlliance);
        _inviteButton.SetActive(!_isMyCity && _castleCachedResource is { AllianceID: <= 0 } && CastleActions.IsOfficer);
        _titlesButton.SetActive(
            _castleCachedResource is { } castle && (castle.TitleIds.Count > 0 || CastleActions.IsKing)
        );
    }

    protected override void OnShow() => SetPopup();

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
        _avatar.SpriteName = Sprites.TryGet(avatar, out _) ? avatar : DefaultAvatar;
        _flag.SetActive(CountryFlags.TryGet(castle.CountryCode, out var flag));
        _flag.Sprite = flag;
    }

    private void OnGoToMyBaseButton()
    {
        GameManager.Instance.SwitchGameView();
        Close();
    }

    private void OnScoutButton() => CloseAnd(MilitaryManager.StartScout);

    private void OnRallyButton() => CastleActions.Rally(_castleCachedResource);

    private void OnAttackButton() => CastleActions.Attack();

    private void OnMessageButton() => CloseAnd(CastleActions.Message);

    private void OnBookmarkButton() => CloseAnd(() => Bookmarking.OfferByKingdom(_castleCachedResource, _isMyUser));

    private void OnShareButton() => CloseAnd(() => CastleActions.Share(_castleCachedResource));

    private void OnSendResourcesButton() => CloseAnd(() => CastleActions.SendResources(_currentAllianceMember));

    private void OnReinforceButton() => CloseAnd(CastleActions.Reinforce);

    private void OnInviteInAlliance() => CastleActions.Invite(_castleCachedResource);

    // Only the older popup shows titles. To a castle without any, a king can but grant one.
    private void OnTitlesButton() =>
        CloseAnd(
            _castleCachedResource?.TitleIds is []
                ? CastleActions.GrantTitle
                : () => UIModal.Instance.Show(GameManager.Instance.uiModals.kingdomTileDetails)
        );

    private void CloseAnd(Action action)
    {
        Close();
        action();
    }
}
