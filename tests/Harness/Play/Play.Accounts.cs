using Zund.LocalServer.Accounts;

namespace Zund.Harness;

// The ways through the account screens, each from the city.
public sealed partial class Play
{
    public Play OpenMore(string entry) => Tap("MoreButton").Tap(entry);

    public Play SecureAccount(string address, string password) =>
        OpenMore("MoreMenuAccount").Tap("SecureAccount").Register(address, password).Tap("Continue");

    public Play Register(string address, string password, string? retyped = null) =>
        Retype("SignInEmail", address)
            .Retype("SignInPassword", password)
            .Retype("SignInRetype", retyped ?? password)
            .Tap("RegisterButton");

    public Play SignIn(string address, string password) =>
        Retype("SignInEmail", address).Retype("SignInPassword", password).Tap("SignInButton").Wait(1);

    public Play LogOut() => OpenMore("MoreMenuAccount").Tap("Logout").Tap("Ok").ShouldShow("SignInTitle");

    public Play StartNewAccount() =>
        OpenMore("MoreMenuAccount")
            .Tap("SignInOtherAccount")
            .Tap("Ok")
            .Tap("StartNewAccount")
            .Tap("Ok")
            .LogIn()
            .DecideSideLater();

    /// <summary>Puts off the question that meets whoever knows the game already but has no side.</summary>
    public Play DecideSideLater() => UISelectPlayerSide.IsShowing ? Tap("SelectSideSkip").Wait(1) : this;

    /// <param name="service">"Facebook" or "Google".</param>
    /// <param name="identity">Whom to pick; none if the service does not ask.</param>
    public Play Connect(string service, string? identity = "Alex Marsh")
    {
        OpenMore("MoreMenuConnectivity").Tap("ConnectTo" + service).Tap("LinkAccountButton");
        return (identity == null ? this : Tap(identity)).Wait(1);
    }

    public Play Retype(string field, string text)
    {
        ShouldShow(field).Find<TextField>(field).Text = "";
        return Type(field, text);
    }

    /// <summary>Escape does not leave the sign-in overlay, and the random player knows no password.</summary>
    private void LeaveSignIn()
    {
        if (StandInView.IsOpen || QuitQuestion.IsAboveAll)
            Escape().Frames(3);
        // A dead form would lock a player out, so there is no way past it here either.
        var isLoading = GameManager.Instance.uiComponents.fullScreenPreloader.Node.Active;
        if (!StartSceneManager.Instance.IsAccountOverlayShowing || isLoading || !TakesTaps())
            return;
        var device = AccountBook.DeviceKey(PomeloManager.ClientId);
        Server.InWorld(world =>
        {
            var accounts = world.Get<AccountBook>();
            if (accounts.Devices[device] <= AccountBook.SignedOut)
                accounts.Devices[device] = world.HumanIds.First(id => !world.IsOnline(id));
            return true;
        });
        GameManager.Instance.InitGame();
    }
}
