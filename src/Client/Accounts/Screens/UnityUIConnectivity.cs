/*
 * Wraps the shared ConnectivityPage in a titled screen that Close dismisses.
 */
namespace tovo.Accounts;

[NamedScreen(Constants.CONNECTIVITY)]
public sealed class UnityUIConnectivity : SimpleTweenScreen
{
    protected override Node Build() => Theme.Screen("ConnectivityMenu", Close, Node.With<ConnectivityPage>().Grow());
}
