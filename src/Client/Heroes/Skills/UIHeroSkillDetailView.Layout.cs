/*
 * Lays out the dialog for one skill and wires its controls. Build stores each label, button and
 * bar in its field while creating it, so it has to run before Draw, which fills in the texts and
 * states. The plus, minus, unlock and maximum buttons call the methods that change the level, and
 * Hide serves both the scrim and the dialog box.
 */
namespace tovo.Heroes;

public sealed partial class UIHeroSkillDetailView
{
    /// <summary>
    /// Lock holds the whole red card, so switching that one node shows or hides the icon and the
    /// requirements together. The labels are created without text; a new one needs a line in Draw
    /// as well.
    /// </summary>
    protected override Node Build() =>
        Ui.Stack(
            Theme.Scrim().OnTap(Hide),
            Theme.DialogBox(
                skillNameLabel = Theme.Title(),
                Hide,
                Ui.Row(
                    28,
                    Ui.Stack(icon = Theme.Icon(size: 170)).Background("slot_rare").Size(220),
                    Ui.Column(
                            Theme.SmallGap,
                            skillDescriptionLabel = Theme.Body(),
                            thisLevelReward = Theme.Strong(),
                            nextLevelReward = Theme.Strong().Tint(Palette.Good)
                        )
                        .Grow()
                ),
                Lock = Theme.Card(
                    Tone.Red,
                    Ui.Row(Theme.Gap, Theme.Icon("icon_lock", 72), requirementsLabel = Theme.Body().FontSize(30).Grow())
                ),
                Theme.Well(
                    Ui.Row(
                        Theme.Gap,
                        minPointsButton = Theme.IconButton("icon_minus", RemovePoint, size: 104).Named("Remove Point"),
                        levelProgress = Theme.ProgressBar(height: 60).Grow(),
                        addPointsButton = Theme
                            .IconButton("icon_plus", AddPoint, Tone.Green, 104)
                            .Named("Add Point")
                            .Sound(ButtonSound.Type.SkillPoint)
                    ),
                    Theme.Stat("SkillPointsAvailable", out _pointsLeft, "emblem_skills")
                ),
                Theme.Buttons(
                    unlockOtherSkillsButton = Theme
                        .Button("SkillUnlockOthers", UnlockOthers, Tone.Blue)
                        .Sound(ButtonSound.Type.SkillPoint),
                    maxPointsButton = Theme.Button("SkillSetMax", SetMax).Sound(ButtonSound.Type.SkillPoint)
                )
            )
        );
}
