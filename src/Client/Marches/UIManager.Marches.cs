using static tovo.UI.MarchPanelWindowScript;

namespace tovo.UI;

// The marches panel, and the way from a map tile to a new march.
public sealed partial class UIManager
{
    private readonly UIIncomingMarchFrameHandler _frameHandler = Node.With<UIIncomingMarchFrameHandler>();

    public MarchPanelWindowScript? userMarchesPanelInst =>
        _windowInstances.OfType<MarchPanelWindowScript>().FirstOrDefault();
    public Node IncomingMarchesFrame => _frameHandler.Frame;

    /// <summary>Opens the troop selection for the march that the player last asked for.</summary>
    public Action? CreateNewMarchAction { get; private set; }

    private static int MarchesOut =>
        GameManager.Instance.PlayerMarchesInfo.Count
        + GameManager.Instance.PlayerGatheringsInfo.Count
        + GameManager.Instance.PlayerArmiesInfo.Count
        + Game.Instance.ActiveReinforcements.Count
        + MarchManager.OffensiveRalliesInvolved;

    public void ShowGameOverlayWindow() => OnUpdateUserMarches(0);

    public void OnUpdateUserMarches(int count)
    {
        // Between log-ins the lists are emptied one by one, after the player has gone.
        // A new march stays on offer until the player has answered, even if the last army comes home meanwhile.
        if (!Game.Instance.HasUser || (MarchesOut < 1 && userMarchesPanelInst is not { StartMarchStateEnabled: true }))
            CloseWindow(userMarchesPanelInst);
        else if (userMarchesPanelInst is { } panel)
            panel.UpdateMarchesPanel();
        else
            ShowWindow<MarchPanelWindowScript>().Node.SiblingIndex = 0;
    }

    /// <returns>False when the marches panel was offering no choice.</returns>
    public bool CancelCreateMarch()
    {
        if (userMarchesPanelInst is not { StartMarchStateEnabled: true } panel)
            return false;
        panel.ResetStartMarchState();
        return true;
    }

    public void OnRefreshRallyMember(uint id)
    {
        if (Game.Instance.HasUser && id == Game.Instance.User.Id)
            ShowGameOverlayWindow();
    }

    /// <summary>
    /// Orders to attack, hunt, occupy, gather, scout, explore and reinforce pass here, as the player may turn a march that is
    /// already out in place of sending a new one. Rallies, trade and the arena's gathering do not.
    /// </summary>
    /// <param name="createNewCallback">Goes on with a new one, mostly to the choice of its troops.</param>
    /// <param name="target">Where one that is already out could turn to; null for an order given away from the map.</param>
    public void OnUserTryCreateMarch(Action? createNewCallback, CreateMarchType type, MarchTarget? target)
    {
        CreateNewMarchAction = createNewCallback;
        if (target is { } place && userMarchesPanelInst is { } panel && CanRedirect(type, place))
        {
            GameManager.Instance.uiScripts.uiKingdomViewTopMenu.RestoreInterface();
            UIWindow.GoBack();
            ScreenManager.Hide();
            panel.StartCreateMarchView(type, place);
        }
        else if (type != CreateMarchType.Other || MarchManager.NrOfAvailableMarchesLeft > 0)
        {
            UIWindow.GoBack();
            CreateNewMarchAction?.Invoke();
        }
        else
            GameManager.Instance.ShowNoMarchLeft();
    }

    /// <summary>Whether a march that is already out could be sent instead of a new one.</summary>
    private static bool CanRedirect(CreateMarchType type, MarchTarget target) =>
        (type != CreateMarchType.Other || MarchManager.EnableRedirectMarches)
        && AllThatIsOut.Any(rss => MarchPanelPopup.CanServe(rss, type, target.Position));

    private void FollowMarches()
    {
        _frameHandler.In(Node).Node.SiblingIndex = 0;
        var manager = GameManager.Instance;
        var counts = Observable.Merge(
            manager.PlayerMarchesInfo.ObserveCountChanged(),
            manager.PlayerGatheringsInfo.ObserveCountChanged(),
            manager.PlayerArmiesInfo.ObserveCountChanged(),
            Game.Instance.ActiveReinforcements.ObserveCountChanged(),
            Game.Instance.Rallies.ObserveCountChanged()
        );
        WhileAlive(counts.Subscribe(OnUpdateUserMarches));
        WhileAlive(GameManager.UpdateRallyMember.Subscribe(OnRefreshRallyMember));
    }
}
