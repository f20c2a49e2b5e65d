/*
 * Shows one blocked player with a button to unblock them. Set has to come before a click, since
 * UnblockUser passes on the userId stored there.
 */
namespace tovo.Chat;

public sealed class UIBlockedUser : View
{
    private Label userName = null!;

    public int userId { get; private set; }

    /// <summary>
    /// The parameters hide the members of the same names, hence "this".
    /// </summary>
    public void Set(string allianceAcronym, string userName, int userId) =>
        (this.userName.Text, this.userId) = (DisplayName.Join(allianceAcronym, userName), userId);

    public void UnblockUser() => GameManager.Instance.UnblockUser(userId);

    protected override Node Build() =>
        Theme.CardRow(
            Theme.Icon("more_blocked_users", 88),
            userName = Theme.Strong().Plain().Ellipsis().Grow(),
            Theme.Button("UnblockUser", UnblockUser, Tone.Blue).Small()
        );
}
