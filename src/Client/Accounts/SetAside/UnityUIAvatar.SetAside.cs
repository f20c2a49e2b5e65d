/*
 * Finds an avatar's sprite by its id, and adds any click action to the existing onSelect handlers.
 */
namespace tovo.Accounts;

// What nothing calls now.
public sealed partial class UnityUIAvatar
{
    public void SetAvatarImage(uint id, Action? onClick)
    {
        SetAvatarImage(id, Sprites.Get(User.GetAvatarSpriteNameFromID(id, withPrefix: true)));
        if (onClick != null)
            onSelect += _ => onClick();
    }
}
