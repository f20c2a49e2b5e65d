/*
 * Turns incoming reports and arena messages into cards in one column. While enabled it listens to
 * two signals. A report's body goes through Report.Create, gets its title and rows from the
 * overloads for its kind, and ends in an ArenaQuickReport; a message's text goes straight into an
 * ArenaQuickMessage. The cards remove themselves, so nothing here keeps hold of them.
 */
using Row = (string Text, string? Sprite);

namespace tovo.Events;

/// <summary>The stack of cards that takes the place of toasts in the arena: each new report, and each elimination.</summary>
public sealed class ArenaQuickReports : View
{
    private Node reportsParentObject = null!;

    protected override Node Build() => reportsParentObject = Ui.Column(8);

    protected override void OnEnabled()
    {
        // Cards left over from an earlier time enabled are dropped, so the stack starts empty.
        reportsParentObject.DestroyChildren();
        WhileEnabled(GameManager.OnNewReport.Subscribe(handleNewReport));
        WhileEnabled(UIBattleRoyaleViewTopMenu.OnShowArenaMessageEvent.Subscribe(handleNewMessage));
    }

    private static string TitleOf(GatherReport report) =>
        $"{Localization.Get("ArenaItemsGatheringReportTitle")} - "
        + Localization.Get(report.TileLevel == GatherReport.LootTileLevel ? "ArenaDeadPlayerLootTile" : "ArenaTitle")
        + $" {KingdomsHandler.GetArenaDisplayCoordinates(report.TilePosition.AsVector2())}";

    /// <summary>
    /// Entries whose id finds no item are skipped, so the card can have fewer rows than the report
    /// has entries. The one-line text stands in when the tile level is NothingGathered or the items
    /// are not a JSON array.
    /// </summary>
    private static IEnumerable<Row> RowsOf(GatherReport report) =>
        report is { TileLevel: not GatherReport.NothingGathered, ItemsObject: JsonArray items }
            ? from entry in items
            let item = Game.Instance.Items.GetItem(entry.Int("id"))
            where item != null
            select new Row(Utils.NameCount(item.GetTitle(), entry.Long("amount")), item.GetIconSpriteName())
            : [(Localization.Get("NoResourceGatheringReportText"), null)];

    private static IEnumerable<Row> RowsOf(ScoutReport report)
    {
        // This result gives a single row and stops, so neither the lord nor the troops are listed.
        if (report.IsAntiscout)
        {
            yield return (Localization.Get("AntiScoutHaveScouted", ("PLAYER_NAME", report.ScoutedUserName)), null);
            yield break;
        }
        if (report.HeroLevel != null)
            yield return (
                Localization.Get("LordName", ("NAME", report.ScoutedUserName)),
                $"avatar_{report.DefenderAvatarId.AsInt()}"
            );
        foreach (var (name, count) in ScoutReport.GetTroopsTypesArena(report.ScoutedTroops?.Details.total?.secondNode))
            yield return ($"{count} {name}", $"{TroopTypes.GetTierFromName(name)}_roman_small");
    }

    private static string TitleOf(BattleReport report)
    {
        var colour = report.IsWinner switch
        {
            BattleResult.Win => "42f448",
            BattleResult.Lose => "f92020",
            _ => "f4c741",
        };
        // The colour closes before the bold does, and both before the headline's body, so only the
        // outcome is tinted: a win begins with [b][42f448] and ends with [-][/b].
        return $"[b][{colour}]{ReportTexts.Outcome(report.IsWinner)} [-][/b]{Headline.Of(report).Body}";
    }

    private static IEnumerable<Row> RowsOf(BattleReport report)
    {
        // The sides are swapped for a defender, so the player's own army comes first whichever
        // side it fought on.
        var (own, enemy) = report.IsDefending ? (report.Defender, report.Attacker) : (report.Attacker, report.Defender);
        return report.LostAllTroops
            ? [(Localization.Get("BattleReportArmyWipedOut"), null)]
            : [Losses("YourArmy", own), Losses("EnemyArmy", enemy)];

        static Row Losses(string term, BattleParty side) =>
            (
                Localization.Fact(
                    term,
                    $"{Localization.Get("Troops")} {Utils.FormatNumber(side.InitialTroopsAmount)}, "
                ) + $"{Localization.Get("Killed")} {Utils.FormatNumber(side.TroopsLostAmount)}",
                null
            );
    }

    private void handleNewReport(JsonNode? body)
    {
        // Scout reports with IScouted false, rally battles and other kinds of report match no case
        // and get no card.
        switch (Report.Create(body.GetValue("report")))
        {
            case GatherReport gather:
                AddCard(TitleOf(gather), RowsOf(gather));
                break;
            case ScoutReport { IScouted: true } scout:
                AddCard(Localization.Get("HaveScouted", ("PLAYER_NAME", scout.ScoutedUserName)), RowsOf(scout));
                break;
            case BattleReport { IsRallyReport: false } battle:
                AddCard(TitleOf(battle), RowsOf(battle));
                break;
        }
    }

    /// <summary>
    /// The text is set last, because Set writes to a label that the card's Build assigns.
    /// </summary>
    private void handleNewMessage(string text) => Node.With<ArenaQuickMessage>().In(reportsParentObject).Set(text);

    private void AddCard(string title, IEnumerable<Row> rows) =>
        Node.With<ArenaQuickReport>().In(reportsParentObject).Init(title, rows);
}
