/*
 * Shows one portrait with a frame and check mark that its owner turns on and off. A tap changes
 * nothing here: it only raises onSelect with the tile itself, and the subscriber decides what
 * follows and which tile is framed.
 */
namespace tovo.Accounts;

/// <summary>One portrait to choose.</summary>
public sealed partial class UnityUIAvatar : View
{
    private Node selectedFrame = null!;
    private Node selectedCheckMark = null!;
    private Image avatarImage = null!;

    public event Action<UnityUIAvatar>? onSelect;

    public uint AvatarID { get; private set; }

    public void OnClick() => onSelect?.Invoke(this);

    public void ShowFrame() => selectedFrame.Active = selectedCheckMark.Active = true;

    public void RemoveFrame() => selectedFrame.Active = selectedCheckMark.Active = false;

    /// <summary>
    /// The number and the picture are set together, because subscribers read AvatarID to learn
    /// which portrait was tapped.
    /// </summary>
    public void SetAvatarImage(uint id, Sprite? sprite) => (AvatarID, avatarImage.Sprite) = (id, sprite);

    protected override Node Build() =>
        Theme.Pressable(
            Ui.Stack(
                    selectedFrame = Ui.Image("frame_selected").Cover(),
                    Theme.Portrait(out avatarImage, size: 200),
                    selectedCheckMark = Theme.Icon("mark_check", 76).Anchor(Align.BottomRight, -4, 4)
                )
                .Height(226),
            OnClick
        );
}
