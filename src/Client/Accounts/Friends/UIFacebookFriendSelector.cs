namespace tovo.Accounts;

/// <summary>A friend in the invite window, with a tick box.</summary>
public sealed class UIFacebookFriendSelector(FBUser friend, Action<FBUser, bool> selected) : View
{
    private Image friendAvatar = null!;
    private Toggle toggle = null!;

    public FBUser currentUser => friend;

    public bool IsSelected
    {
        get => toggle.IsOn;
        set => toggle.IsOn = value;
    }

    public void ToggleSelectFriend() => selected(friend, toggle.IsOn);

    protected override Node Build() =>
        Theme
            .CardRow(
                Theme.Portrait(out friendAvatar, "icon_player", 104),
                Theme.Strong(text: friend.UserName).FontSize(30).Plain().Ellipsis(2).Grow(),
                toggle = Theme.Checkbox(onChanged: _ => ToggleSelectFriend())
            )
            .OnTap(() => IsSelected = !IsSelected);

    protected override void OnStarted()
    {
        // Hosted by the game manager, because a search may hide the row meanwhile.
        if (!friend.UserPictureIsSilhouette)
            GameManager.Instance.LoadPictureURL(friend.UserPictureURL, picture => friendAvatar.Sprite = picture);
    }
}
