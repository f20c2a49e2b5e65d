namespace tovo.Events;

// The start of a match, and the ways out of it.
public sealed partial class ArenaHelper
{
    private const int DefaultPosition = 10;

    public bool IsAlive => ArenaPlayerStatus == ArenaPlayerStatus.Alive;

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
        var (wasAlive, options) = (IsAlive, data.GetValue("options"));
        (ArenaPlayerStatus, var reason) = options.Text("reason") switch
        {
            "lava" => (ArenaPlayerStatus.Spectator, ArenaExitReason.EliminatedByLava),
            "eliminated" => (ArenaPlayerStatus.Spectator, ArenaExitReason.EliminatedByPlayer),
            "leave" => (ArenaPlayerStatus.Dead, ArenaExitReason.Leave),
            "finish" => (ArenaPlayerStatus.Dead, ArenaExitReason.Finish),
            _ => (ArenaPlayerStatus, ArenaExitReason.None),
        };
        PlayerStatusUpdated.Fire();
        Manager.ForgetArenaMarches();
        if (wasAlive)
            Manager.uiScripts.uiBattleRoyaleEndScreen.Show(
                reason,
                data.Int("position", DefaultPosition),
                data.Int("points"),
                options.GetValue("opponent") is { } opponent ? new User(opponent) : null
            );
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
}
