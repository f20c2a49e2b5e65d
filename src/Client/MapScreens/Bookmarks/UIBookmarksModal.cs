/*
 * Holds the state of the dialog that creates or edits a bookmark. SetBookmarkModal shows it and
 * stores the place, slot and old name; typing and choosing an icon then update that state, and
 * SaveBookmark hands it to the GameManager. Closing the dialog clears the names for the next use.
 */
namespace tovo.MapScreens;

/// <summary>Names a new bookmark, or changes an old one.</summary>
public sealed partial class UIBookmarksModal : View
{
    private const int ShortestName = 3;
    private const int LongestName = 12;

    private Bookmark.AvatarType avatarIndex;
    private int m_coordinates1D;
    private int m_slot;
    private string _oldName = "";

    /// <summary>Without markup. While nothing is typed, an edited bookmark keeps its name.</summary>
    private string NewName => Markup.Strip(nameInput.Text == "" ? _oldName : nameInput.Text).Trim();
    private static string Placeholder => Localization.Get("BookmarkModalInputPlaceholder");
    /// <summary>
    /// The length is taken after markup and outer spaces are gone, so " Al " counts as 2 and is
    /// refused. The placeholder's own text is refused as well.
    /// </summary>
    private bool canSubmit => NewName.Length >= ShortestName && NewName != Placeholder;

    public void SetBookmarkModal(Vector2 coordinates2D, string name, int avatarIndex, int slot, bool isEditMode)
    {
        // OnDisabled clears _oldName, so the name is stored only after any hiding that this call
        // does.
        UIModal.Instance.HideExistingAndShow(Node);
        (this.avatarIndex, m_slot, _oldName) = ((Bookmark.AvatarType)avatarIndex, slot, name);
        m_coordinates1D = KingdomsHandler.GetGridPositionAsInt(coordinates2D);
        modalTitle.Term = isEditMode ? "EditBookmarkPopupTitle" : "CreateBookmarkPopupTitle";
        coordinatesLabel.Text = Localization.Fact(
            "CreateBookmarkPopupLocation",
            KingdomsHandler.GetDisplayCoordinatesWithKingdomString(coordinates2D)
        );
        nameInput.Placeholder.Text = name == "" ? Placeholder : name;
    }

    public void OnValueChanged()
    {
        // Counts the raw text, not NewName: "Home" gives 8/12. An empty field gives 12/12, even if
        // an old name keeps the button enabled.
        charsLeftLabel.Text = Localization.Fact("CharsLeft", $"{LongestName - nameInput.Text.Length}/{LongestName}");
        statusIcon.SpriteName = canSubmit ? "mark_check" : "mark_x";
        confirmButton.Interactable = canSubmit;
    }

    public void SaveBookmark()
    {
        // Submitting the text field comes here without the button, so its disabled state alone
        // would not stop a bad name.
        if (canSubmit)
            GameManager.Instance.SaveBookmark(
                m_coordinates1D,
                (int)avatarIndex,
                NewName,
                m_slot,
                leave: UIModal.Instance.HideAll
            );
    }

    protected override void OnEnabled()
    {
        OnValueChanged();
        Choose(avatarIndex);
    }

    /// <summary>
    /// Text left in the field would take precedence over the name of the next bookmark to be
    /// edited.
    /// </summary>
    protected override void OnDisabled()
    {
        _oldName = "";
        nameInput.Text = "";
    }

    private void Choose(Bookmark.AvatarType avatar)
    {
        avatarIndex = avatar;
        foreach (var choice in avatars)
            choice.Mark(avatar);
    }
}
