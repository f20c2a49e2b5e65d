namespace tovo.MapScreens;

/// <summary>What the popups ask about the tile that was tapped last.</summary>
public static class TappedTile
{
    private const float ScoutSpeed = 2;

    public static WorldTile? Tile => GameManager.Instance.activeKingdomTile;
    public static MapCacheResource? Record => Tile?.CacheResource;
    public static bool InArena => GameManager.gameType == GameType.BattleRoyale;
    public static bool LordIsHome => Game.Instance.HeroHandler.Hero.Status == Hero.HeroStatus.Resting;

    public static bool IsInMyKingdom(Vector2 position) =>
        KingdomsHandler.GetRealKingdomId(position) == Game.Instance.User.KingdomId;

    public static bool CanHoldACastle(Vector2 position) =>
        !KingdomsHandler.IsOnKingdomBorder(position) && KingdomsHandler.IsKingdomDefined(position);

    /// <summary>How long a scout or an explorer rides there, ready to show.</summary>
    public static string RideTime(Vector2 target, March.Type type)
    {
        var game = Game.Instance;
        var speed = game.Bonuses.GetMarchRealSpeed(ScoutSpeed, !game.MultipleHeroesEnabled && LordIsHome, type);
        return Utils.FormatTime(March.GetMarchTotalTimePreview(game.User.GridPosition, target, speed));
    }
}
