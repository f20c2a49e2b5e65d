/*
 * Shows a castle and offers the actions that fit its owner, its kingdom and the arena. OnEnabled
 * stores the tapped position and record, then hands UpdateVisuals to KeepUpToDate. Each refresh
 * reads the latest record, closes the popup if no castle is left there, and otherwise rewrites the
 * texts, the titles and the active buttons. The button methods work on the position, record and
 * ally stored by then. _titles remembers which titles are on display, so that a refresh leaves a
 * running rotation alone.
 */
namespace tovo.MapScreens;

/// <summary>The older twin of <see cref="UIModalMapInfo"/>. It alone shows a castle's titles, and lets a king grant one.</summary>
public sealed partial class KingdomTileDetailsWindow : View
{
    private const float TitleFade = 0.3f;
    private const float TitleStay = 2;

    private static readonly Color goodColor = Palette.Blue;
    private static readonly Color badColor = Palette.Danger;

    private AllianceMember? currentAllianceMember;
    private Vector2 gridPosition;
    private CastleCacheResource? castleCachedResource;
    /// <summary>
    /// A copy of the titles on display, or null when none have been shown since the last
    /// StopTitles.
    /// </summary>
    private List<KeyValuePair<int, int>>? _titles;

    private MarchTarget Target => new(gridPosition, castleCachedResource);
    private bool IsMyCity => gridPosition == Game.Instance.User.GridPosition;

    public void UpdateVisuals()
    {
        castleCachedResource = Target.Latest.Record as CastleCacheResource;
        if (castleCachedResource is not { } castle)
        {
            // It has fallen, or its owner has moved away.
            UIModal.Instance.HideAll();
            return;
        }
        Describe(castle);
        // SetUpVisuals reads this to tell ally from enemy, so it must be set first.
        currentAllianceMember = IsMyCity ? null : castle.AsAlly();
        // Null also counts as changed, so the first refresh after opening shows the titles. An
        // equal list is skipped, since ShowTitles would start the rotation again from the first
        // title.
        if (_titles?.SequenceEqual(castle.TitleIds) != true)
            ShowTitles(castle.TitleIds);
        SetUpVisuals(castle);
    }

    /// <param name="titles">Pairs of a real kingdom id and a title.</param>
    public void ShowTitles(List<KeyValuePair<int, int>> titles)
    {
        // Must come before _titles is set, because it clears that field as well as ending the old
        // rotation.
        StopTitles();
        _titles = [.. titles];
        titleContainer.SetActive(titles.Count > 0);
        if (titles is [var only])
            ShowTitle((WonderTitleKind)only.Value, only.Key);
        else if (titles.Count > 1)
            StartRoutine(ShowMultipleTitles(titles));
    }

    public void ShowTitle(WonderTitleKind title, int kingdomId)
    {
        wonderTitleLabel.Text =
            $"{Localization.Get($"The{title}").ToLocalUpper()} [{KingdomsHandler.GetDisplayKingdomId(kingdomId)}]";
        // Kinds are compared by enum order: Architect and those before it get goodColor, those
        // after it badColor.
        wonderTitleBackgroundSprite.Color = title > WonderTitleKind.Architect ? badColor : goodColor;
    }

    public void StartScout() => MilitaryManager.StartScout(Target);

    public void ShowAttackSelectTroops() => MilitaryManager.OrderMarch(Target);

    public void OpenRally() => CastleActions.Rally(Target);

    public void ShowSendResourcesWindow() => CastleActions.SendResources(currentAllianceMember);

    public void SendReinforcements() => CastleActions.Reinforce(Target);

    public void ComposeMessage() => CastleActions.Message(castleCachedResource);

    public void AssignTitle()
    {
        UIModal.Instance.HideAll();
        CastleActions.GrantTitle();
    }

    public void OpenBookmarkModal()
    {
        var isFriend = castleCachedResource?.OwnerID == Game.Instance.User.Id || castleCachedResource?.AsAlly() != null;
        Bookmarking.Offer(castleCachedResource, isFriend ? Bookmark.AvatarType.Friend : Bookmark.AvatarType.Enemy);
    }

    public void CopyCoordinates() => CastleActions.Share(castleCachedResource);

    public void InviteInAlliance()
    {
        UIWindow.GoBack();
        CastleActions.Invite(castleCachedResource);
    }

    protected override void OnEnabled()
    {
        // Without a tapped tile the previous castle stays. A record of another kind becomes null
        // here, but its position is still taken.
        if (MarchTarget.Tapped is var (position, record))
            (gridPosition, castleCachedResource) = (position, record as CastleCacheResource);
        KeepUpToDate(UpdateVisuals);
        CastleActions.LogPopup(IsMyCity, "Open Castle Popup");
    }

    protected override void OnDisabled()
    {
        CastleActions.LogPopup(IsMyCity, "Close Castle Popup");
        // Clears _titles too, so that the next opening shows them afresh.
        StopTitles();
    }

    private static void EnterCity()
    {
        UIModal.Instance.HideAll();
        GameManager.Instance.SwitchGameView();
    }

    private void Describe(CastleCacheResource castle)
    {
        var (position, inArena) = (castle.GridPosition, TappedTile.InArena);
        var kingdom = inArena ? Localization.Get("ArenaTitle") : KingdomsHandler.GetDisplayKingdomName(position);
        var coordinates = inArena
            ? KingdomsHandler.GetDisplayCoordinatesString(position)
            : KingdomsHandler.GetDisplayCoordinatesWithKingdomString(position);
        titleLabel.Text = castle.AllianceAcronym + castle.OwnerName;
        ownerLabel.Text = TileWidgets.Line("Owner", titleLabel.Text);
        powerLabel.Text = TileWidgets.Line("Power", Utils.FormatNumber(castle.Power));
        killsLabel.Text = TileWidgets.Line("Kills", castle.KillsText());
        allianceLabel.Text = TileWidgets.Line("Alliance", castle.AllianceText());
        kingdomLabel.Text = TileWidgets.Line("Kingdom", kingdom);
        coordinatesLabel.Text = TileWidgets.Line("KingdomCoord", coordinates);
        _castle.SpriteName = WorldTile.CastleSprite(castle.Level, castle.SkinId);
    }

    private void SetUpVisuals(CastleCacheResource castle)
    {
        var (inArena, kingdom) = (TappedTile.InArena, KingdomsHandler.GetRealKingdomId(castle.GridPosition));
        var inMyKingdom = !IsMyCity && TappedTile.IsInMyKingdom(gridPosition);
        var isSameAlliance = currentAllianceMember != null;
        var canInvite = CastleActions.IsOfficer && castle.AllianceID < 1;

        // A title's key is a real kingdom id, so the button is withheld from a king when the
        // castle already holds a title of the kingdom it stands in.
        assignTitleButton.SetActive(CastleActions.IsKing && !castle.TitleIds.Exists(title => title.Key == kingdom));
        buttonsForOwnCity.SetActive(IsMyCity && !inArena);
        buttonsForOtherCities.SetActive(!IsMyCity);
        // A castle in another kingdom gets neither ally nor enemy, which leaves the message row.
        // In the arena AsAlly returns null, so ally stays off there, and SetUpForArena supplies
        // the buttons instead.
        ally.SetActive(inMyKingdom && isSameAlliance);
        enemy.SetActive(inMyKingdom && !isSameAlliance && !inArena);
        oneButtonContainer.SetActive(!inArena && !canInvite);
        twoButtonsContainer.SetActive(!inArena && canInvite);
        bookmarkButton.SetActive(Bookmarking.IsOffered(castle));
        copyCoordinatesButton.SetActive(!inArena);
        SetUpForArena(inArena);
    }

    private void SetUpForArena(bool inArena)
    {
        var arena = ArenaHelper.Instance;
        arenaButtonsContainer.SetActive(inArena);
        arenaScoutButton.Interactable = arenaAttackButton.Interactable =
            arena.ArenaPlayerStatus == ArenaPlayerStatus.Alive;
        playerInArenaWarningLabel.SetActive(inArena && IsMyCity);
        uiLavaWarningAlert.Init(
            inArena && arena.TileInsideWarning(gridPosition.X, gridPosition.Y),
            LavaWarningType.ActiveWarning
        );
    }

    /// <summary>
    /// With three titles the indices run 0, 1, 2, 0, 1 and so on. The first stays 2 seconds; each
    /// later one takes 0.3 to fade the old one out, then 0.3 to fade in and 2 to stay, 2.6 in all.
    /// The text changes between the two fades, while the container is transparent.
    /// </summary>
    private IEnumerator ShowMultipleTitles(List<KeyValuePair<int, int>> titles)
    {
        ShowTitle((WonderTitleKind)titles[0].Value, titles[0].Key);
        yield return Wait.Seconds(TitleStay);
        for (var next = 1; titles.Count > 1; next++)
        {
            var (kingdom, title) = titles[next % titles.Count];
            titleContainer.Fade(0, TitleFade);
            yield return Wait.Seconds(TitleFade);
            ShowTitle((WonderTitleKind)title, kingdom);
            titleContainer.Fade(1, TitleFade);
            yield return Wait.Seconds(TitleFade + TitleStay);
        }
    }

    private void StopTitles()
    {
        _titles = null;
        StopAllRoutines();
        titleContainer.KillTweens();
        // A fade may have been cut off halfway, which would leave the next title faint.
        titleContainer.Opacity(1);
    }
}
