/*
 * Draws one kind of map target as a framed picture with a name and reports taps on it through
 * OnClick. A tap on an element partly outside the scroll view first scrolls it in and raises the
 * event when the tween ends, so a listener can point at the element's final place.
 */
namespace tovo.UI;

/// <summary>One kind of thing to search for.</summary>
public sealed class UISearchMapElement(MapResourceType kind, string nameTerm, string picture) : View
{
    private const float autoScrollAnimTime = 0.1f;

    /// <summary>All eight fit beside the close button.</summary>
    private const float Side = 96;
    private const float LongestName = 128;

    private Image _frame = null!;

    /// <summary>Raised once the element is wholly in sight.</summary>
    public event Action<UISearchMapElement>? OnClick;

    public MapResourceType type => kind;
    public string descriptionLocalizeKey => $"SearchMapDescription{kind}";

    private ScrollView scrollRect => field ??= Node.GetInParents<ScrollView>()!;

    /// <summary>How far a box reaches out of another sideways; negative to the left.</summary>
    public static float Overhang(Rect box, Rect bounds) =>
        box.Min.X < bounds.Min.X ? box.Min.X - bounds.Min.X : Math.Max(0, box.Max.X - bounds.Max.X);

    public void OnClickElement()
    {
        // With bounds from 0 to 500, a box from -30 to 66 gives -30, one from 450 to 546 gives 46,
        // and one wholly inside gives 0.
        var hidden = Overhang(Node.Widget.RectIn(scrollRect.Node), scrollRect.Node.Widget.Rect);
        // Scroll positions are rounded to whole units below, so a remainder under one unit counts
        // as in sight and starts no tween.
        if (Math.Abs(hidden) < 1)
        {
            OnClick?.Invoke(this);
            return;
        }
        // The start is captured once, so the tween runs from a fixed point and ends exactly the
        // overhang further on.
        var from = scrollRect.Position.X;
        Tween
            .To(() => from, x => scrollRect.Position = new(MathF.Round(x), 0), from + hidden, autoScrollAnimTime)
            .SetEase(Ease.Linear)
            .OnComplete(() => OnClick?.Invoke(this));
    }

    public void Highlight(bool isChosen) => _frame.SpriteName = isChosen ? "slot_legendary" : "slot_plain";

    protected override Node Build() =>
        Theme
            .Pressable(
                Ui.Column(
                    4,
                    Ui.Stack(_frame = Ui.Image("slot_plain").Cover(), Theme.Icon(picture, 84))
                        .Size(Side)
                        .Align(Align.Center),
                    Theme.Outlined(nameTerm).FontSize(28).OneLine().Centered().MinWidth(Side).MaxWidth(LongestName)
                ),
                OnClickElement
            )
            .Named($"Find {kind}");
}
