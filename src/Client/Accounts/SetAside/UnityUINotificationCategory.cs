namespace tovo.Accounts;

/// <summary>A heading that folds away the rows added under it.</summary>
public sealed class UnityUINotificationCategory : View
{
    private Label title = null!;

    public Node Rows { get; } = Ui.Column(Theme.SmallGap);

    public void SetTitle(string text) => title.Text = text;

    public void OpenAndCollapseSubOptions() => Rows.SetActive(!Rows.Active);

    protected override Node Build() =>
        Ui.Column(Theme.SmallGap, Theme.Section(title = Theme.Heading()).OnClick(OpenAndCollapseSubOptions), Rows);
}
