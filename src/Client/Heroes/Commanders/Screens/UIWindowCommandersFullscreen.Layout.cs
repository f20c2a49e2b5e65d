/*
 * Builds the commanders' screen: the portraits with their overlay, a slate of details and the
 * picker at the bottom. The two portraits share one container that swipes and slides move, while
 * the nameplate, arrows and tooltip lie outside it and fade instead. Input is connected here to
 * handlers in the other parts of the class. Build assigns the widget fields as it composes the
 * tree, so it has to run before any of those handlers.
 */
namespace tovo.Heroes;

public sealed partial class UIWindowCommandersFullscreen
{
    /// <summary>What fades while the portraits move.</summary>
    private Node[] uiElements = [];
    private CommanderPopup commandersPopup = null!;
    private Node commandersScrollingContent = null!;
    private CommanderImageHelper firstCommander = null!;
    private CommanderImageHelper secondCommander = null!;
    private CommanderNameplate _nameplate = null!;
    private CommanderWindowTalentsHelper commanderTalentsHelper = null!;
    private CommanderWindowRanksHelper commanderRanksHelper = null!;
    private CommanderWindowLevelHelper commanderLevelHelper = null!;
    private Button recruitSkillsButton = null!;
    private Label recruitSkillsButtonLabel = null!;
    private CounterBadge skillsNotificationBubble = null!;
    private Node _sourceTooltip = null!;
    private Label _sourceText = null!;
    private CommanderEquipmentTooltipHelper summonCommanderTooltipItem = null!;
    private Node summonCommanderTooltipBuilding = null!;
    private Image _sourceBuilding = null!;
    private Label _sourceCount = null!;

    protected override Node Build()
    {
        commandersPopup = new Node("Commander Picker").Add(
            new CommanderPopup(columns: 0) { SetupWithNotifications = true }
        );
        // A direct pick is reported here. The arrows and swipes also act on this picker, through
        // ScrollThroughItems, so it is the one place that decides who comes next.
        commandersPopup.onItemSelected += OnCommanderSelected;
        // Created ahead of the tree because each is needed twice, once as a child and once in the
        // list of what fades. The portraits and the picker are not in that list and stay visible
        // during a slide.
        var (overlay, details) = (Overlay(), Details());
        uiElements = [overlay, details];
        return Theme.Screen("Commanders", Close, Portraits(overlay), Theme.Slate(details), commandersPopup.Margin(-14));
    }

    private Node Portraits(Node overlay)
    {
        // Both portraits share one container, so a single offset moves them together and keeps
        // them one stage width apart. The first starts as the visible one.
        commandersScrollingContent = Ui.Stack(
            visibleCommander = firstCommander = Node.With<CommanderImageHelper>(),
            secondCommander = Node.With<CommanderImageHelper>()
        );
        var camp = CommanderWidgets.Camp(commandersScrollingContent, overlay).Named("Commander Portrait");
        // The swipe area belongs to the frame and not to the moving container, so it stays in
        // place while the portraits slide.
        var swipes = camp.Add<PointerArea>();
        swipes.DragBegan += OnBeginDrag;
        swipes.Dragged += OnDrag;
        swipes.DragEnded += OnEndDrag;
        return camp;
    }

    /// <summary>
    /// The tooltip ignores input so that it does not catch presses or swipes meant for the portrait
    /// beneath it.
    /// </summary>
    private Node Overlay() =>
        Ui.Stack(
            _nameplate = Node.With<CommanderNameplate>(),
            Theme
                .IconButton("icon_previous", () => ScrollThroughCommanders(-1))
                .Named("Previous Commander")
                .Anchor(Align.Left, 14),
            Theme
                .IconButton("icon_next", () => ScrollThroughCommanders(1))
                .Named("Next Commander")
                .Anchor(Align.Right, -14),
            Theme
                .IconButton("icon_scroll", OpenCommanderDescriptionWindow, Tone.Plain)
                .Named("Commander Story")
                .Anchor(Align.BottomLeft, 14, 14),
            _sourceTooltip = SourceTooltip().Width(720).Anchor(Align.BottomRight, -14, 14).IgnoresInput()
        );

    /// <summary>
    /// Holds an item view and a building view side by side. CheckAndShowTooltip activates the one
    /// that matches the commander's source, and the text serves both.
    /// </summary>
    private Node SourceTooltip() =>
        Theme.Tooltip(
            Ui.Row(
                Theme.Gap,
                summonCommanderTooltipItem = Node.With<CommanderEquipmentTooltipHelper>(),
                summonCommanderTooltipBuilding = Ui.Column(
                        0,
                        _sourceBuilding = Theme.Icon(size: 130),
                        _sourceCount = Theme.Strong().OneLine()
                    )
                    .AlignChildren(Align.Center),
                _sourceText = Theme.Body().Grow()
            )
        );

    private Node Details()
    {
        commanderTalentsHelper = new Node("Talents").Add(
            new CommanderWindowTalentsHelper(slotSize: 124, showUpgradeArrow: true)
        );
        // One handler serves all the slots, since it reads the commander and the index from the
        // slot that was pressed.
        commanderTalentsHelper.TalentsList.ForEach(slot => slot.OnSelect(OnUserClickTalentSlot));
        // The button at the end of the row has two uses: ShowDetails labels it for skills or for
        // recruiting, and OnRecruitSkillsButtonPressed makes the same distinction by IsUnlocked.
        return Ui.Column(
            Theme.SmallGap,
            commanderRanksHelper = CommanderWindowRanksHelper.Create(isFull: true),
            commanderLevelHelper = Node.With<CommanderWindowLevelHelper>(),
            Ui.Row(
                Theme.Gap,
                commanderTalentsHelper,
                Theme.Icon("icon_info", 60).Hint("CommanderUpgradeTalentTooltipText"),
                Ui.Spacer(),
                recruitSkillsButton = Theme
                    .Button(out recruitSkillsButtonLabel, "SkillsText", OnRecruitSkillsButtonPressed)
                    .Width(290)
                    .Named("Recruit Or Skills")
                    .With(skillsNotificationBubble = Theme.Badge())
            )
        );
    }
}
