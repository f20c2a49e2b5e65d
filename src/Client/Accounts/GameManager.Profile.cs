namespace tovo.Core;

// What the player chooses about himself.
public partial class GameManager
{
    public void ChangeUserAvatar(int avatarID, Action<bool>? callback = null) =>
        Server.Ask(
            this,
            response => m_RequestManager.ChangePlayerAvatar(avatarID, response),
            accepted: _ => Game.Instance.User.AvatarID = (uint)avatarID,
            refused: Server.Explain,
            answered: callback,
            loader: true
        );

    public void SetPlayerSide(int side, Action<bool> callback) =>
        Server.Ask(
            this,
            response => m_RequestManager.SetPlayerSide(side, response),
            accepted: _ => Game.Instance.User.PlayerSide = (PlayerSide)side,
            refused: Server.Explain,
            answered: callback,
            loader: true
        );

    public void ShowPlayerSideSelector() => UIWindow.Show(uiWindows.selectPlayerSide, hideLauncherWindow: false);

    /// <summary>Offers the choice to a player who has neither made nor skipped it.</summary>
    public void CheckUserSide()
    {
        MetricsManager.LogEvent("START_SELECT_USER_SIDE");
        // Over a mere cut he goes on with a match, or with what else he was doing.
        if (
            Game.Instance.User.PlayerSide == PlayerSide.None
            && !Preferences.Has(UISelectPlayerSide.SkippedKey)
            && gameType == GameType.MainGame
            && !IsReconnect
        )
            ShowPlayerSideSelector();
    }
}
