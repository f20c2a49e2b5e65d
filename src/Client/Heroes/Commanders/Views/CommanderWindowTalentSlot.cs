namespace tovo.Heroes;

/// <summary>One of a commander's talents: grey while locked, else with its level and an arrow when it can rise.</summary>
public sealed class CommanderWindowTalentSlot : CommanderTalentHelper
{
    private Label talentLevelLabel = null!;
    private Node upgardeArrow = null!;
    private bool enableLevelLabel = true;

    /// <summary>From 0. Unless it is set, it is the slot's place among its siblings.</summary>
    public int SlotIndex
    {
        get => field >= 0 ? field : field = Node.Parent!.Children.ToList().IndexOf(Node);
        private set;
    } = -1;

    public Commander? AttachedCommander { get; private set; }

    public static CommanderWindowTalentSlot Create(float size) =>
        Node.With<CommanderWindowTalentSlot>("Talent").Size(size);

    /// <summary>Makes the slot a button.</summary>
    public void OnSelect(Action<CommanderWindowTalentSlot> listener) => Theme.Pressable(Node, () => listener(this));

    public void Setup(Commander? cmd, bool showUpgradeArrow)
    {
        AttachedCommander = cmd;
        if (cmd?.staticData.Talents.ElementAtOrDefault(SlotIndex) is not { PartItem: { } part } talent)
            return;
        Setup(part);
        SetAsDisabled(!talent.IsUnlocked);
        talentLevelLabel.Text = $"{talent.CurrentLevel}";
        talentLevelLabel.Node.Parent!.SetActive(talent.IsUnlocked && enableLevelLabel);
        upgardeArrow.SetActive(showUpgradeArrow && talent.CanUpgrade);
    }

    public void SetupForSlotIndex(Commander? cmd, int index, bool showLevel)
    {
        (enableLevelLabel, SlotIndex) = (showLevel, index);
        Setup(cmd, showUpgradeArrow: false);
    }

    protected override Node Build() =>
        Ui.Stack(
            base.Build(),
            Ui.Stack(talentLevelLabel = Theme.Outlined().FontSize(28).OneLine().Margin(bottom: 6))
                .Background("button_round_blue")
                .BlocksInput(false)
                .Size(50)
                .Anchor(Align.BottomRight, 8, -6),
            upgardeArrow = Theme.Icon("arrow_up", 56).Anchor(Align.TopRight, 12, 10).Named("Can Upgrade")
        );
}
