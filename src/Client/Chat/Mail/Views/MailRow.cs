namespace tovo.Chat;

/// <summary>The look that all rows of the mail window share: a picture, a subject, a line of the text, a sender and a date.</summary>
public abstract class MailRow : View
{
    private const float SubjectSize = 34;
    private const int LongestPreview = 120;

    private readonly Node _unreadMark = Theme.Icon("mail_seal", 48).Anchor(Align.TopLeft, 8, -6);

    public Label subject { get; } = Theme.Strong().Plain().Ellipsis().Shrink(0.75f);
    public Label body { get; } = Theme.Body().FontSize(30).Plain().Ellipsis();
    public Label sender { get; } = Theme.Caption().Tint(Palette.Oak).Bold().Plain().Ellipsis();
    public Label date { get; } = Theme.Caption().Tint(Palette.Ink).OneLine();
    public Node alphaHolder { get; private set; } = null!;

    public void SetUnreadState() => ShowState(isRead: false);

    public void SetReadState() => ShowState(isRead: true);

    /// <param name="beside">To the right of the subject.</param>
    /// <param name="control">At the row's end, where being read does not fade it.</param>
    protected Node Row(Node picture, Node? beside, Node? control) =>
        Theme
            .CardRow(
                alphaHolder = Ui.Row(
                        Theme.Gap,
                        picture,
                        Ui.Column(2, Ui.Row(8, subject.Grow(), beside), body, Ui.Row(8, sender.Grow(), date)).Grow()
                    )
                    .Grow(),
                control
            )
            .With(_unreadMark);

    protected void SetTexts(string subjectText, string bodyText, string timestamp)
    {
        subject.Text = subjectText;
        body.Text = PlayerText
            .WithoutTildes(bodyText)
            .UnicodeSafeSubstring(0, LongestPreview)
            .Replace("\n\n", " ")
            .Replace('\n', ' ');
        date.Text = Utils.FormatTimeToLocalFromString(timestamp);
    }

    private void ShowState(bool isRead)
    {
        var fonts = GameManager.Instance.uiFont;
        subject.Style = (isRead ? fonts.regularSerif : fonts.boldSerif) with
        {
            Size = SubjectSize,
            Markup = subject.Style.Markup,
        };
        alphaHolder.Opacity(isRead ? 0.6f : 1);
        _unreadMark.SetActive(!isRead);
    }
}
