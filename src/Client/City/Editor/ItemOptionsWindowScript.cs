/*
 * Shows a row of ring buttons for the selected item and animates them in and out. OnStarted
 * reveals the buttons, and a tap on one leads to Close, which plays the hiding animation before
 * the window really closes. The demolish button first takes the selected item out of the store and
 * the city.
 */
namespace tovo.City;

/// <summary>The offline editor's buttons for the selected item. Only removing does anything yet.</summary>
public sealed class ItemOptionsWindowScript : WindowScript
{
    private RingButton[] _buttons = [];
    private RingButton _train = null!;

    public static ItemOptionsWindowScript? instance { get; private set; }

    /// <summary>
    /// Returns at once; the window stays open until HideAndClose has finished.
    /// </summary>
    public override void Close() => StartRoutine(HideAndClose());

    protected override Node Build()
    {
        _buttons =
        [
            RingButton.Make("icon_info", "RingInfo", Close),
            RingButton.Make("arrow_up", "RingUpgrade", Close),
            _train = RingButton.Make("train_icon", "Train", Close),
            RingButton.Make("action_demolish", "RingDemolish", RemoveSelected, Tone.Red),
        ];
        return Ui.Row(48, [.. _buttons]).Anchor(Align.Bottom, 0, 420);
    }

    protected override void OnStarted()
    {
        instance = this;
        _train.SetActive(CityManager.instance?.selectedItem?.itemData.name == "Barrack");
        // Enumerable.Reverse leaves the array itself alone, so the buttons appear from last to
        // first and later hide from first to last.
        StartRoutine(RingButton.OneByOne(Enumerable.Reverse(_buttons), "show"));
    }

    private IEnumerator HideAndClose()
    {
        // Waits for the hiding to end, since base.Close would otherwise cut the animation short.
        yield return RingButton.OneByOne(_buttons, "hide");
        base.Close();
    }

    private void RemoveSelected()
    {
        if (CityManager.instance is { selectedItem: { } view } city)
        {
            // The store is told first, while the view is still in the city, and the selection is
            // cleared before the view goes, so that it never points at a removed item.
            DataBaseManager.instance?.RemoveItem(view);
            city.selectedItem = null;
            city.RemoveItem(view);
        }
        Close();
    }
}
