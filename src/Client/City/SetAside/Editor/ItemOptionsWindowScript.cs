/*
 * Shows a row of ring buttons for the selected item and animates them in and out. Show replaces
 * whatever window is open, Build makes the buttons, OnCreated decides on the train button, and
 * OnStarted brings them in one by one. Close gives up the static instance at once but removes the
 * window only after the buttons have hidden. Removal goes through both the editor's store and the
 * city.
 */
namespace tovo.City;

/// <summary>The offline editor's buttons for the selected item. Only removing does anything yet.</summary>
public sealed class ItemOptionsWindowScript : WindowScript
{
    private RingButton[] _buttons = [];
    private RingButton _train = null!;

    /// <summary>Null from the moment that it starts to close.</summary>
    public static ItemOptionsWindowScript? instance { get; private set; }

    public static void Show(bool shown)
    {
        // An open window is closed even when a new one follows, because the train button is
        // decided only on creation and would not follow a new selection.
        UIManager.Instance.CloseWindow(instance);
        if (shown)
            UIManager.Instance.ShowWindow<ItemOptionsWindowScript>();
    }

    public override void Close()
    {
        if (instance == this)
            instance = null;
        // Stops a show that is still running, which would otherwise work against the hiding.
        StopAllRoutines();
        StartRoutine(HideAndClose());
    }

    protected override Node Build()
    {
        _buttons =
        [
            RingButton.Make("icon_info", "RingInfo", Ignore),
            RingButton.Make("arrow_up", "RingUpgrade", Ignore),
            _train = RingButton.Make("train_icon", "Train", Ignore),
            RingButton.Make("action_demolish", "RingDemolish", RemoveSelected, Tone.Red),
        ];
        return Ui.Row(48, [.. _buttons]).Anchor(Align.Bottom, 0, 420);

        static void Ignore() { }
    }

    protected override void OnCreated()
    {
        instance = this;
        // With no city or no selection the comparison is with null, so the button stays hidden.
        _train.SetActive(CityManager.instance?.selectedItem?.itemData.name == "Barrack");
    }

    protected override void OnStarted()
    {
        // False when Close came before the start; the buttons must not appear then.
        if (instance == this)
            StartRoutine(RingButton.OneByOne(Enumerable.Reverse(_buttons), "show"));
    }

    // The game's own buildings are the server's to remove.
    private static void RemoveSelected()
    {
        // Matches only when there is a city with a selected editor item, and names both for the
        // lines below.
        if (CityManager.instance is not { selectedItem: { IsEditorItem: true } view } city)
            return;
        DataBaseManager.instance?.RemoveItem(view);
        city.RemoveItem(view);
    }

    private IEnumerator HideAndClose()
    {
        // The base Close has to wait for the animation, as it ends the window that runs it.
        yield return RingButton.OneByOne(_buttons, "hide");
        base.Close();
    }
}
