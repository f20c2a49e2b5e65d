namespace tovo.Heroes;

/// <summary>The row of a commander's talents.</summary>
public sealed class CommanderWindowTalentsHelper(float slotSize, bool showUpgradeArrow) : View
{
    public List<CommanderWindowTalentSlot> TalentsList { get; } =
    [
        .. Enumerable
            .Range(1, Commander.MAX_TALENT_SLOTS)
            .Select(slot => CommanderWindowTalentSlot.Create(slotSize).Named($"Talent {slot}")),
    ];

    public void Setup(Commander cmd) => TalentsList.ForEach(slot => slot.Setup(cmd, showUpgradeArrow));

    protected override Node Build() => Ui.Row(16, [.. TalentsList.Select(slot => slot.Node)]);
}
