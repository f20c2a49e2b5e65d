namespace tovo.Heroes;

public sealed class CommanderSpecializationHelper : View
{
    private Node _items = null!;

    public void Setup(Commander cmd)
    {
        _items.DestroyChildren();
        foreach (var specialization in cmd.staticData.Specializations)
            Node.With<CommanderSpecializationItem>().In(_items).Setup(specialization);
    }

    protected override Node Build() => _items = Ui.Column(8);
}
