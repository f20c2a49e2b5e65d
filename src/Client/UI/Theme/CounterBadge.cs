/*
 * Setting Count rewrites the label and shows or hides the whole badge. The label is made in
 * OnAttached, so Count can be set only after that.
 */
namespace tovo.UI;

/// <summary>The red number on a button's corner.</summary>
public sealed class CounterBadge : Component
{
    private const int Most = 99;

    public Label Label { get; private set; } = null!;

    /// <summary>The badge hides itself at zero.</summary>
    public int Count
    {
        get;
        set
        {
            field = value;
            // 99 is written as "99" and 100 as "99+", while Count still returns the full number.
            Label.Text = value > Most ? $"{Most}+" : $"{value}";
            SetActive(value > 0);
        }
    }

    protected override void OnAttached() =>
        this.Background("badge_red")
            .Pad(15, 0)
            .MinWidth(52)
            .Height(52)
            .IgnoresInput()
            .With(Label = Theme.Strong().FontSize(28).Tint(Color.White).OneLine());
}
