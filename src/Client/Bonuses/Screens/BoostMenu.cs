namespace tovo.Boosts;

/// <summary>What the two boosts menus share: a list of headers and rows that is filled anew at each redraw.</summary>
public abstract class BoostMenu(GameType game) : View
{
    // Kept between redraws, which come with all news.
    private readonly Dictionary<string, View> _rows = [];
    private ScrollView scrollView = null!;
    private Node _empty = null!;

    protected abstract void AddRows();

    protected Node Layout(params Node[] buttons) =>
        Theme.Window(
            "BoostersMenuTitle",
            Theme.Banner("banner_boosts", Theme.Outlined("BoostsHint")),
            game == GameType.MainGame ? Theme.Body("BoostsUnderWay").FontSize(30).Balanced().Centered() : null,
            Ui.Stack(scrollView = Theme.List(), _empty = Theme.Empty("NoBoosts", "Icon_Indicator_Boost").Hidden())
                .Grow(),
            Theme.Footer(buttons)
        );

    protected override void OnEnabled()
    {
        KeepUpToDate(Redraw);
        scrollView.ScrollToStart();
    }

    /// <summary>Does nothing if this redraw has added the header already.</summary>
    protected void AddHeader(string term)
    {
        if (_rows.GetValueOrDefault(term) is not { Node.Active: true })
            AddRow<UIBoostCategory>(term).Set(Localization.Get(term));
    }

    protected void AddBoost(string name, Booster? running)
    {
        AddHeader("BoostersMenuTitle");
        AddRow<UIBoostMenuItem>(name).SetValuesBoost(name, running);
    }

    protected T AddRow<T>(string name)
        where T : View, new()
    {
        if (!_rows.TryGetValue(name, out var row))
            row = _rows[name] = Node.With<T>(name).In(scrollView.Content);
        row.Node.MoveToFront();
        return (T)row.Hidden(false);
    }

    private void Redraw()
    {
        foreach (var row in _rows.Values)
            row.SetActive(false);
        if (GameManager.gameType == game)
            AddRows();
        _empty.SetActive(!_rows.Values.Any(row => row.Node.Active));
    }
}
