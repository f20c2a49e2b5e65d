namespace tovo.Marches;

/// <summary>The list of all that the player has out on the map.</summary>
public sealed class UIMarchMenu : View
{
    private SteadyRows<UIMarchMenuItem> _rows = null!;
    private Node _nothingOut = null!;
    private Routine? _refresh;

    public static long GetNumberOfTroops(JsonNode? troopsObject) =>
        (
            GameManager.gameType == GameType.BattleRoyale
                ? GameManager.Instance.arenaTroops
                : GameManager.Instance.troops
        ).Sum(troop => Math.Max(0, troopsObject.GetValue($"{troop.Tier}").Long($"{(int)troop.Type}")));

    /// <summary>Brings the list up to date at the end of the frame, once for any number of calls.</summary>
    public void UpdateView()
    {
        StopRoutine(_refresh);
        _refresh = StartRoutine(IUpdateView());
    }

    public void Remove(UIMarchMenuItem item)
    {
        _rows.End(item);
        ShowWhetherAnyIsOut();
    }

    protected override Node Build() =>
        Theme.Window(
            "HudMarches",
            Theme.Banner("march_road", height: 300),
            Ui.Stack(Theme.List(out _rows), _nothingOut = Theme.Empty("MarchMenuEmpty", "emblem_army").Hidden()).Grow()
        );

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateMarchMenu.Subscribe(UpdateView));
        _rows.Clear();
        UpdateView();
    }

    private IEnumerator IUpdateView()
    {
        yield return Wait.EndOfFrame;
        var (manager, game) = (GameManager.Instance, Game.Instance);
        IEnumerable<object> elsewhere =
            GameManager.gameType == GameType.MainGame
                ? [.. game.Rallies.Values, .. game.ActiveReinforcements.Values, .. manager.PlayerArmiesInfo]
                : [];
        _rows.Show(
            [.. manager.PlayerMarchesInfo, .. manager.PlayerGatheringsInfo, .. elsewhere],
            record => OwnMarches.KeyOf(record)!,
            (item, record) => item.Set(record)
        );
        ShowWhetherAnyIsOut();
    }

    private void ShowWhetherAnyIsOut() => _nothingOut.SetActive(_rows.Count == 0);
}
