/*
 * A toast of a title and a text, either hidden when empty; UINotification fills it through Set
 * before it queues it.
 */
namespace tovo.UI;

public sealed partial class UINotificationItem : View
{
    private const string Advisor = "advisor_circle";

    private Label title = null!;
    private Label description = null!;
    private Image icon = null!;

    public void Set(string notificationTitle, string notificationDescription, string iconName)
    {
        (title.Text, description.Text) = (notificationTitle, notificationDescription);
        title.SetActive(notificationTitle.Length > 0);
        description.SetActive(notificationDescription.Length > 0);
        // The advisor's sprite name starts with the number of the player's side, or of None
        // without a user.
        icon.SpriteName =
            iconName == Advisor ? $"{(int)(Game.Instance.User?.PlayerSide ?? PlayerSide.None)}_{Advisor}" : iconName;
        icon.Node.GetOrAdd<ArabicHelper>();
    }

    /// <summary>
    /// Only fades: the queue still waits out the toast's time and destroys it.
    /// </summary>
    public void OnClick() => Node.Fade(0, 0.2f);
}
