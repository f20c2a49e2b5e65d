namespace tovo.UI;

/// <summary>The notice with a title, an optional subtitle and a message.</summary>
public sealed partial class UIGeneralModal : View
{
    private Label titleLabel = null!;
    private Label subTitleLabel = null!;
    private Label messageLabel = null!;

    public void SetValues(string title, string description, string message)
    {
        (titleLabel.Text, subTitleLabel.Text, messageLabel.Text) = (title, description, message);
        subTitleLabel.SetActive(description.Length > 0);
    }

    protected override void OnDisabled() => SetValues("", "", "");

    private void Close() => UIModal.Instance.Hide(Node);
}
