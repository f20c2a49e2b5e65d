namespace tovo.UI;

/// <summary>What lies over the city and the map between header and footer: the timer queue and the side buttons.</summary>
public sealed partial class WindowGameOverlay : WindowScript
{
    public static WindowGameOverlay Instance { get; private set; } = null!;

    private static GameManager Manager => GameManager.Instance;

    public void OnBuildMenuOpenAction(bool open)
    {
        Queue.IsCovered = open;
        if (open)
        {
            UIManager.Instance.HideFooter();
            UIManager.Instance.HideChatPreview();
            _cityLeftOverlay.Hide();
        }
        else
        {
            UIManager.Instance.ShowFooter();
            ShowCityControls();
        }
    }

    /// <summary>Brings back the build button, and the chat preview unless the tutorial runs.</summary>
    public void ShowCityControls()
    {
        if (!UIManager.Instance.IsTutorialActive)
            UIManager.Instance.ShowChatPreview();
        _cityLeftOverlay.Show();
    }

    public void ShowTopMenuFor(GameView view)
    {
        CityMenu.SetActive(view == GameView.City);
        KingdomMenu.SetActive(view == GameView.Kingdom);
    }

    public void ShowQueueFor(GameType mode)
    {
        Queue.SetActive(mode == GameType.MainGame);
        BattleRoyaleQueue.SetActive(mode == GameType.BattleRoyale);
        _missionsPlace.SetActive(mode == GameType.MainGame);
        MissionsPanel.SetActive(mode == GameType.MainGame);
    }

    protected override void OnAttached()
    {
        Instance = this;
        base.OnAttached();
    }

    protected override void OnStarted() => FollowMail();

    protected override void OnEnabled()
    {
        FollowMarches();
        FollowMapZoom();
    }
}
