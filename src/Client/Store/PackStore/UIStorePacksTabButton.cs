/*
 * Joins a tab's toggle to the mark drawn on it and to the strip it sits in. The store sets the
 * selection and visibility through StartAsActive and the mark through ToggleNotification, then
 * reads the mark back from the properties to sum it up.
 */
namespace tovo.Store;

/// <summary>A tab of the pack store, with its mark. A tap on it slides the strip to show its neighbours.</summary>
public sealed class UIStorePacksTabButton(Toggle toggle, ScrollView scrollView) : Component
{
    private const int TabsInSight = 4;
    private const int LeadingTabs = 3;

    private CounterBadge _bubble = null!;

    public bool HasNotification { get; private set; }
    public bool HasExclamation { get; private set; }
    public int NotificationCount { get; private set; }
    public bool IsSelected => toggle.IsOn;

    /// <summary>A number, else an exclamation mark, else nothing.</summary>
    public static string MarkText(int count, bool showExclamation) =>
        count > 0 ? $"{count}"
        : showExclamation ? "!"
        : "";

    public void StartAsActive(bool state, bool hide)
    {
        Set(state);
        SetActive(!hide);
    }

    public void Set(bool value) => toggle.IsOn = value;

    public void ToggleNotification(bool isVisible, int count, bool showExclamation)
    {
        (HasNotification, NotificationCount, HasExclamation) = (isVisible, count, showExclamation);
        _bubble.Hidden(!isVisible).Label.Text = isVisible ? MarkText(count, showExclamation) : "";
    }

    public int GetActiveButtons() => Node.Parent!.Children.Count(tab => tab.Active);

    protected override void OnAttached()
    {
        _bubble = Theme.Badge().Offset(-4, 10).In(Node);
        toggle.Clicked.Add(SlideStrip);
    }

    private void SlideStrip()
    {
        // Hidden tabs don't count here: with four or fewer showing, the strip stays put.
        if (GetActiveButtons() <= TabsInSight)
            return;
        var row = Node.Parent!;
        // The first three tabs scroll to the start. A later one whose centre lies 600 from the
        // row's left edge scrolls to 600 / 1.5 = 400.
        var x = Node.SiblingIndex < LeadingTabs ? 0 : Node.Widget.RectIn(row).Center.X - row.Widget.Rect.X;
        scrollView.ScrollTo(new Vector2(x / 1.5f, 0), animate: true);
    }
}
