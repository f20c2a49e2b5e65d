/*
 * Carries a castle teleport to the server and shows its outcome. The public StartTeleport hands
 * over to the private overload, which asks the server and does nothing to the map or the shield
 * until the answer is an acceptance; a refusal is only explained. After an accepted move the view
 * jumps to the landing place, and in one KvK case the UI is blocked and the game initialised again
 * three seconds later.
 */
namespace tovo.Core;

public partial class GameManager
{
    private const float SecondsBeforeLogInAbroad = 3;

    public void StartTeleport(ItemTeleport? itemTeleport, Vector2 position)
    {
        // Without an item nothing is sent, yet the modals close in either case.
        if (itemTeleport != null)
            StartTeleport(position, itemTeleport);
        UIModal.Instance.HideAll();
    }

    private static int CastleKingdom => KingdomsHandler.GetRealKingdomId(Game.Instance.User.GridPosition);

    private void StartTeleport(Vector2 ToPosition, ItemTeleport itemTeleport) =>
        Server.Ask(
            this,
            response => m_RequestManager.UseItemTeleport(response, itemTeleport.Id, ToPosition),
            accepted: _ =>
            {
                ShowLanding(ToPosition, itemTeleport);
                // A new start is needed only in the main game, while a KvK event exists and the
                // castle's kingdom takes no part in it. CastleKingdom is worked out at each read,
                // so this uses the position held when the answer arrives.
                if (
                    gameType == GameType.MainGame
                    && Game.Instance.FindEvent<KvKGameEvent>() != null
                    && !KvKGameEvent.IsInvolvedInKvK(CastleKingdom)
                )
                    StartRoutine(Server.UntilLogIn(WaitForTeleportToFinish()));
            },
            refused: refusal => ExplainMarchRefusal(refusal),
            loader: true
        );

    private static void ShowLanding(Vector2 position, ItemTeleport item)
    {
        // Landing in a forest of the war zone costs the peace shield, which is dropped here on the
        // client.
        if (gameType == GameType.MainGame && WarZone.IsTileInForest(position))
            Game.Instance.RemovePeaceShield();
        if (MapController.HasInstance)
            MapController.Instance.CenterGridPosition(position, smooth: false);
        MetricsManagerHandler.Log_ActionCityView("Teleport", "Teleport Started");
        if (item.TeleportType == ItemTeleport.Type.Beginner)
            AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.freeTeleport);
    }

    /// <summary>The castle stands in another kingdom now, and the player hears and sees what belongs to that.</summary>
    private static void EnterKingdom(int kingdom)
    {
        Game.Instance.EnterKingdomLandmarks(kingdom);
        var chat = ChatManager.Instance;
        if (chat.GetChatChannel(ChatChannel.Type.Kingdom).ChannelStatus == ChatChannel.Status.NotJoined)
            return;
        chat.Connect(ChatChannel.Type.Kingdom, forceReconnect: true);
        UIManager.Instance.ChatPreview.OnVisibilityChanged();
        // Unlike after a change of alliance, the tab stays the same, so whoever is typing may go on.
        var field = TextField.Focused;
        WindowGameOverlay.Instance.RebuildChatFullWindow();
        field?.Focus();
    }

    private IEnumerator WaitForTeleportToFinish()
    {
        // Blocked before the wait, so that nothing can be pressed during those three seconds.
        BlockUI();
        yield return Yielders.Get(SecondsBeforeLogInAbroad);
        InitGame();
    }
}
