/*
 * Wraps the shared AccountPage in a titled screen that Close dismisses.
 */
namespace tovo.Accounts;

[NamedScreen(Constants.ACCOUNT)]
public sealed class UnityUIAccount : SimpleTweenScreen
{
    protected override Node Build() => Theme.Screen("Accounts", Close, Node.With<AccountPage>().Grow());
}
