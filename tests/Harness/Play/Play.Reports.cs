using Zund.LocalServer.City;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;

namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>The rows of the open list that are in sight, from the top.</summary>
    public List<UIReportMessage> ReportRows =>
        [.. GameManager.Instance.uiScripts.uiMail.reportMessages.Cast<UIReportMessage>()];

    /// <summary>From the HUD.</summary>
    public Play OpenReports()
    {
        var tab = Localization.Get("ReportsTab");
        return OpenMail().Tap(Texts.First(text => text.StartsWith(tab, StringComparison.Ordinal))).Wait(1);
    }

    /// <summary>Taps a row of the open list, counted from the top, and stays until the report has been read.</summary>
    public Play OpenReport(int row = 0)
    {
        var list = GameManager.Instance.uiWindows.reports.GetInChildren<RecyclingList>()!;
        list.ScrollTo(row);
        Frames();
        var node = list.Items[row];
        return Tap(node.Name = "Chosen Report").Wait(1);
    }

    /// <summary>Leaves a lord only a handful of guards, and attacks him from the map with a full march.</summary>
    public Play Overrun(string lord)
    {
        Lord(lord)
            .With(victim =>
            {
                var (home, guard) = (victim.Get<Army>().Home, victim.Detach(count: 500));
                home.Take(home.Copy());
                home.Add(guard);
            });
        return OpenMap().OpenTile(CastleOf(lord)).Tap("TileAttack").SendMarch().AwaitMarches();
    }

    /// <summary>Lets time pass until every march of the player is home.</summary>
    public Play AwaitMarches()
    {
        for (var turn = 0; turn < 24 && OnServer(player => player.World.MarchesOf(player.Id).Count) > 0; turn++)
            Wait(TimeSpan.FromMinutes(5));
        return DismissLevelUps();
    }

    public Play FileReport(string type, object details)
    {
        Server.With(player => player.FileReport(type, details));
        return Wait(0.2f);
    }
}
