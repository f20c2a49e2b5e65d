/*
 * Shows how a hunt for a monster went, adding a first-kill badge and a line for the slightly
 * wounded to the shared page. Show fills in the foe, the message and the figures for any result,
 * and stops before the loot and experience if the hunt was lost.
 */
namespace tovo.Reports;

public sealed class MonsterReportDetails : HuntReportModule
{
    private readonly Node firstKillStatus = Theme
        .Pill(Theme.Icon("icon_star", 48), Theme.Strong("ReportFirstKill"))
        .Anchor(Align.TopLeft, 24, -24);
    private readonly Label slightlyInjuredTroops = Theme.Strong();

    public void Show(MonsterReport report)
    {
        var (season, level) = (report.SpecialEventType, report.MonsterLevel);
        ShowFoe(
            Headline.Of(report).Body,
            SpecialEventHandler.GetReportSpriteName(season, Game.Instance.Monsters.GetMonsterType(level)),
            ReportTexts.Place(report.Location),
            report.Location
        );
        firstKillStatus.SetActive(report.IsFirstKill);
        // Every win takes the first of these messages, not just a first kill as its key suggests.
        messageBody.Text = Localization.Get(
            report.IsFirstKill || report.HasWon ? "FirstKillMessageDynamic" : "MonsterReportDefeatMessageDynamic",
            ("MONSTER", SpecialEventHandler.GetMonsterName(season)),
            ("LEVEL", level)
        );
        // The slightly wounded have a line of their own, so they are taken off here, and ShowArmy
        // then takes off the killed: 100 lost with 30 slightly wounded and 10 killed show 60
        // wounded.
        ShowArmy(
            report.PowerLost,
            report.TroopsSent,
            report.TroopsLost - report.TroopsSlightlyWounded,
            report.TroopsKilled,
            report.TroopsRemaining
        );
        slightlyInjuredTroops.Text = ValueLine("TroopsSlightlyWounded", report.TroopsSlightlyWounded);
        if (!report.HasWon)
            return;
        // Equal ids are gathered into one line: three entries of one id show a count of 3, a
        // single entry shows none.
        foreach (var (id, count) in report.LootItems.Elements().CountBy(item => item.Int("id")))
            lootHolder.AddLoot(id, count > 1 ? count : null);
        AddExperience(report.Xp);
    }

    protected override Node Build() => Page(firstKillStatus, slightlyInjuredTroops);
}
