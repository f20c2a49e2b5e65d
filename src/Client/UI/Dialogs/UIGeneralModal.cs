namespace tovo.UI;

/// <summary>The notice with a title, an optional subtitle and a message. Open it with <see cref="Inform"/>.</summary>
public sealed partial class UIGeneralModal : View
{
    private Label titleLabel = null!;
    private Label subTitleLabel = null!;
    private Label messageLabel = null!;

    /// <summary>Tells the player something in place of the open modals.</summary>
    public static void Inform(string title, string message, string subtitle = "") =>
        GameManager.Instance.ShowGeneralModal(title, subtitle, message, hideExisting: true);

    /// <inheritdoc cref="Inform"/>
    public static void InformTerms(string titleTerm, string messageTerm, string subtitleTerm = "") =>
        Inform(
            Localization.Get(titleTerm),
            Localization.Get(messageTerm),
            subtitleTerm == "" ? "" : Localization.Get(subtitleTerm)
        );

    /// <summary>Where a toast would be too little: <see cref="Server.Explain"/> as a notice.</summary>
    public static void InformOfRefusal(Response refusal)
    {
        if (!refusal.IsLost)
            InformTerms("ActionNotCompleted", refusal.ReasonTerm);
    }

    public void SetValues(string title, string description, string message)
    {
        (titleLabel.Text, subTitleLabel.Text, messageLabel.Text) = (title, description, message);
        subTitleLabel.SetActive(description.Length > 0);
    }

    protected override void OnDisabled() => SetValues("", "", "");

    private void Close() => UIModal.Instance.Hide(Node);
}
