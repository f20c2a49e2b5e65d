/*
 * Pairs a fight's end with the player's spoils by the tile on which it took place. Each half looks
 * for the other in its list and waits there if it comes first. An end is shown at once and again
 * when its spoils arrive, while spoils wait unseen for their end.
 */
namespace tovo.Map;

// A fight's end on the map and the player's report of it come by different ways, and either may be first.
public sealed partial class MapBattleManager
{
    private const float MostSecondsApart = 10;

    private readonly List<(double Time, FightEnd End)> _ends = [];
    private readonly List<(double Time, FightSpoils Spoils)> _spoils = [];

    private static MapElementUIHelper Marks => MapManager.Instance.UIHelper;

    protected override void OnEnabled() => WhileEnabled(GameManager.OnReportReceived.Subscribe(TakeReport));

    private void Announce(FightEnd end)
    {
        ForgetOldNews();
        // Without a match Find returns an empty pair, whose Spoils is null, so the pattern fails
        // and the end is kept to wait.
        if (_spoils.Find(news => news.Spoils.Tile == end.Record.GridPosition).Spoils is { } spoils)
        {
            Marks.ShowOutcome(end, spoils);
            return;
        }
        _ends.Add((Clock.Time, end));
        if (end.PlayerHasWon == null)
            Marks.ShowDefeatedText(end);
        else
            Marks.ShowOutcome(end, spoils: null);
    }

    private void TakeReport(JsonNode? body)
    {
        if (FightSpoils.Of(Reports.Report.Create(body.GetValue("report"))) is not { } spoils)
            return;
        ForgetOldNews();
        if (_ends.Find(news => news.End.Record.GridPosition == spoils.Tile).End is { } end)
            Marks.ShowOutcome(end, spoils);
        else
            _spoils.Add((Clock.Time, spoils));
    }

    private void ForgetOldNews()
    {
        // Runs before each lookup, so that an older fight on the same tile is not matched: news 9
        // seconds old stays, 11 seconds old goes.
        _ends.RemoveAll(news => Clock.Time - news.Time > MostSecondsApart);
        _spoils.RemoveAll(news => Clock.Time - news.Time > MostSecondsApart);
    }
}
