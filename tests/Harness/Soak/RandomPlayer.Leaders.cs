namespace Zund.Harness;

internal sealed partial class RandomPlayer
{
    /// <summary>The leaders' screens lie too deep for chance to come by often.</summary>
    private void VisitLeaders()
    {
        if (
            !GameManager.Instance.IsLoggedIn
            || GameManager.gameType != GameType.MainGame
            || ScreenList.Showing().Count > 0
            || !_game.Shows("Header Profile")
        )
            return;
        Note("visit the leaders");
        if (Game.Instance.MultipleHeroesEnabled)
            GameManager.Instance.ScreenManager.Show<UIWindowCommandersFullscreen>();
        else
            UIWindow.Show(GameManager.Instance.uiWindows.UserProfilePanel);
    }
}
