/*
 * Fills a dialog with the lord's name, level, power gain and skill points. Build creates the value
 * labels and keeps them in fields, and Set later writes their texts, so Set needs a dialog that
 * has been built. The title's close action and the Continue button share Close, which hides the
 * dialog's node through UIModal.
 */
namespace tovo.Heroes;

/// <summary>Announces the lord's new level, and what it has brought.</summary>
public sealed class UIHeroLevelUpModal : View
{
    private Label lordOfCityLabel = null!;
    private Label heroLevel = null!;
    private Label powerGainLabel = null!;
    private Label skillPointsGainLabel = null!;
    private Label totalSkillPointsLabel = null!;

    /// <summary>
    /// Both gains get a plus sign while the total stands bare: a gain of 2 that makes 5 shows as
    /// "+2" and "5".
    /// </summary>
    public void Set(int level, uint powerGain, int skillPointsGain, int totalSkillPoints)
    {
        lordOfCityLabel.Text = LordWidgets.LordsName;
        heroLevel.Text = Utils.FormatLevel(level);
        powerGainLabel.Text = $"+{Utils.FormatNumber(powerGain)}";
        skillPointsGainLabel.Text = $"+{skillPointsGain}";
        totalSkillPointsLabel.Text = $"{totalSkillPoints}";
    }

    protected override void OnEnabled() => Pointer.Surprise();

    protected override Node Build() =>
        Theme.DarkDialogBox(
            Theme.Title("LordLevelUpTitle"),
            Close,
            Ui.Stack(Theme.Rays(520), Theme.Icon("badge_laurel", 400), HeroBust.Framed(270).Offset(0, 14)).Height(400),
            lordOfCityLabel = Theme.Strong().Plain().OneLine().Centered(),
            heroLevel = Theme.Title().FontSize(64).Tint(Palette.BrightGold).Centered(),
            Theme.DarkWell(
                Theme.Stat("Power", out powerGainLabel, "icon_power"),
                Theme.Stat("LordSkillPointsGained", out skillPointsGainLabel, "icon_star"),
                Theme.Stat("SkillPointsAvailable", out totalSkillPointsLabel, "emblem_skills")
            ),
            Theme.Button("Continue", Close)
        );

    private void Close() => UIModal.Instance.Hide(Node);
}
