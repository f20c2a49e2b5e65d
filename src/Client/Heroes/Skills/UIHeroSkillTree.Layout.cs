/*
 * Builds the page of the tree and fills the parts that depend on whose skills are shown. Build
 * makes one card for each entry of SkillTreeLayout.Tops, but leaves the branch container empty,
 * since the requirements come from the leader. DrawBranches fills it when the tree is enabled, and
 * ShowLeader then sets the portrait, title and note.
 */
namespace tovo.Heroes;

public sealed partial class UIHeroSkillTree
{
    private Label _title = null!;
    private Label _commanderNote = null!;
    private Image _portrait = null!;
    /// <summary>
    /// The pairs that are drawn now, kept so that a leader with the same requirements costs no
    /// rebuild.
    /// </summary>
    private List<(int From, int To)> _drawnBranches = [];

    protected override Node Build() =>
        Ui.Stack(
            Theme.DarkPage(
                Theme.Header(_title = Theme.Title(), UIWindow.GoBack),
                Ui.Row(Theme.Gap, Theme.Section("SkillBranchRealm").Grow(), Theme.Section("SkillBranchWar").Grow()),
                _commanderNote = Theme.Caption("CommanderHomeSkillsNote").Centered(),
                scrollView = Ui.Scroll(
                        Ui.Stack(
                                treeBranchContainer = new Node("Branches"),
                                container = new Node("Skills").With(Items())
                            )
                            .Height(SkillTreeLayout.Height)
                    )
                    .WithScrollBar(),
                Theme.Footer(
                    Theme.Portrait(out _portrait, size: 110),
                    skillPointsLeftLabel = Theme.Strong().Grow(),
                    resetSkillsButton = Theme.Button("ResetSkills", ResetSkillPoints, Tone.Red)
                )
            ),
            skillDetailedView = new Node("Skill Details").Hidden().Add(new UIHeroSkillDetailView(this))
        );

    /// <summary>
    /// The layout's Y is negated for the anchor: a top at 200 is placed at -200.
    /// </summary>
    private IEnumerable<UIHeroSkillItem> Items() =>
        SkillTreeLayout.Tops.Select(spot =>
            new Node($"{(HeroSkillTypes.Type)spot.Key}")
                .Add(new UIHeroSkillItem(this, (HeroSkillTypes.Type)spot.Key))
                .Anchor(Align.Top, spot.Value.X, -spot.Value.Y)
        );

    private void ShowLeader()
    {
        // Null when the leader is the lord, which hides the note and picks a title by panel.
        var commander = Sheet.Leader as Commander;
        _commanderNote.SetActive(commander != null);
        // A commander whose image is not among the sprites gets the lord's portrait instead.
        _portrait.SpriteName =
            commander != null && Sprites.TryGet(commander.SmallImagePath, out _)
                ? commander.SmallImagePath
                : LordArt.PortraitOf(Game.Instance.User.AvatarID);
        _title.Text =
            commander?.Name
            ?? Localization.Get(
                isPreset ? "PresetSkillsTitle"
                : panelType == GameType.MainGame ? "LordSkillsTitle"
                : "ArenaLordSkillsTitle"
            );
    }

    // The requirements are the server's, and each commander may have his own.
    private void DrawBranches()
    {
        // A requirement without a place in the layout is left out, because a branch looks up both
        // of its ends in Tops.
        List<(int From, int To)> branches =
        [
            .. from skill in SkillTreeLayout.Tops.Keys
            from required in Sheet.Leader.GetSkillUnlockedBy(skill).Keys
            where SkillTreeLayout.Tops.ContainsKey(required)
            select (required, skill),
        ];
        // The order counts too: the same pairs in another order are drawn again, which does no
        // more than repeat the work.
        if (branches.SequenceEqual(_drawnBranches))
            return;
        _drawnBranches = branches;
        treeBranchContainer.DestroyChildren();
        foreach (var (from, to) in branches)
            new Node($"Branch {from}-{to}").Add(new UIHeroSkillsTreeBranch(this, from, to)).In(treeBranchContainer);
    }
}
