namespace tovo.Marches;

/// <summary>The list of all that the player has out on the map.</summary>
public sealed class UIMarchMenu : View
{
    private ScrollView scrollView = null!;
    private Node _nothingOut = null!;
    private Routine? _refresh;

    private Node grid => scrollView.Content;

    public static long GetNumberOfTroops(JsonNode? troopsObject) =>
        (
            GameManager.gameType == GameType.BattleRoyale
                ? GameManager.Instance.arenaTroops
                : GameManager.Instance.troops
        ).Sum(troop => Math.Max(0, troopsObject.GetValue($"{troop.Tier}").Long($"{(int)troop.Type}")));

    /// <summary>Rebuilds the list at the end of the frame, once for any number of calls.</summary>
    public void UpdateView()
    {
        StopRoutine(_refresh);
        _refresh = StartRoutine(IUpdateView());
    }

    public void Remove(UIMarchMenuItem item)
    {
        item.Node.DetachAndDestroy();
        OnListChanged();
    }

    protected override Node Build() =>
        Theme.Window(
            "HudMarches",
            Theme.Banner("march_road", height: 300),
            Ui.Stack(scrollView = Theme.List(), _nothingOut = Theme.Empty("MarchMenuEmpty", "emblem_army").Hidden())
                .Grow()
        );

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateMarchMenu.Subscribe(UpdateView));
        UpdateView();
    }

    private IEnumerator IUpdateView()
    {
        yield return Wait.EndOfFrame;
        grid.DestroyChildren();
        var (manager, game) = (GameManager.Instance, Game.Instance);
        List(manager.PlayerMarchesInfo, (item, march) => item.SetValuesMarch(march));
        List(manager.PlayerGatheringsInfo, (item, gathering) => item.SetValuesGathering(gathering));
        if (GameManager.gameType == GameType.MainGame)
        {
            List(game.Rallies.Values, (item, rally) => item.SetRallyMarch(rally));
            List(game.ActiveReinforcements.Values, (item, reinforcement) => item.SetReinforcementMarch(reinforcement));
            List(manager.PlayerArmiesInfo, (item, army) => item.SetArmyInfo(army));
        }
        OnListChanged();
    }

    private void List<T>(IEnumerable<T> records, Action<UIMarchMenuItem, T> setUp)
    {
        foreach (var record in records)
            setUp(Node.With<UIMarchMenuItem>().In(grid), record);
    }

    private void OnListChanged()
    {
        scrollView.ScrollToStart();
        _nothingOut.SetActive(grid.ChildCount == 0);
    }
}
