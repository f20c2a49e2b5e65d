/*
 * Builds the widgets of the details screen and stores those that change later in the fields of the
 * other parts. Build makes one container for each research state and puts all four in the dialog,
 * and setResearchState later shows the one that fits. The bonus panel lies over the dialog in the
 * same stack. Texts, icons and visibility are mostly left open here and filled by Set, so Build
 * must have run before Set is called.
 */
namespace tovo.Alliances;

public sealed partial class UIAllianceResearchDetailsView
{
    protected override Node Build()
    {
        // The arguments are all nodes, so a wrong order would compile and show the wrong
        // container. They must follow the record's parameters: active, locked, in progress,
        // complete.
        _stateContainers = new(Active(), Locked(), Running(), Complete());
        var box = Theme.DialogBox(
            _resourceTitle = Theme.Title(),
            Hide,
            Subject(),
            Gains(),
            _stateContainers.researchActive,
            _stateContainers.researchLocked,
            _stateContainers.researchInProgress,
            _stateContainers.researchMaxLevelReached
        );
        // Starts hidden and is given the dialog as its covered node, so opening it blanks the
        // dialog and closing it restores it. It comes second in the stack to lie over the box.
        _uiAllianceResearchBonuses = Node.With<UIAllianceResearchBonuses>().Hidden().Do(levels => levels.Covered = box);
        return Ui.Stack(box, _uiAllianceResearchBonuses);
    }

    /// <summary>
    /// Builds the note that floats over the progress bar after a donation. A null multiplier,
    /// passed when the donation was not critical, leaves out the gold text.
    /// </summary>
    private static Node Popup(string points, string? multiplier) =>
        Theme
            .Pill(
                Theme.Icon("research_icon", 64),
                Theme.Strong(text: points).FontSize(48).Tint(Palette.BrightGood),
                multiplier == null ? null : Theme.Strong(text: multiplier).FontSize(60).Tint(Palette.BrightGold)
            )
            .Pad(28, 6)
            .Anchor(Align.Center)
            .Named("Donated");

    /// <param name="topic">The start of its tooltip's two terms.</param>
    private static Node Reward(Button button, string icon, Label amount, string topic)
    {
        // Position and texts are looked up at the click, so the tooltip follows the current layout
        // and language. The topic IndividualLoyaltyPoints, for example, leads to
        // IndividualLoyaltyPointsTooltipTitle and IndividualLoyaltyPointsTooltipDescription.
        button.Clicked.Set(() =>
            Manager.uiScripts.UiTooltipModal.ShowI2LocText(
                button.Node.Position,
                Localization.Get($"{topic}TooltipTitle"),
                Localization.Get($"{topic}TooltipDescription")
            )
        );
        // Grow lets the cards share the width of their row.
        return button
            .With(Theme.Icon(icon, 68), amount.OneLine())
            .AlignChildren(Align.Center)
            .Pad(16, 12, 16, 20)
            .Background("frame_card")
            .Grow()
            .Named(topic);
    }

    /// <summary>
    /// Needs no fields, because nothing in it changes with the research.
    /// </summary>
    private static Node Complete() =>
        Theme.Well(
            Theme.Icon("icon_trophy", 150).Align(Align.Center),
            Theme.Heading("AllianceResearchComplete").Centered()
        );

    /// <summary>
    /// Icon, lock, level progress and description, which show in every state. The button for all
    /// levels reads AllianceResearch at the click, so it lists the research set last.
    /// </summary>
    private Node Subject() =>
        Ui.Row(
            28,
            Ui.Stack(
                    Theme.Icon("fx_glow", 280).Anchor(Align.Center),
                    _allianceResearchIcon = Theme.Icon(size: 190),
                    _resourceSpriteLocked = Theme.Icon("icon_lock", 96).Anchor(Align.TopRight, 8),
                    Theme.Pill(_resourceCurrentProgress = Theme.Strong().FontSize(30).OneLine()).Anchor(Align.Bottom)
                )
                .Size(220, 240),
            Ui.Column(
                    Theme.SmallGap,
                    _resourceDescription = Theme.Body(),
                    Theme
                        .Button(
                            "AllianceResearchAllLevels",
                            () => _uiAllianceResearchBonuses.PopulateList(AllianceResearch),
                            Tone.Blue
                        )
                        .Small()
                        .Align(Align.Left)
                )
                .Grow()
        );

    /// <summary>
    /// The row of levels has its own container because Set hides it for locked and completed
    /// research, while the bonus below it stays.
    /// </summary>
    private Node Gains() =>
        Theme.Slate(
            _levelInfoContainer = Ui.Row(
                    Theme.Gap,
                    _researchCurrentLevel = Theme.Heading(),
                    Theme.Icon("arrow_right", 48),
                    _researchNextLevel = Theme.Heading()
                )
                .AlignChildren(Align.Center),
            Ui.Row(Theme.Gap, _researchBonusName = Theme.Body().Grow(), _researchBonusValue = Theme.Strong().OneLine())
        );

    /// <summary>
    /// Holds both the donation panel and the start panel. setResearchDetails shows one of them,
    /// depending on CanStart. The popup layer is stacked last so that it covers the bar and its
    /// label, and it ignores input so that it takes no taps.
    /// </summary>
    private Node Active() =>
        Ui.Column(
            Theme.Gap,
            Ui.Row(
                Theme.SmallGap,
                Theme.Icon("research_icon", 64),
                Ui.Stack(
                        _progressBar = Theme.ProgressBar(Tone.Blue),
                        startResearchDetails.currentResearchProgressLabel,
                        _animationParent = Ui.Stack().Cover().IgnoresInput()
                    )
                    .Grow()
            ),
            Donations(startResearchDetails),
            startResearchDetails.researchRequirements.With(
                Theme.Section("AllianceResearchResourcesNeeded"),
                resourcesGrid = Ui.Row(Theme.SmallGap).AlignChildren(Align.Center),
                _warningMessageContainer = Theme.Well(
                    Ui.Row(
                        Theme.Gap,
                        Theme.Icon("error_icon", 64),
                        _warningMessageLabel = Theme.Strong().FontSize(32).Grow()
                    )
                ),
                StartResearchButton = Theme
                    .PriceButton(out _startResearchButtonLabel, "icon_clock", StartResearch, "AllianceResearchStart")
                    .MinWidth(400)
            ),
            recommendButton = Theme
                .Button(
                    Ui.Row(
                        8,
                        Theme.Icon("icon_star", 44),
                        Theme.ButtonText("AllianceResearchRecommendedResearchDescription")
                    ),
                    Recommend,
                    Tone.Blue
                )
                .Small()
                .Named("Recommend")
        );

    /// <summary>
    /// The reward labels and buttons are numbered differently: button 1 explains the research
    /// points of label 2, and button 2 the donor's loyalty points of label 1. Keep the pairs
    /// together when moving a card.
    /// </summary>
    private Node Donations(StartResearchDetails panel)
    {
        // Both buttons are made before the panel, because their fields must be set by the time
        // they are passed to the row of buttons.
        DonateCurrencyButton = Theme
            .GoldButton(out _donateCurrencyButtonLabel, OnDonateGold, "AllianceResearchDonate")
            .Named("DonateGold");
        // The icon given here is a first value, which UpdateDonateButtons replaces with that of
        // the level's resource.
        DonateResourcesButton = Theme
            .PriceButton(out _donateResourcesButtonLabel, "food_l", OnDonateResources, "AllianceResearchDonate")
            .With(donateResourcesNotification = UIDonationsNotification.Create())
            .Named("DonateResources");
        // Finds the icon as the first child beside the price label, so it depends on how
        // PriceButton arranges its content. If another child came first, Require would look for
        // the image on the wrong node.
        _donateResourcesButtonSprite = _donateResourcesButtonLabel.Node.Parent!.Children[0].Require<Image>();
        return panel.researchRewards.With(
            Theme.Section("AllianceResearchReceiveDonate"),
            Ui.Row(
                Theme.SmallGap,
                Reward(panel.rewardButton1, "research_icon", panel.reward2Label, "AllianceResearchPoints"),
                Reward(panel.rewardButton2, "alliance_points", panel.reward1Label, "IndividualLoyaltyPoints"),
                Reward(panel.rewardButton3, "icon_loyalty", panel.reward3Label, "AllianceLoyaltyPoints")
            ),
            // As high with its countdown as without, so that the buttons stay under a finger that taps on.
            Ui.Row(
                    Theme.Gap,
                    _nextChanceLabel = Theme.Body().FontSize(30).OneLine(),
                    Theme.Pill(_currentChanceLabel = Theme.Strong().FontSize(30).OneLine())
                )
                .AlignChildren(Align.Right)
                .Height(72),
            Theme.Buttons(DonateCurrencyButton, DonateResourcesButton)
        );
    }

    /// <summary>
    /// Set fills the label with the prerequisites that are still unmet.
    /// </summary>
    private Node Locked() => Theme.Well(_researchLockedLabel = Theme.Strong().Centered());

    /// <summary>
    /// The label is created with StartResearchDetails and placed here. ShowRunningTime rewrites it
    /// each second while the research runs.
    /// </summary>
    private Node Running() =>
        Theme.Well(
            Theme.Icon("icon_hourglass", 150).Align(Align.Center),
            startResearchDetails.researchTimeRemainingLabel.Centered()
        );
}
