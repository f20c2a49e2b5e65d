/*
 * Lays out the profile window from small builders, one for each block. The withLord flag decides
 * while building which blocks exist: without the lord a banner takes the stage's place, and the
 * shortcuts, the experience bar and the footer are left out. The builders also assign the fields
 * that Refresh and UpdateStamina write to, so the lord's level, experience and skill point fields
 * stay null when withLord is false.
 */
namespace tovo.Heroes;

public sealed partial class UIUserProfile
{
    /// <summary>
    /// With a lord the title gets no term, because Refresh writes the lord's name into it. The
    /// avatar panel starts hidden and empty, and ShowChangeAvatarPanel fills it.
    /// </summary>
    protected override Node Build() =>
        Ui.Stack(
            Theme.Window(
                heroNameLabel = Theme.Title(withLord ? null : "PlayerProfileTitle").Plain(),
                Identity(),
                withLord ? LordStage() : Theme.Banner("lord_hall", height: null).Grow(),
                withLord ? UIPresetsHolder.Create(UIPresetsHolder.PresetType.Hero) : null,
                withLord ? Actions() : null
            ),
            changeUserAvatarPanel = Ui.Stack().Named("Change Avatar Panel").Hidden()
        );

    /// <summary>
    /// Takes the manager's own uiHeroItems instead of making a new view; the main lord's preset
    /// rows use the same instance to fill their gear grids.
    /// </summary>
    private static Node LordStage() =>
        Ui.Column(Theme.SmallGap, Manager.uiScripts.uiHeroItems.Grow(), Node.With<UIHeroSupplies>())
            .Grow()
            .Named("Lord Stage");

    /// <summary>
    /// Called at the first opening of the avatar panel; closing the dialog merely hides the panel
    /// that holds it.
    /// </summary>
    private Node AvatarDialog() =>
        Theme.Dialog("SelectAvatarTitle", HideChangeAvatarPanel, Node.With<UISelectUserAvatar>());

    /// <summary>
    /// Stamina is built with or without a lord, since UpdateStamina writes to its bar in both
    /// cases.
    /// </summary>
    private Node Identity() =>
        Theme.CardRow(
            Theme.Portrait(out userAvatarSprite, size: 150).OnClick(ShowChangeAvatarPanel).Named("Change Avatar"),
            Ui.Column(
                    Theme.SmallGap,
                    Ui.Row(
                        Theme.SmallGap,
                        Theme
                            .Icon("emblem_standard", 64)
                            .Do(flag => flag.Node.Add(new UISetCountryFlag(isAlliance: false)))
                            .OnClick(ChangeCountryFlag)
                            .Named("Change Flag"),
                        userNameLabel = Theme
                            .Heading()
                            .Plain()
                            .OneLine()
                            .Grow()
                            .OnClick(() => UIModal.Instance.Show(Manager.uiModals.changeNameModal))
                            .Named("Change Name"),
                        Node.With<UIPowerDisplay>()
                    ),
                    Ui.Row(Theme.Gap, withLord ? Experience() : null, Stamina())
                )
                .Grow()
        );

    private Node Experience() =>
        Ui.Row(
                8,
                Ui.Stack(heroLevelLabel = Theme.Outlined().FontSize(28).OneLine())
                    .Background("hud_level_badge")
                    .Size(68),
                heroXPProgressBar = Theme.ProgressBar(Tone.Blue).Grow()
            )
            .Grow()
            .Named("Lord Experience");

    private Node Stamina() =>
        Ui.Row(8, Theme.Icon("icon_stamina", 56), staminaProgressBar = Theme.ProgressBar(Tone.Plain).Grow()).Grow();

    /// <summary>
    /// The pill on the skills button shows the points still to be spent, which Refresh fills in.
    /// </summary>
    private Node Actions() =>
        Theme.Footer(
            LordWidgets
                .FooterButton(
                    "LordSkills",
                    "emblem_skills",
                    () => UIWindow.Show(Manager.uiWindows.UISkillTree),
                    Tone.Green
                )
                .With(
                    Theme
                        .Pill(heroSkillPointsButtonLabel = Theme.Strong().FontSize(30).OneLine())
                        .Anchor(Align.TopRight, 8, 14)
                        .Named("Skill Points")
                ),
            LordWidgets.FooterButton(
                "LordBoosts",
                "troopAttackBooster",
                () => Manager.uiScripts.buildingInformationOverlay.ShowHeroBoosts()
            ),
            LordWidgets.FooterButton("LordPresets", "equipmentSkillPreset", ShowPresetWindow)
        );
}
