/*
 * Carries the player from ticket to queue and out of a match again. Joining, buying, cancelling
 * and leaving go through Server.Ask under one subject, and what is kept here changes once the
 * server has answered. JoinArena finds or sells a ticket, sends the stored troops and shows the
 * queue screen, with isArenaQueue marking the wait. The pushes registered in
 * DefineGameEventDelegatesArena feed ArenaHelper and Game, and the signals tell views to read the
 * new values.
 */
namespace tovo.Core;

// Joining and leaving the battle royale, and the pushes of a match.
public partial class GameManager
{
    /// <summary>Joining, paying and leaving wait for one another.</summary>
    private const string ArenaSubject = "arena";

    /// <summary>
    /// Carries no data: Game.UserArenaTroops must be set before it fires, and listeners read it
    /// from there. UpdateArenaQueue works the same way with Game.ArenaQueue.
    /// </summary>
    public static Signal UpdateUserArenaTroops { get; } = new();
    public static Signal UpdateArenaQueue { get; } = new();

    /// <summary>Joins the queue with the chosen troops, offering a ticket first if the player has none.</summary>
    public void JoinArena()
    {
        if (Game.Instance.Items.GetItemArenaTicket() is { } ticket)
            JoinArena(ticket);
        else
            OfferArenaTicket(JoinArena);
    }

    public void OfferArenaTicket(Action<Item> onBought)
    {
        // With no ticket in the store nothing is shown, and onBought does not run.
        if (Game.Instance.Items.GetStoreItemsArenaTicket() is not { } ticket)
            return;
        UIModal.Instance.HideAll();
        UIGeneralModalWithConfirmation
            .Ask(Localization.Get("ArenaPassPopupTitle"), Localization.Get("ArenaPassPopupText"), Buy)
            .CustomizeForBuyItem(Localization.Get("ArenaTicketItem"), ticket.GoldCost);

        void Buy()
        {
            // The callback waits for the server to accept the purchase. It gets the store's item,
            // whose id JoinArena then sends as the ticket.
            if (CheckIfEnoughGoldAvailable(ticket.GoldCost))
                BuyArenaTicketItem(ticket, () => onBought(ticket));
        }
    }

    public void BuyArenaTicketItem(Item item, Action onSuccess) =>
        Server.Ask(
            this,
            response => m_RequestManager.PurchaseArenaTicket(response, item.Id),
            accepted: _ => onSuccess(),
            refused: UIGeneralModal.InformOfRefusal,
            loader: true,
            once: ArenaSubject
        );

    /// <summary>
    /// Shares its handler with the onRemoveFromQueue push, but shows no failure message, since the
    /// player asked for this himself.
    /// </summary>
    public void CancelJoinArena() =>
        Server.Ask(
            this,
            m_RequestManager.CancelJoinArena,
            accepted: _ => ArenaHelper.Instance.HandleOnRemoveFromQueue(),
            once: ArenaSubject
        );

    // One who was alive stays until the push that closes the match has shown him its end screen.
    public void ExitArena()
    {
        // Read before the request, because the status may have changed by the time the answer
        // comes.
        var wasAlive = ArenaHelper.Instance.IsAlive;
        // A refusal holds back only a living player, who is told why. A spectator or an eliminated
        // player leaves whatever the answer.
        Server.Ask(
            this,
            m_RequestManager.ExitArena,
            accepted: _ => Leave(),
            refused: wasAlive ? Server.Explain : _ => Leave(),
            once: ArenaSubject
        );

        void Leave()
        {
            ForgetArenaMarches();
            if (!wasAlive)
                ArenaHelper.Instance.ReturnHome();
        }
    }

    /// <summary>Asks before the player gives up a match.</summary>
    public void AskToExitArena()
    {
        UIModal.Instance.HideAll();
        UIGeneralModalWithConfirmation.AskTerms(
            "ExitArenaPopupTitle",
            ArenaHelper.Instance.IsAlive ? "ExitArenaPopupText" : "ExitArenaSpectatorText",
            ExitArena
        );
    }

    /// <summary>
    /// The lists, their timers and the views showing them are emptied together, so that no march of
    /// the match stays on screen after its data is gone.
    /// </summary>
    internal void ForgetArenaMarches()
    {
        PlayerMarchesInfo.Clear();
        PlayerGatheringsInfo.Clear();
        Game.Instance.MarchTimers.Clear();
        Game.Instance.GatheringTimers.Clear();
        uiScripts.uiBattleRoyaleQueue.ClearQueue();
        uiComponents.incomingMarchesFrame.SetActive(false);
        uiComponents.battleRoyaleIncomingMarchButton.SetActive(false);
    }

    private void JoinArena(Item ticket)
    {
        // Without a chosen army no request is sent and nothing is shown. The pattern also holds on
        // to this very object, so the troops saved on success are those that were sent, even if
        // the choice has been replaced meanwhile.
        if (Game.Instance.BattleRoyaleSelectedTroops is not JsonObject { Count: > 0 } troops)
            return;
        Server.Ask(
            this,
            response => m_RequestManager.JoinArena(response, ticket.Id, troops),
            accepted: _ =>
            {
                Preferences.SetString(BattleRoyaleTroopsKey, troops.ToJsonString());
                // Set before the screen shows: CancelIfShowing needs both the flag and the screen
                // before the back key can leave the queue.
                isArenaQueue = true;
                uiComponents.battleRoyaleMatchmakingScreen.SetActive(true);
            },
            once: ArenaSubject
        );
    }

    private void ResetArena()
    {
        isArenaQueue = false;
        uiScripts.uiBattleRoyaleQueue.ClearQueue();
        // Existing with the null check passes over a screen that is not there, so a reset has no
        // need of either.
        uiLayers.Screens.Existing<BattleRoyaleMatchmaking>()?.SetActive(false);
        uiLayers.Screens.Existing<UIBattleRoyaleEndScreen>()?.ForceHideScreen();
    }

    private void ResumeArenaQueue()
    {
        // The flag alone decides; a player who was not waiting sees neither the queue screen nor
        // the hero window.
        if (!isArenaQueue)
            return;
        uiComponents.battleRoyaleMatchmakingScreen.SetActive(true);
        UIWindow.Show(uiWindows.battleRoyaleHeroSelection);
    }

    private void DefineGameEventDelegatesArena()
    {
        var arena = ArenaHelper.Instance;
        // Only the details are passed on, as UpdateArenaData looks for "current" and "next" at the
        // top of what it gets.
        OnPush("onArenaRefresh", body => arena.UpdateArenaData(body.GetValue("details")));
        OnPush("onRefreshArenaTroops", RefreshArenaTroops);
        OnPush("onRefreshQueue", RefreshArenaQueue);
        OnPush("onArenaStarted", arena.HandleOnArenaStarted);
        OnPush("onArenaClosed", arena.HandleOnArenaClosed);
        OnPush("onArenaEnd", arena.HandleOnArenaEnd);
        OnPush(
            "onRemoveFromQueue",
            data =>
            {
                // The queue is left first, then the reason is shown; a push without one falls back
                // to "PleaseTryAgainLater".
                arena.HandleOnRemoveFromQueue();
                UINotification.Instance.ShowFailure(data.Text("reason", "PleaseTryAgainLater"));
            }
        );
        OnPush("onPlayersRemoved", RemoveArenaPlayers);
    }

    private static void RefreshArenaTroops(JsonNode? body)
    {
        // A push without a troops object keeps the known troops and fires nothing, so views are
        // not redrawn from missing data.
        if (body.GetValue("troops") is not JsonObject troops)
            return;
        Game.Instance.UserArenaTroops = troops;
        UpdateUserArenaTroops.Fire();
    }

    private static void RefreshArenaQueue(JsonNode? body)
    {
        // A missing count leaves the last number standing instead of reading as an empty queue.
        if (!body.Has("count"))
            return;
        Game.Instance.ArenaQueue = body.Int("count");
        UpdateArenaQueue.Fire();
    }

    private void RemoveArenaPlayers(JsonNode? body)
    {
        var members = Game.Instance.ArenaMatch.matchMembers;
        // The survivors are replaced before any message is made, because the messages below quote
        // members.Count. Without "remaining" the list, and so the number quoted, stays as it was.
        if (body.GetValue("remaining") is JsonArray remaining)
        {
            members.Clear();
            members.AddRange(remaining.Select(member => new ArenaMember(member)));
        }
        // Grouped by reason; a lookup gives an empty sequence for a reason that did not occur, so
        // neither use below needs a check. Entries that name no player are dropped.
        var removed = body.GetValue("removed")
            .Elements()
            .Where(entry => entry.Has("player"))
            .Select(entry => (Name: entry.GetValue("player").Text("name"), Options: entry.GetValue("options")))
            .ToLookup(entry => entry.Options.Text("reason"));
        var menu = uiScripts.uiBattleRoyaleViewTopMenu;
        // All who burnt share one message: A and B give "A B ", while nobody gives an empty string
        // and no message.
        if (string.Concat(removed["lava"].Select(entry => entry.Name + " ")) is { Length: > 0 } burnt)
            menu.ShowMessage(
                Localization.Get(
                    "ArenaPlayerEliminatedByLavaNotificationText",
                    ("PLAYERS_ELIMINATED", $"[b]{burnt}[/b]")
                )
            );
        // One message for each player beaten by an opponent; an entry without one is passed over.
        // If two fall in one push and ten remain, both messages say ten.
        foreach (var (name, options) in removed["eliminated"].Where(entry => entry.Options.Has("opponent")))
            menu.ShowMessage(
                Localization.Get(
                    "ArenaPlayerEliminatedByPlayerNotificationText",
                    ("PLAYER_ELIMINATED", name),
                    ("PLAYER_ELIMINATOR", options.GetValue("opponent").Text("name")),
                    ("NUMBER_REMAINING_PLAYERS", members.Count)
                )
            );
    }
}
