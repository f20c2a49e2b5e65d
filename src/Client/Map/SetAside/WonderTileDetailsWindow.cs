/*
 * Shows the wonder on the tapped tile and offers the actions on it. Enabling the window starts
 * AwaitRecord, which blocks the interface and polls until TappedTile holds a wonder's record, then
 * fills the labels, sets up the buttons and starts the timer. The timer rewrites the status each
 * second and hides the window once the record has expired. The actions close the open popups
 * before they do their work.
 */
using static WonderCacheResource;

namespace tovo.UI;

/// <summary>The older twin of <see cref="UIModalWonderDetails"/>.</summary>
public sealed partial class WonderTileDetailsWindow : View
{
    private const float RecordPause = 0.3f;

    private WonderCacheResource? cacheResource;

    /// <summary>
    /// Falls back to the default target while there is no record.
    /// </summary>
    private MarchTarget Target => cacheResource is { } wonder ? new(wonder.GridPosition, wonder) : default;
    private static GameManager Manager => GameManager.Instance;

    public void OpenRally()
    {
        if (cacheResource?.MayBeRallied() != false)
            CloseAnd(() => MilitaryManager.ShowRallyWindow(Target));
    }

    public void ShowAttackSelectTroops() => CloseAnd(() => MilitaryManager.ShowAttackWindow(Target));

    public void StartScout() => CloseAnd(() => MilitaryManager.StartScout(Target));

    public void SendReinforcements() => CloseAnd(() => UIWindow.Show(Manager.uiWindows.uiWonderReinforcementsView));

    public void OpenTitlesView() => CloseAnd(() => UIWindow.ShowClean(Manager.uiWindows.uiWonderView));

    public void StartTimer() => Repeat(UpdateTimer, 0, 1);

    public void UpdateTimer()
    {
        // A null record fails the pattern too, so a missing wonder closes the window just as an
        // expired one does.
        if (cacheResource is not { HasExpired: false } wonder)
        {
            CancelInvoke();
            UIModal.Instance.Hide(Node);
            return;
        }
        var status = wonder.Status == WonderStatus.PROTECTED ? "WonderStatusProtected" : "WonderStatusContested";
        statusLabel.Text = wonder.TimeLeftText is { } time
            ? $"{Localization.Get(status)} {time}"
            : Localization.Get("WonderStatusContestedNoTimer");
    }

    protected override void OnEnabled() => StartRoutine(AwaitRecord());

    protected override void OnDisabled()
    {
        CancelInvoke();
        // AwaitRecord blocks the interface while it has no record, so closing in that state has to
        // release it here.
        if (cacheResource == null && !GameManager.isShuttingDown)
            Manager.UnBlockUI();
    }

    private static void CloseAnd(Action action)
    {
        // Hiding comes first, because a popup that the action opens would otherwise be hidden as
        // well.
        UIModal.Instance.HideAll();
        action();
    }

    private IEnumerator AwaitRecord()
    {
        // Ends with a record, or without one once no tile is tapped any more; in the second case
        // the window stays unfilled.
        while ((cacheResource = TappedTile.Record as WonderCacheResource) == null && TappedTile.Tile != null)
        {
            Manager.BlockUI();
            yield return Yielders.Get(RecordPause);
        }
        Manager.UnBlockUI();
        if (cacheResource is not { } wonder)
            yield break;
        titleLabel.Text = WonderDefinition.NameOf(wonder.WonderType);
        _picture.SpriteName = Game.Instance.GetWonderDefinition(wonder.WonderType)?.GetSpriteName();
        TileWidgets.ShowPlace(wonder.GridPosition, kingdomLabel, coordinatesLabel);
        kingLabel.Text = Localization.Get("WonderKing", ("NAME", wonder.KingName));
        allianceLabel.Text = Localization.Get("WonderAlliance", ("NAME", wonder.AllianceAcronym + wonder.AllianceName));
        SetupVisuals(wonder);
        StartTimer();
    }

    private void SetupVisuals(WonderCacheResource wonder)
    {
        noOwnerLabel.SetActive(wonder.KingId == 0);
        ownedLabelsHolder.SetActive(wonder.KingId != 0);
        ownedButtonsHolder.SetActive(wonder.IsHeldByMyAlliance);
        notOwnedButtonsHolder.SetActive(!wonder.IsHeldByMyAlliance);
        // Disabled rather than hidden when the wonder lies outside the player's kingdom or is not
        // contested.
        attackButton.Interactable =
            scoutButton.Interactable =
            rallyButton.Interactable =
                TappedTile.IsInMyKingdom(wonder.GridPosition) && wonder.Status == WonderStatus.CONTESTED;
    }
}
