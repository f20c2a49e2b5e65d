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
        BindEventPushes();

        DefineGameEventDelegatesMap();
        DefineGameEventDelegatesQuests();
        BindRallyPushes();
        BindWonderPushes();
        BindStorePushes();
    }
}
