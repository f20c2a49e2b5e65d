namespace tovo.Heroes;

public sealed class CommanderSpecializationItem : View
{
    private Image icon = null!;
    private Label specName = null!;

    public void Setup(Commander.Specialization spec) =>
        (icon.SpriteName, specName.Term) = (CommanderArt.IconOf(spec), $"commanderSpec{spec}");

    protected override Node Build() =>
        Theme.Pill(icon = Theme.Icon(size: 52), specName = Theme.Strong().FontSize(28).OneLine()).MaxWidth(300);
}
