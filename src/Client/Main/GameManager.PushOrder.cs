namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Binds every push on the current connection. A new connection starts without bindings.</summary>
    public void DefineGameEventDelegates()
    {
        DefineGameEventDelegatesTimers();
        BindPlayerPushes();
        BindCityPushes();
        BindTroopPushes();

        BindItemPushes();
        BindBonusPushes();

        BindHeroPushes();
        BindAlliancePushes();
        BindChatPushes();
        BindReportPushes();
        BindEventPushes();

        DefineGameEventDelegatesMap();
        DefineGameEventDelegatesQuests();
        BindRallyPushes();
        BindWonderPushes();
        BindStorePushes();
        OnPush("onNewDay", body => BeginDay(body ?? new JsonObject()));
    }

    /// <summary>What midnight, UTC, has changed while the player stayed.</summary>
    private void BeginDay(JsonNode player)
    {
        TakeEvents(player);
        LoadFriendGold(player);
        LoadTavern(player);
        uiScripts.uiCollectGoldButton.UpdateCollectGoldTimer();
    }
}
