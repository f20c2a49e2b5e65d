namespace tovo.Events;

/// <summary>
/// The player's standing in battle royale, and the safe zone. Every tile of the arena kingdom outside the zone is lava;
/// the ring between the zone and the next one is shown as a warning.
/// </summary>
public sealed partial class ArenaHelper
{
    public const int ARENA_TROOPS_TIER = 5;
    private const int NoArena = -1;

    /// <summary>How the player did, if he was eliminated while the link was down.</summary>
    private JsonNode? _missedEnd;

    public static Signal PlayerStatusUpdated { get; } = new();

    public static ArenaHelper Instance { get; } = new();

    public ArenaPlayerStatus ArenaPlayerStatus { get; set; }

    /// <summary>The real id of the arena's kingdom; -1 outside a match.</summary>
    public int ArenaKingdom { get; private set; } = NoArena;
    public ArenaZone CurrentZone { get; private set; }
    public ArenaZone NextZone { get; private set; }
    public bool ArenaShowWarningTiles { get; private set; }

    /// <summary>When the match began.</summary>
    public DateTime ArenaCurrentMatchTimer { get; set; }

    /// <summary>When the zone shrinks next.</summary>
    public DateTime ArenaNextLavaOverflow { get; private set; }

    /// <summary>The seconds from the latest zone details to the next shrink.</summary>
    public double arenaOverflowTotalSeconds { get; private set; }

    public bool TileInsideArena(float x, float y) =>
        ArenaKingdom != NoArena && CurrentZone.Contains(x, y, ArenaKingdom);

    public bool TileInsideNextArena(float x, float y) =>
        ArenaKingdom != NoArena && NextZone.Contains(x, y, ArenaKingdom);

    public bool TileInsideLava(float x, float y) =>
        ArenaKingdom != NoArena && ArenaKingdom == Game.Instance.User?.KingdomId && !TileInsideArena(x, y);

    public bool TileInsideWarning(float x, float y) =>
        ArenaShowWarningTiles && TileInsideArena(x, y) && !TileInsideNextArena(x, y);

    public void ResetArenaVariables()
    {
        Game.Instance.ArenaQueue = 0;
        GameManager.UnreadMessagesBeforeArena = Game.Instance.UnreadReports;
        arenaOverflowTotalSeconds = 0;
        ArenaKingdom = NoArena;
        ArenaShowWarningTiles = false;
        CurrentZone = NextZone = _fullArena;
    }

    public void SetArenaKingdom(int realKingdomId)
    {
        if (realKingdomId > 0)
            ArenaKingdom = realKingdomId;
    }

    public void UpdateArenaData(JsonNode? details)
    {
        CurrentZone = CurrentZone.With(details.GetValue("current"));
        if (details.GetValue("next") is not { } next)
            return;
        NextZone = NextZone.With(next);
        ArenaShowWarningTiles = true;
        if (next.Date("triggerAt") is not { } shrinkAt)
            return;
        ArenaNextLavaOverflow = shrinkAt;
        arenaOverflowTotalSeconds = (shrinkAt - Game.Instance.CurrentUtcTime).TotalSeconds;
    }

    /// <summary>Takes up the match that the player was in at log-in, and sets the game type to suit.</summary>
    public void SetPlayerArena(JsonNode? arena)
    {
        var wasAlive = IsAlive;
        ArenaPlayerStatus = arena.Text("status") switch
        {
            "alive" => ArenaPlayerStatus.Alive,
            "spectator" => ArenaPlayerStatus.Spectator,
            "dead" => ArenaPlayerStatus.Dead,
            _ => ArenaPlayerStatus,
        };
        _missedEnd = wasAlive ? arena.GetValue("result") : null;
        if (ArenaPlayerStatus == ArenaPlayerStatus.Dead)
        {
            GameManager.gameType = GameType.MainGame;
            return;
        }

        var game = Game.Instance;
        GameManager.gameType = GameType.BattleRoyale;
        game.ArenaMatch.IsActive = true;
        PlayerStatusUpdated.Fire();
        game.UserArenaTroops = arena.GetValue("troops") ?? game.UserArenaTroops;
        GameManager.UpdateUserArenaTroops.Fire();
        ReadMatch(game.ArenaMatch, arena.GetValue("match"));
    }

    private void ReadMatch(ArenaMatch match, JsonNode? json)
    {
        match.matchId = json.Int("id", match.matchId);
        match.kingdomId = json.Int("k", match.kingdomId);
        SetArenaKingdom(match.kingdomId);
        UpdateArenaData(json.GetValue("details"));
        ArenaCurrentMatchTimer = json.Date("createdAt") ?? ArenaCurrentMatchTimer;
        match.AddPlayers(json);
    }
}
