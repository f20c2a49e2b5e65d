namespace tovo.Heroes;

/// <summary>The commander picker: a sorted list of entries, one of which is selected.</summary>
/// <param name="columns">0 for a single row that scrolls sideways.</param>
public sealed class CommanderPopup(int columns) : View
{
    private readonly List<CommanderPopupButton> instantiatedComandersList = [];
    private ScrollView commandersScrollRect = null!;

    public event Action<uint>? onItemSelected;

    /// <summary>Set before <see cref="Setup"/>, it chooses the entry; 0 keeps the place in the list.</summary>
    public uint SelectedCommanderId { get; set; }
    public int SelectedCommanderIndex { get; private set; }
    public bool SetupWithNotifications { get; set; }

    /// <summary>Lists the commanders anew, and reports the selected one.</summary>
    public void Setup(bool showOnlyRestingCommanders)
    {
        Clear();
        foreach (
            var commander in Game
                .Instance.CommandersHandler.commanders.Where(commander =>
                    !showOnlyRestingCommanders || commander.IsFree
                )
                .InPickerOrder()
        )
        {
            var entry = Node.With<CommanderPopupButton>($"Commander {commander.CommanderID}")
                .In(commandersScrollRect.Content);
            entry.notificationEnabled = SetupWithNotifications;
            entry.onUserSelectedCommander += OnItemSelected;
            entry.Setup(commander);
            instantiatedComandersList.Add(entry);
        }
        if (instantiatedComandersList.Count == 0)
            return;
        var index = SelectedCommanderId == 0 ? SelectedCommanderIndex : IndexOf(SelectedCommanderId);
        var selected = instantiatedComandersList[Math.Clamp(index, 0, instantiatedComandersList.Count - 1)];
        commandersScrollRect.CenterOn(selected.Node, animate: false);
        selected.OnClick();
    }

    /// <summary>Moves the selection, round the ends.</summary>
    public void ScrollThroughItems(int delta)
    {
        if (EntryAt(delta) is not { } entry)
            return;
        commandersScrollRect.CenterOn(entry.Node, animate: true);
        entry.OnClick();
    }

    /// <summary>-1 when that commander stands before the selected one, or nowhere; else 1.</summary>
    public int GetDirectionForItem(uint id) => IndexOf(id) < SelectedCommanderIndex ? -1 : 1;

    public Commander? GetNextItem(int direction) => EntryAt(direction)?.AttachedCommander;

    public void Clear()
    {
        instantiatedComandersList.Clear();
        commandersScrollRect.Content.DestroyChildren();
    }

    protected override Node Build() =>
        commandersScrollRect =
            columns == 0
                ? Ui.ScrollSideways(Ui.Row(Theme.SmallGap).Pad(14)).Height(CommanderPopupButton.Height + 28)
                : Ui.Scroll(Ui.Grid(columns, Theme.Gap).Pad(14));

    protected override void OnDisabled()
    {
        if (!GameManager.isShuttingDown)
            Clear();
    }

    private int IndexOf(uint id) =>
        instantiatedComandersList.FindIndex(entry => entry.AttachedCommander?.CommanderID == id);

    private CommanderPopupButton? EntryAt(int delta) =>
        instantiatedComandersList.Count is > 0 and var count
            ? instantiatedComandersList[((SelectedCommanderIndex + delta) % count + count) % count]
            : null;

    private void OnItemSelected(uint id)
    {
        (SelectedCommanderId, SelectedCommanderIndex) = (id, IndexOf(id));
        instantiatedComandersList.ForEach(entry => entry.SetAsSelected(entry.AttachedCommander?.CommanderID == id));
        onItemSelected?.Invoke(id);
    }
}
