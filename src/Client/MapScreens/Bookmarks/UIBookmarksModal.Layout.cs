/*
 * Builds the bookmark dialog and wires its input. Typing leads to OnValueChanged, while submitting
 * the field and pressing the button both lead to SaveBookmark. The controls assigned here are
 * filled by SetBookmarkModal and OnEnabled.
 */
namespace tovo.MapScreens;

public sealed partial class UIBookmarksModal
{
    private TextField nameInput = null!;
    private Label charsLeftLabel = null!;
    private Label modalTitle = null!;
    private Label coordinatesLabel = null!;
    private Image statusIcon = null!;
    private Button confirmButton = null!;
    /// <summary>
    /// Empty until Build has run, so Choose can loop over it at any time.
    /// </summary>
    private UIBookmarkAvatar[] avatars = [];

    protected override Node Build()
    {
        avatars =
        [
            Choice(Bookmark.AvatarType.Favourite),
            Choice(Bookmark.AvatarType.Friend),
            Choice(Bookmark.AvatarType.Enemy),
        ];
        // The same limit is used for the count of characters left, so the two agree.
        nameInput = Theme.Field(limit: LongestName).Named("Name");
        nameInput.Placeholder.Plain();
        nameInput.Changed.Add(_ => OnValueChanged());
        nameInput.Submitted.Add(_ => SaveBookmark());
        return Theme.DialogBox(
            modalTitle = Theme.Title(),
            () => UIModal.Instance.Hide(Node),
            Theme.Well(Ui.Row(Theme.Gap, [.. avatars.Select(avatar => avatar.Node.Grow())]).Margin(top: 12)),
            TileWidgets.Place(coordinatesLabel = Theme.Strong()),
            Ui.Row(Theme.SmallGap, nameInput.Grow(), statusIcon = Theme.Icon()),
            charsLeftLabel = Theme.Caption(),
            confirmButton = Theme.Button("BookmarkSave", SaveBookmark)
        );
    }

    /// <summary>
    /// Choose is the callback, so a press on one icon marks the whole set again.
    /// </summary>
    private UIBookmarkAvatar Choice(Bookmark.AvatarType kind) =>
        new Node("Avatar").Add(new UIBookmarkAvatar(kind, Choose));
}
