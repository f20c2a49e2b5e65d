/*
 * Shows the level picker over the chosen kind and keeps the picked level in CurrentLevel, which
 * the search popup reads. Show sets the limit, texts and position before the bubble appears.
 * Hiding fades it and deactivates the node only when the fade is done, and scrolling the row hides
 * it, since its arrow would no longer point at the element.
 */
namespace tovo.UI;

/// <summary>The bubble over the chosen kind, in which the level is picked.</summary>
public sealed class UISearchMapSliderPopup(ScrollView scrollRect, Node searchButton) : ShowHideComponent
{
    private const float Width = 720;
    private const float minXScrollToHide = 0.05f;
    private const float arrowMaxXOffset = 300;
    private const float FadeSeconds = 0.08f;

    private Slider slider = null!;
    private Label sliderValueTxt = null!;
    private Label searchElementDescription = null!;
    private Node arrowRect = null!;
    private float lastScrollX;

    public int CurrentLevel { get; private set; } = 1;

    /// <param name="position">Of the element, on the screen.</param>
    public void Show(int maxValue, Vector2 position, string descriptionTextID)
    {
        // The starting point from which OnElementsScroll measures.
        lastScrollX = scrollRect.Progress;
        slider.Max = maxValue;
        // The level carries over from kind to kind, cut to the new limit: 20 for monsters becomes
        // 6 for food and 4 for a fort.
        slider.Value = Math.Min(slider.Value, maxValue);
        // Called directly, so that CurrentLevel and the label are right whether or not the slider
        // reports the assignment.
        OnSliderValueChanged(slider.Value);
        searchElementDescription.Term = descriptionTextID;
        PointAt(position);
        Show();
    }

    /// <summary>For when it shows next.</summary>
    public void ChooseLevel(int level) => (slider.Max, slider.Value) = (Math.Max(slider.Max, level), level);

    public void OnSliderValueChanged(float value)
    {
        CurrentLevel = (int)value;
        sliderValueTxt.Text = Utils.FormatLevel(CurrentLevel);
    }

    public void OnElementsScroll()
    {
        // The starting point moves only once the threshold is passed, so small scrolls in one
        // direction add up until the bubble hides.
        if (Math.Abs(scrollRect.Progress - lastScrollX) <= minXScrollToHide)
            return;
        lastScrollX = scrollRect.Progress;
        Hide();
    }

    protected override void OnAttached()
    {
        Node.With(
            Theme.Tooltip(
                searchElementDescription = Theme.Body().FontSize(30).Centered().Balanced(),
                sliderValueTxt = Theme.Heading().Centered(),
                Theme.Stepper(out slider, OnSliderValueChanged),
                searchButton
            ),
            arrowRect = Theme.Icon("search_pointer", 56).Anchor(Align.Bottom, 0, -42)
        );
        // PointAt relies on this width and centring: its offsets count from the middle of the row.
        Node.Width(Width).Align(Align.Center);
        (slider.Max, slider.Min) = (2, 1);
        scrollRect.Scrolled += OnElementsScroll;

        var panel = Node.GetOrAdd<Panel>();
        onEnabledState = ShowHideState.Hidden;
        onShow += () => Fade(panel, 1);
        // The node stays active until the fade ends, and the search popup's IShowSlider waits for
        // that.
        onHide += () => Fade(panel, 0).OnComplete(() => SetActive(false));
    }

    // It goes with the popup, so that the next opening need not wait for it to fade.
    protected override void OnDisabled() => SetActive(false);

    private Tween Fade(Panel panel, float alpha)
    {
        // A fade still running is stopped first, or the end of a fade-out could deactivate a
        // bubble that has just been shown again.
        Node.KillTweens();
        return panel.Fade(alpha, FadeSeconds);
    }

    private void PointAt(Vector2 position)
    {
        var row = Node.Parent!.Widget;
        // In a row 1000 wide the bubble has 140 of room on either side. An element 300 right of
        // the middle shifts the bubble by 140, and the arrow makes up the other 160. The row must
        // be at least as wide as the bubble, as Math.Clamp throws when its lower bound exceeds the
        // upper.
        var (x, room) = (row.ToLocal(position).X - row.Rect.Center.X, (row.Width - Width) / 2);
        var shift = Math.Clamp(x, -room, room);
        Node.Widget.Offset = new(shift, 0);
        arrowRect.Widget.Offset = arrowRect.Widget.Offset with
        {
            X = Math.Clamp(x - shift, -arrowMaxXOffset, arrowMaxXOffset),
        };
    }
}
