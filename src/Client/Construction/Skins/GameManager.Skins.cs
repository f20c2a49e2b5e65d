namespace tovo.Core;

public partial class GameManager
{
    private Routine? _skinRefresh;

    /// <summary>Raised when a temporary skin has run out and the castle has its former look again.</summary>
    public static Signal CastleSkinExpired { get; } = new();

    /// <param name="itemId">None for the default look.</param>
    public void UseCastleSkin(string? itemId, Action worn) =>
        Server.Ask(
            this,
            response => m_RequestManager.UseCastleSkin(itemId, response),
            accepted: _ => worn(),
            refused: UIGeneralModal.InformOfRefusal,
            loader: true
        );

    /// <summary>Redraws the castle in the active skin.</summary>
    public void RefreshCastleSkin()
    {
        WatchCastleSkin();
        if (GetBuildingTileId(BuildingsTypes.CASTLE) is { } tile)
            RefreshTileVisuals(buildingTiles[tile], tile, Game.Instance.ActiveSkin);
    }

    private void WatchCastleSkin()
    {
        StopRoutine(_skinRefresh);
        if (Game.Instance.ActiveSkin is { IsPermanent: false } skin)
            _skinRefresh = StartRoutine(IRefreshCastleTileSkin(skin));
    }

    // Polls the server's clock, which runs on while the game is paused.
    private IEnumerator IRefreshCastleTileSkin(ActiveSkin skin)
    {
        var second = Wait.Seconds(1);
        do yield return second;
        while (Utils.ServerNow < skin.ExpireDate);

        if (skin != Game.Instance.ActiveSkin)
            yield break;
        _skinRefresh = null;
        skin.ChangeSkin(skin.LastingId);
        RefreshCastleSkin();
        OnRefreshActiveBoosts.Fire();
        CastleSkinExpired.Fire();
    }
}
