/*
 * Shows a commander's portrait, nameplate and description. Setup stores the commander without
 * drawing; OnShow then marks the recruited commanders as seen and fills the page through
 * RefreshPage. The header's back action and the Continue button both return to the commanders
 * screen with the same commander preselected.
 */
namespace tovo.Heroes;

/// <summary>Introduces a commander with his story. Showing it counts all the recruited ones as seen.</summary>
[NamedScreen(Constants.WINDOW_COMMANDER_DESCRIPTION)]
public sealed class UIWindowCommanderDescription : BaseScreen
{
    private CommanderImageHelper _portrait = null!;
    private CommanderNameplate _nameplate = null!;
    private Label commanderDescriptionLabel = null!;

    public Commander? AttachedCommander { get; private set; }

    public void Setup(Commander? cmd) => AttachedCommander = cmd;

    /// <summary>
    /// Fills the nodes that Build assigned, so it needs a built screen. Without a commander it
    /// leaves the page as it was.
    /// </summary>
    public void RefreshPage()
    {
        if (AttachedCommander == null)
            return;
        _portrait.Setup(AttachedCommander);
        _nameplate.Setup(AttachedCommander);
        commanderDescriptionLabel.Text = AttachedCommander.Description;
    }

    /// <summary>
    /// Compares ids rather than objects; with no commander attached, the id is null and matches
    /// none.
    /// </summary>
    public void GoBackToCommandersScren() =>
        CommanderWidgets
            .SwitchTo<UIWindowCommandersFullscreen>()
            .Preselect(commander => commander.CommanderID == AttachedCommander?.CommanderID);

    protected override void OnShow()
    {
        // Covers the whole roster, not just the commander shown, and fires the refresh event only
        // if one was still unseen.
        Game.Instance.CommandersHandler.SetCommandersAsSeen();
        RefreshPage();
    }

    protected override Node Build() =>
        Theme.Page(
            Theme.Header(Theme.Title("CommanderStoryTitle"), onClose: null, GoBackToCommandersScren),
            CommanderWidgets.Camp(
                _portrait = Node.With<CommanderImageHelper>().Pivot(Align.Bottom).Scale(1.15f),
                _nameplate = Node.With<CommanderNameplate>()
            ),
            Theme
                .Parchment(commanderDescriptionLabel = Theme.Body().FontSize(34).Centered())
                .Pad(48, 36)
                .MinHeight(300)
                .AlignChildren(Align.Center),
            Theme.Footer(Theme.Button("Continue", GoBackToCommandersScren))
        );
}
