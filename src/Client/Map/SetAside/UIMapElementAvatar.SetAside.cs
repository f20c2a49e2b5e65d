/*
 * Shows a city the way its commander's army is shown, or by avatar sprite when the commander id is
 * 0.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIMapElementAvatar
{
    public void SetupAsCity(uint commanderId, uint avatarId)
    {
        if (commanderId != 0)
            SetupAsArmy(commanderId);
        else
            avatarImage.SpriteName = User.FindAvatarSprite(avatarId, false);
        commanderGlow.SetActive(true);
    }
}
