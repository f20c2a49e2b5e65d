namespace tovo.Core;

// What the player chooses about himself.
public partial class GameManager
{
    public void ChangeUserAvatar(int avatarID, Action<bool>? callback = null) =>
        StartRoutine(IChangeUserAvatar(avatarID, callback));

    /// <summary>Without an item. The name itself arrives with the server's next record of the player.</summary>
    public void SetUserName(string name) => StartRoutine(ISetUserName(name));

    public void SetPlayerSide(int side, Action<bool> callback) => StartRoutine(ISetPlayerSide(side, callback));

    public void ShowPlayerSideSelector() => UIWindow.Show(uiWindows.selectPlayerSide, hideLauncherWindow: false);

    /// <summary>Offers the choice to a player who has neither made nor skipped it.</summary>
    public void CheckUserSide()
    {
        MetricsManager.LogEvent("START_SELECT_USER_SIDE");
        // A match goes on while its player logs in again, and leaves no time for the question.
        if (
            Game.Instance.User.PlayerSide == PlayerSide.None
            && !Preferences.Has(UISelectPlayerSide.SkippedKey)
            && gameType == GameType.MainGame
        )
            ShowPlayerSideSelector();
    }

    private IEnumerator IChangeUserAvatar(int avatarID, Action<bool>? callback)
    {
        var response = new Response();
        BlockUI();
        yield return m_RequestManager.ChangePlayerAvatar(avatarID, response);
        UnBlockUI();
        if (!Game.Instance.HasUser)
            yield break;
        if (response.Succeeded)
            Game.Instance.User.AvatarID = (uint)avatarID;
        callback?.Invoke(response.Succeeded);
    }

    private IEnumerator ISetUserName(string name)
    {
        BlockUI();
        var response = new Response();
        yield return m_RequestManager.SetUserName(name, response);
        UpdateUserName.Fire(response.Succeeded);
        UnBlockUI();
    }

    private IEnumerator ISetPlayerSide(int side, Action<bool> callback)
    {
        var response = new Response();
        BlockUI();
        yield return m_RequestManager.SetPlayerSide(side, response);
        UnBlockUI();
        if (!Game.Instance.HasUser)
            yield break;
        if (response.Succeeded)
            Game.Instance.User.PlayerSide = (PlayerSide)side;
        callback(response.Succeeded);
    }
}
