/*
 * Shows one kind of bookmark as a pressable icon with a frame and a label. A press only reports
 * the kind through the callback; the look changes when the owner calls Mark, so the owner has to
 * mark all its icons to keep a single one highlighted.
 */
namespace tovo.MapScreens;

/// <summary>One of the kinds of icon to choose from.</summary>
public sealed class UIBookmarkAvatar(Bookmark.AvatarType index, Action<Bookmark.AvatarType> chosen) : View
{
    private const float Unchosen = 0.7f;

    private Image selectedSprite = null!;

    public void OnClick() => chosen(index);

    /// <summary>
    /// Needs selectedSprite, which Build assigns. Passing another icon's kind is how this one gets
    /// dimmed.
    /// </summary>
    public void Mark(Bookmark.AvatarType choice)
    {
        Node.Opacity(choice == index ? 1 : Unchosen);
        selectedSprite.SetActive(choice == index);
    }

    protected override Node Build() =>
        Theme
            .Pressable(
                Ui.Column(
                        8,
                        Ui.Stack(
                                Ui.Image(Bookmarking.FrameOf(index)),
                                Theme.Icon(Bookmarking.IconOf(index), 112),
                                selectedSprite = Ui.Image("frame_selected").Cover(-8)
                            )
                            .Size(160),
                        Theme.Strong($"BookmarkLabel{index}").OneLine().Centered()
                    )
                    .AlignChildren(Align.Center),
                OnClick
            )
            .Named($"{index}");
}
