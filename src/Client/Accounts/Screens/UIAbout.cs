/*
 * Shows the installed version under the game's logo and about text; the label is filled on
 * enabling, not in Build.
 */
namespace tovo.Accounts;

public sealed class UIAbout : View
{
    private Label versionInfo = null!;

    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            Theme
                .Banner("splash_kingdom", height: null)
                .Grow()
                .With(Ui.Image("logo_zund").Width(700).Anchor(Align.Top, y: -40)),
            Theme.Card(Theme.Body("AboutText").Centered(), Theme.Divider(), versionInfo = Theme.Strong().Centered())
        );

    protected override void OnEnabled()
    {
        // Name and code are joined by a plus sign, so a version 1.2 with code 34 reads "1.2+34".
        var build = ZundEnvironment.Instance;
        versionInfo.Text = Localization.Fact("GameVersion", $"{build.ZundVersionName}+{build.ZundVersionCode}");
        UIMoreWindows.SetTitle("AboutMenu");
    }
}
