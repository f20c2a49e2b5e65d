/*
 * Merges marches, gatherings and, in the main game, rallies, reinforcements and armies into one
 * list of rows. Each Refresh compares the new records with those shown last, by key, so that a row
 * can pass from one record to its successor. Rows also leave by themselves: a finished row calls
 * Remove.
 */
namespace tovo.Marches;

/// <summary>The list of all that the player has out on the map.</summary>
public sealed class UIMarchMenu : View
{
    private SteadyRows<UIMarchMenuItem> _rows = null!;
    private Node _nothingOut = null!;
    private List<object> _shown = [];

    /// <summary>
    /// Walks the troops known to the game mode and looks each up by tier, then by the number of its
    /// type. Negative counts add nothing.
    /// </summary>
    public static long GetNumberOfTroops(JsonNode? troopsObject) =>
        (
            GameManager.gameType == GameType.BattleRoyale
                ? GameManager.Instance.arenaTroops
                : GameManager.Instance.troops
        ).Sum(troop => Math.Max(0, troopsObject.GetValue($"{troop.Tier}").Long($"{(int)troop.Type}")));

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

    /// <summary>
    /// Forgets the former records together with the rows, so that the first Refresh finds no row to
    /// hand on.
    /// </summary>
    protected override void OnEnabled()
    {
        _rows.Clear();
        _shown = [];
        KeepUpToDate(Refresh);
    }

    private void Refresh()
    {
        var (manager, game) = (GameManager.Instance, Game.Instance);
        IEnumerable<object> elsewhere =
            GameManager.gameType == GameType.MainGame
                ?
                [
                    .. game.Rallies.Values.Where(rally => rally.IsInMarchList),
                    .. game.ActiveReinforcements.Values,
                    .. manager.PlayerArmiesInfo,
                ]
                : [];
        List<object> records = [.. manager.PlayerMarchesInfo, .. manager.PlayerGatheringsInfo, .. elsewhere];
        // For each new record, looks for a vanished one that it continues and gives that row the
        // new key. This must come before Show, which goes by keys, and before _shown is
        // overwritten.
        foreach (var record in Except(records, _shown))
            if (Except(_shown, records).Find(former => OwnMarches.GoesOnAs(former, record)) is { } former)
                _rows.Succeed(OwnMarches.KeyOf(former)!, OwnMarches.KeyOf(record)!);
        _shown = records;
        _rows.Show(records, record => OwnMarches.KeyOf(record)!, (item, record) => item.Set(record));
        ShowWhetherAnyIsOut();
    }

    /// <summary>
    /// Compares keys, not objects, so a fresh object for a known record does not count as new.
    /// </summary>
    private static List<object> Except(List<object> records, List<object> others) =>
        [.. records.ExceptBy(others.Select(OwnMarches.KeyOf), OwnMarches.KeyOf)];

    private void ShowWhetherAnyIsOut() => _nothingOut.SetActive(_rows.Count == 0);
}
