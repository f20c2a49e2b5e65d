namespace tovo.Heroes;

/// <summary>A talent part with a line under it, for a tooltip.</summary>
public sealed class CommanderEquipmentTooltipHelper : View
{
    private CommanderTalentHelper item = null!;
    private Label itemText = null!;

    public void Setup(Item talentItem, string text)
    {
        item.Setup(talentItem);
        itemText.Text = text;
    }

    protected override Node Build() =>
        Ui.Column(0, item = Node.With<CommanderTalentHelper>().Size(110), itemText = Theme.Strong().OneLine())
            .AlignChildren(Align.Center);
}
