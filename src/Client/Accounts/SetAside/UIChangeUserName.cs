/*
 * Lets the player type a new name, counts the characters left and marks the server's answer.
 * SubmitName sends the name through GameManager.SetUserName, whose outcome comes back through the
 * UpdateUserName event to ShowAnswer. Any edit hides the mark again, since it belongs to the name
 * that was sent before.
 */
namespace tovo.Accounts;

/// <summary>The oldest way to rename: the name alone is sent, and a mark tells the answer.</summary>
public sealed class UIChangeUserName : View
{
    private TextField inputFieldLabel = null!;
    private Image showNameIsAcceptedSprite = null!;
    private Label charsLeftLabel = null!;

    public void SubmitName() => GameManager.Instance.SetUserName(inputFieldLabel.Text.Trim());

    /// <summary>
    /// The count uses the raw text, spaces at the ends included: if LongestName were 15, "Anna"
    /// would leave 11.
    /// </summary>
    public void OnValueChanged()
    {
        showNameIsAcceptedSprite.SetActive(false);
        var left = RenameOffer.LongestName - inputFieldLabel.Text.Length;
        charsLeftLabel.Text = Localization.Fact("CharsLeft", left);
    }

    protected override Node Build() =>
        Theme.Card(
            Ui.Row(
                Theme.Gap,
                Theme.Icon("playerRenameItem", 110),
                inputFieldLabel = Theme.Field().Grow().Named("Type Label"),
                showNameIsAcceptedSprite = Theme.Icon().Named("Show Name Accepted Sprite")
            ),
            charsLeftLabel = Theme.Caption().TextAlign(Align.Right).Named("4. Chars Left Label"),
            Theme.Button("Change", SubmitName)
        );

    protected override void OnCreated() => inputFieldLabel.Changed.Add(_ => OnValueChanged());

    protected override void OnEnabled()
    {
        inputFieldLabel.Text = Game.Instance.User.Name;
        // Called directly so that the count and the mark are right for the current name as soon as
        // the form opens.
        OnValueChanged();
        // The subscription lasts only while the form is enabled.
        WhileEnabled(GameManager.UpdateUserName.Subscribe(ShowAnswer));
    }

    protected override void OnDisabled() => showNameIsAcceptedSprite.SetActive(false);

    private void ShowAnswer(bool success)
    {
        showNameIsAcceptedSprite.SpriteName = success ? "mark_check" : "mark_x";
        showNameIsAcceptedSprite.SetActive(true);
    }
}
