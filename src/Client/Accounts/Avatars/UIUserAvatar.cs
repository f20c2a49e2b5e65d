/*
 * Shows one portrait with a check mark or a lock, and on a tap either requests that avatar or
 * explains that it is locked. The owner sets the number and picture, then drives the two states
 * separately: selection changes the look alone, while the lock also decides what a tap does.
 */
namespace tovo.Accounts;

/// <summary>A tile of <see cref="UISelectUserAvatar"/>.</summary>
public sealed class UIUserAvatar : View
{
    private const float UnselectedAlpha = 0.7f;

    private Node selectSprite = null!;
    private Node lockedState = null!;

    public Image avatarSprite { get; private set; } = null!;
    public bool IsAvailable { get; private set; }
    public uint avatarID { get; set; } = 1;

    public void OnClick()
    {
        if (IsAvailable)
            GameManager.Instance.ChangeUserAvatar((int)avatarID);
        else
            UIGeneralModal.InformTerms("AvatarLockedPopupTitle", "AvatarLockedPopupText");
    }

    public void SetSelected() => Mark(isSelected: true);

    public void SetNotSelected() => Mark(isSelected: false);

    /// <summary>
    /// IsAvailable starts out false, so a tile answers taps with the locked message until its owner
    /// calls this with false.
    /// </summary>
    public void SetLockedState(bool locked) => (IsAvailable, lockedState.Active) = (!locked, locked);

    protected override Node Build()
    {
        var portrait = Theme.Portrait(out var picture, size: 184);
        avatarSprite = picture;
        return Theme.Pressable(
            Ui.Stack(
                portrait,
                selectSprite = Theme.Icon("mark_check", 76).Anchor(Align.BottomRight),
                lockedState = Theme.Icon("icon_lock", 76).Anchor(Align.BottomRight)
            ),
            OnClick
        );
    }

    /// <summary>
    /// An unselected tile is dimmed to 0.7 as well as losing its check mark.
    /// </summary>
    private void Mark(bool isSelected)
    {
        Node.Opacity(isSelected ? 1 : UnselectedAlpha);
        selectSprite.SetActive(isSelected);
    }
}
