namespace tovo.Core;

// Joining and leaving the battle royale, and the pushes of a match.
public partial class GameManager
{
    private Routine? _arenaRequest;

    public static Signal UpdateUserArenaTroops { get; } = new();
    public static Signal UpdateArenaQueue { get; } = new();

    /// <summary>Joins the queue with the chosen troops, offering a ticket first if the player has none.</summary>
    public void JoinArena()
    {
        // The purchase is still under way when it reports the ticket, so that asking once would ask nothing.
        if (Game.Instance.Items.GetItemArenaTicket() is { } ticket)
            AskOnce(IJoinArena(ticket));
        else
            OfferArenaTicket(bought => _arenaRequest = StartRoutine(IJoinArena(bought)));
    }

    public void OfferArenaTicket(Action<Item> onBought)
    {
        if (Game.Instance.Items.GetStoreItemsArenaTicket() is not { } ticket)
            return;
        UIModal.Instance.HideAll();
        UIGeneralModalWithConfirmation
            .Ask(Localization.Get("ArenaPassPopupTitle"), Localization.Get("ArenaPassPopupText"), Buy)
            .CustomizeForBuyItem(Localization.Get("ArenaTicketItem"), ticket.GoldCost);

        void Buy()
        {
            if (CheckIfEnoughGoldAvailable(ticket.GoldCost))
                BuyArenaTicketItem(ticket, () => onBought(ticket));
        }
    }

    public void BuyArenaTicketItem(Item item, Action onSuccess) => AskOnce(IBuyArenaTicketItem(item, onSuccess));

    public void CancelJoinArena() => AskOnce(ICancelJoinArena());

    public void ExitArena() => AskOnce(IExitArena());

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

    /// <summary>A second tap before the reply sends nothing.</summary>
    private void AskOnce(IEnumerator request)
    {
        if (_arenaRequest is not { IsDone: false })
            _arenaRequest = StartRoutine(request);
    }

    private IEnumerator IJoinArena(Item ticket)
    {
        if (Game.Instance.BattleRoyaleSelectedTroops is not JsonObject { Count: > 0 } troops)
            yield break;
        var response = new Response();
        yield return m_RequestManager.JoinArena(response, ticket.Id, troops);
        if (!response.Succeeded)
        {
            UINotification.Instance.ShowRefusal(response);
            yield break;
        }
        Preferences.SetString(BattleRoyaleTroopsKey, troops.ToJsonString());
        isArenaQueue = true;
        uiComponents.battleRoyaleMatchmakingScreen.SetActive(true);
    }

    private IEnumerator IBuyArenaTicketItem(Item item, Action onSuccess)
    {
        var response = new Response();
        BlockUI();
        yield return m_RequestManager.PurchaseArenaTicket(response, item.Id);
        UnBlockUI();
        if (response.Succeeded)
            onSuccess();
        else
            UIGeneralModal.InformOfFailure();
    }

    private IEnumerator ICancelJoinArena()
    {
        var response = new Response();
        yield return m_RequestManager.CancelJoinArena(response);
        if (response.Succeeded)
            ArenaHelper.Instance.HandleOnRemoveFromQueue();
        else
            UINotification.Instance.ShowRefusal(response);
    }

    // One who was alive stays until the push that closes the match has shown him its end screen.
    private IEnumerator IExitArena()
    {
        var (wasAlive, response) = (ArenaHelper.Instance.IsAlive, new Response());
        yield return m_RequestManager.ExitArena(response);
        if (wasAlive && !response.Succeeded)
        {
            UINotification.Instance.ShowRefusal(response);
            yield break;
        }
        ForgetArenaMarches();
        if (!wasAlive)
            ArenaHelper.Instance.ReturnHome();
    }

    private void ResetArena()
    {
        isArenaQueue = false;
        _arenaRequest = null;
        uiScripts.uiBattleRoyaleQueue.ClearQueue();
        uiLayers.Screens.Existing<BattleRoyaleMatchmaking>()?.SetActive(false);
        uiLayers.Screens.Existing<UIBattleRoyaleEndScreen>()?.ForceHideScreen();
    }

    private void ResumeArenaQueue()
    {
        if (!isArenaQueue)
            return;
        uiComponents.battleRoyaleMatchmakingScreen.SetActive(true);
        UIWindow.Show(uiWindows.battleRoyaleHeroSelection);
    }

    private void DefineGameEventDelegatesArena()
    {
        var arena = ArenaHelper.Instance;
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
                arena.HandleOnRemoveFromQueue();
                UINotification.Instance.ShowFailure(data.Text("reason", "PleaseTryAgainLater"));
            }
        );
        OnPush("onPlayersRemoved", RemoveArenaPlayers);
    }

    private static void RefreshArenaTroops(JsonNode? body)
    {
        if (body.GetValue("troops") is not JsonObject troops)
            return;
        Game.Instance.UserArenaTroops = troops;
        UpdateUserArenaTroops.Fire();
    }

    private static void RefreshArenaQueue(JsonNode? body)
    {
        if (!body.Has("count"))
            return;
        Game.Instance.ArenaQueue = body.Int("count");
        UpdateArenaQueue.Fire();
    }

    private void RemoveArenaPlayers(JsonNode? body)
    {
        var members = Game.Instance.ArenaMatch.matchMembers;
        if (body.GetValue("remaining") is JsonArray remaining)
        {
            members.Clear();
            members.AddRange(remaining.Select(member => new ArenaMember(member)));
        }
        var removed = body.GetValue("removed")
            .Elements()
            .Where(entry => entry.Has("player"))
            .Select(entry => (Name: entry.GetValue("player").Text("name"), Options: entry.GetValue("options")))
            .ToLookup(entry => entry.Options.Text("reason"));
        var menu = uiScripts.uiBattleRoyaleViewTopMenu;
        if (string.Concat(removed["lava"].Select(entry => entry.Name + " ")) is { Length: > 0 } burnt)
            menu.ShowMessage(
                Localization.Get(
                    "ArenaPlayerEliminatedByLavaNotificationText",
                    ("PLAYERS_ELIMINATED", $"[b]{burnt}[/b]")
                )
            );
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
