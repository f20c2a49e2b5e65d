/*
 * Lists donors in report order and puts a prize header above each run of neighbours whose prizes
 * are equal. Show clears the grid and rebuilds it for each report.
 */
namespace tovo.Reports;

public sealed class AllianceResearchDonationsReportDetails : ReportModule
{
    private readonly Node grid = Ui.Column(Theme.SmallGap);

    /// <summary>Ranks that win the same prizes share a header.</summary>
    public void Show(AllianceResearchDonationsReport report)
    {
        var config = Game.Instance.DonationPrizesConfig;
        var table =
            report.type == AllianceResearchDonationsReportType.DAILY ? config?.DailyPrizes : config?.WeeklyPrizes;
        var (current, band) = (new List<string>(), 0);
        grid.DestroyChildren();
        foreach (var (index, donor) in report.allianceResearchDonationsDetails.Index())
        {
            // Prizes go by place in the list, not by donor.Rank: index 0 looks up 1. Without a
            // config or an entry the prizes are empty.
            var prizes = table?.GetValueOrDefault((uint)index + 1) ?? [];
            // With prizes A, B, B the headers come before places 1 and 2. As current starts empty,
            // leading donors without prizes get no header.
            if (!prizes.SequenceEqual(current))
                Node.With<UIPrizesHeader>()
                    .In(grid)
                    .Set(
                        current = prizes,
                        Localization.Get("AllianceResearchRankingsReportRankPrizes", ("RANK_ID", ++band))
                    );
            // Headers count too: a donor right under the first header sees 1 child and is tinted,
            // the next sees 2 and is not.
            AddDonor(donor, isTinted: grid.Children.Count % 2 == 1);
        }
    }

    protected override Node Build() => Sheet(Scene("alliance_hall", height: 300), grid);

    private void AddDonor(AllianceResearchDonationDetails donor, bool isTinted)
    {
        var row = UIMemberStatsItem.Create(UIMemberStatsItem.Template.Standing).In(grid);
        var points = Localization.Fact("Points", Utils.FormatNumber(donor.Points));
        row.Set(
            new AllianceMember((long)donor.Points, donor.Name),
            donor.Name,
            points,
            (int)donor.Rank,
            "",
            "",
            isMemberStatsView: false
        );
        row.ShowNameOnly();
        row.backgroundSprite?.SpriteName = "frame_card_blue";
        row.backgroundSprite?.SetActive(isTinted);
    }
}
