namespace tovo.Accounts;

public enum GooglePlayConnectionStatus
{
    Ready,
    NewGame,
    SwitchAccount,
    LoseAccount,
    Failed,
    Cancel,
    Succes,
}
