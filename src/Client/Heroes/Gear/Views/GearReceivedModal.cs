/*
 * Fills a scrolling list with the items that a subclass passes to Show and then opens itself as a
 * modal, which Close hides again.
 */
namespace tovo.Heroes;

/// <summary>Lists what a chest of equipment or supplies held.</summary>
public abstract class GearReceivedModal(string titleTerm, string descriptionTerm) : View
{
    private ScrollView scrollView = null!;

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title(titleTerm),
            Close,
            Ui.Stack(Theme.Rays(360), Theme.Icon("chest_open", 220)).Height(230),
            Theme.Body(descriptionTerm).Centered(),
            scrollView = Theme.List(),
            Theme.Button("Ok", Close)
        );

    protected void Show(IEnumerable<(string Name, int Amount, string Icon, string Frame)> items)
    {
        // The list outlives a showing, so without this the rows of the previous chest would stay
        // above the new ones.
        Utils.ClearChildren(scrollView.Content);
        foreach (var (name, amount, icon, frame) in items)
            Node.With<UIDisplayAmountItem>()
                .In(scrollView.Content)
                .SetItem(name, Utils.FormatCount(amount), icon, frame);
        scrollView.ScrollToStart();
        UIModal.Instance.Show(Node);
    }

    private void Close() => UIModal.Instance.Hide(Node);
}
