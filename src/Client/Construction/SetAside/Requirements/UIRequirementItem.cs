namespace tovo.UI;

/// <summary>A row of the requirements window: a requirement with its mark, or a reward.</summary>
public sealed class UIRequirementItem : View
{
    private const float timeToRefresh = 2;

    private Label label = null!;
    private Image icon = null!;
    private Image statusIcon = null!;
    private Button actionButton = null!;
    private Label _actionCaption = null!;

    public void ShowReward(string? iconName, string text) =>
        (icon.SpriteName, label.Text) = (iconName, $"[FFFFFF]{text}");

    /// <param name="shortcut">What a tap on the row does while the requirement is not met.</param>
    public void ShowRequirement(string? iconName, string text, bool isMet, Action? shortcut = null)
    {
        ShowReward(Sprites.TryGet(iconName, out _) ? iconName : "error_icon", text);
        statusIcon.SpriteName = isMet ? "mark_check" : "mark_x";
        statusIcon.SetActive(true);
        if (isMet)
            return;
        icon.Node.TweenScale(1.4f, timeToRefresh / 2).SetEase(Ease.Linear).SetLoops(-1, LoopType.Yoyo);
        if (shortcut != null)
            Node.OnClick(shortcut);
    }

    /// <summary>Puts a button in the mark's place.</summary>
    public void Offer(string term, Action action)
    {
        statusIcon.SetActive(false);
        _actionCaption.Term = term;
        actionButton.Clicked.Set(action);
        actionButton.SetActive(true);
    }

    protected override Node Build() =>
        Ui.Row(
                28,
                icon = Theme.Icon(size: 68),
                label = Theme.Outlined().FontSize(34).TextAlign(Align.Left).Grow(),
                statusIcon = Theme.Icon(size: 52).Hidden(),
                actionButton = Theme.Button(out _actionCaption, tone: Tone.Blue).Small().Hidden()
            )
            .Pad(10, 2);
}
