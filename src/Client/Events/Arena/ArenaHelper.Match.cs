namespace tovo.Events;

// The start of a match, and the ways out of it.
public sealed partial class ArenaHelper
{
    private const int DefaultPosition = 10;

    public bool IsAlive => ArenaPlayerStatus == ArenaPlayerStatus.Alive;

    /// <summary>He is out of the match and still there. His castle and his army are at home.</summary>
    public bool IsWatching => GameManager.gameType == GameType.BattleRoyale && !IsAlive;

    /// <summary>Whether the match has ended, at least for the player: he does not even watch it.</summary>
    public bool IsOver => ArenaPlayerStatus == ArenaPlayerStatus.Dead || Game.Instance.ArenaMatch.ReceivedArenaEnd;

    private static GameManager Manager => GameManager.Instance;

    public void HandleOnArenaStarted(JsonNode? data)
    {
        var game = Game.Instance;
        ResetArenaVariables();
        ArenaPlayerStatus = ArenaPlayerStatus.Alive;
        game.ArenaActiveBoosts = [];
        game.ArenaMatch.IsActive = true;
        SetArenaKingdom(data.Int("k"));
        ArenaCurrentMatchTimer = data.Date("createdAt") ?? ArenaCurrentMatchTimer;
        game.ArenaMatch.AddPlayers(data);
    }

    public void HandleOnArenaClosed(JsonNode? data)
    {
        var wasAlive = IsAlive;
        ArenaPlayerStatus = ReasonOf(data) switch
        {
            ArenaExitReason.EliminatedByLava or ArenaExitReason.EliminatedByPlayer => ArenaPlayerStatus.Spectator,
            ArenaExitReason.Leave or ArenaExitReason.Finish => ArenaPlayerStatus.Dead,
            _ => ArenaPlayerStatus,
        };
        PlayerStatusUpdated.Fire();
        Manager.ForgetArenaMarches();
        if (wasAlive)
            ShowEnd(data);
    }

    /// <summary>Once the arena is open again after a log-in.</summary>
    public void TellOfMissedEnd()
    {
        if (_missedEnd is { } end)
            ShowEnd(end);
        _missedEnd = null;
    }

    public void HandleOnArenaEnd(JsonNode? data)
    {
        Game.Instance.ArenaMatch.ReceivedArenaEnd = true;
        if (IsAlive)
            return;
        if (Manager.uiScripts.uiBattleRoyaleEndScreen is { Node.Active: true } endScreen)
            endScreen.DisableSpectateButton();
        else
            ReturnHome();
    }

    public void HandleOnRemoveFromQueue()
    {
        GameManager.isArenaQueue = false;
        Manager.uiComponents.battleRoyaleMatchmakingScreen.SetActive(false);
    }

    /// <summary>Forgets the match, and opens the main game.</summary>
    public void ReturnHome()
    {
        // Whoever asked to leave as he was eliminated has the question over the end screen, and may answer it first.
        if (Manager.uiLayers.Screens.Existing<UIBattleRoyaleEndScreen>() is { Node.Active: true } endScreen)
            endScreen.HideScreen();
        Manager.OpenMainGameView();
        Game.Instance.ArenaMatch = new();
        ResetArenaVariables();
    }

    private static ArenaExitReason ReasonOf(JsonNode? data) =>
        data.GetValue("options").Text("reason") switch
        {
            "lava" => ArenaExitReason.EliminatedByLava,
            "eliminated" => ArenaExitReason.EliminatedByPlayer,
            "leave" => ArenaExitReason.Leave,
            "finish" => ArenaExitReason.Finish,
            _ => ArenaExitReason.None,
        };

    private static void ShowEnd(JsonNode? data) =>
        Manager.uiScripts.uiBattleRoyaleEndScreen.Show(
            ReasonOf(data),
            data.Int("position", DefaultPosition),
            data.Int("points"),
            data.GetValue("options").GetValue("opponent") is { } opponent ? new User(opponent) : null
        );
}
