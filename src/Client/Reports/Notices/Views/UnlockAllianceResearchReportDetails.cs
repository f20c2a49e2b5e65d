/*
 * Shows the research an alliance has unlocked, with its icon, name, progress and description, all
 * set by Show.
 */
namespace tovo.Reports;

public sealed class UnlockAllianceResearchReportDetails : ReportModule
{
    private const int ShortCourse = 5;
    private const int LongCourse = 10;

    private readonly Image spriteIcon = Emblem();
    private readonly Label researchNameLabel = Theme.Heading().Centered();
    private readonly ProgressBar progressBar = Theme.ProgressBar();
    private readonly Label descriptionlabel = Prose();

    public void Show(UnlockedAllianceResearchReport report)
    {
        // A research without a definition counts as having no levels.
        var levels =
            Game.Instance.AllianceResearchDefinitions.GetValueOrDefault((int)report.type)?.Config.Levels.Count ?? 0;
        spriteIcon.SpriteName = AllianceResearchConfig.GetAllianceResearchIconName(report.type);
        researchNameLabel.Text = ReportTexts.NameOf(report);
        // The bar fills in fifths or tenths, not by the true number of levels: level 3 of 7 fills
        // 0.3, while the text reads 3 / 7.
        progressBar.Value = (float)report.level / (levels <= ShortCourse ? ShortCourse : LongCourse);
        progressBar.Text = $"{report.level} / {levels}";
        descriptionlabel.Text = Headline.Of(report).Body;
    }

    protected override Node Build() => Notice(spriteIcon, researchNameLabel, progressBar, descriptionlabel);
}
