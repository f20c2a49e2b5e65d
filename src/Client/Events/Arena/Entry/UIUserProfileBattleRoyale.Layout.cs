/*
 * Builds the lord's window and keeps the nodes that the rest of the class changes later: the start
 * and leave buttons, of which SetInitInfos shows one, and the preparation row, hidden while
 * multiple heroes are enabled. The view of the lord's items is not made here but taken from the
 * shared uiScripts.
 */
namespace tovo.Events;

public sealed partial class UIUserProfileBattleRoyale
{
    private Label heroSkillPointsButtonLabel = null!;
    private Label matchmakingButtonLabel = null!;
    private Button matchmakingButton = null!;
    private Node startGameContainer = null!;
    private Node presetsButton = null!;
    private Node skillsButton = null!;
    private Node _leaveButton = null!;
    private Node _preparation = null!;

    protected override Node Build()
    {
        // The label is kept because SetMatchmackingButtonLabel changes its term. StartGame is only
        // the first click handler: setStartButtonFunctionality sets it anew, or puts the notice of
        // the event's ending in its place.
        matchmakingButton = Theme.Button(out matchmakingButtonLabel, "StartBattleRoyaleButton", StartGame).Spending();
        return Theme.Window(
            "ArenaLordTitle",
            Manager.uiScripts.uiBattleRoyaleHeroItems.Grow(),
            _preparation = Preparation(),
            Theme.Footer(
                startGameContainer = Theme.Buttons(matchmakingButton),
                _leaveButton = Theme.Buttons(Theme.Button("ExitArenaPopupTitle", LeaveGame, Tone.Red))
            )
        );
    }

    private Node Preparation() =>
        Ui.Column(
            Theme.Gap,
            UIPresetsHolder.Create(UIPresetsHolder.PresetType.ArenaHero),
            Ui.Row(
                Theme.Gap,
                skillsButton = Skills(),
                LordWidgets.FooterButton(
                    "LordBoosts",
                    "troopAttackBooster",
                    () => Manager.uiScripts.buildingInformationOverlay.ShowHeroArenaBoosts()
                ),
                presetsButton = LordWidgets.FooterButton("LordPresets", "equipmentSkillPreset", ShowPresetWindow)
            )
        );

    /// <summary>
    /// The pill in the button's corner starts empty; UpdateHero writes the lord's available skill
    /// points into it.
    /// </summary>
    private Node Skills() =>
        LordWidgets
            .FooterButton(
                "LordSkills",
                "emblem_skills",
                () => UIWindow.Show(Manager.uiWindows.uiBattleRoyaleHeroSkillTree)
            )
            .With(
                Theme
                    .Pill(heroSkillPointsButtonLabel = Theme.Strong().FontSize(30).OneLine())
                    .Anchor(Align.TopRight, 8, 14)
                    .Named("Skill Points")
            );
}
