namespace tovo.Core;

// What nothing calls now.
public partial class GameManager
{
    private int m_NrOfRequestsForBottomLoader;

    public static GameView ActiveGameView => ActiveGameViewProperty.Value;

    public GameView ActiveGameViewNonStatic => ActiveGameView;

    /// <summary>Counts a request up or down; the small loader shows while any is counted.</summary>
    public void ManageBottomLoader(bool show)
    {
        if (gameType == GameType.BattleRoyale)
            return;
        m_NrOfRequestsForBottomLoader += show ? 1 : -1;
        uiComponents.bottomLeftPreloader.SetActive(m_NrOfRequestsForBottomLoader >= 1);
    }
}
