using static Zund.LocalServer.Accounts.AccountBook;

namespace Zund.LocalServer.Accounts;

/// <summary>Opens an account by an address and password, or by a service's id and token.</summary>
internal static class SigningIn
{
    private static readonly Allowance Tries = new("sign-in", AtOnce: 10, TimeSpan.FromSeconds(10));

    /// <param name="admit">Is given the player, or null if there is none for what was sent.</param>
    public static object Begin(Request request, string loginType, Func<Request, int?, object> admit)
    {
        var isEmail = loginType == Email;
        var loginId = isEmail ? request.Text("email").Trim() : request.Text("loginId");
        var secret = isEmail
            ? request.Text("password")
            : request.OptionalText("accessToken") ?? request.Text("authToken");
        if (
            request.World.Get<AccountBook>().Find(loginType, loginId) is not { } login
            || !MayTry(request, login.PlayerId)
        )
            return admit(request, null);

        var replacement = isEmail ? EmailArea.ReplacementOf(request.World, login.PlayerId) : null;
        return new Aside(() =>
        {
            var proven = login.Accepts(secret) ? login : null;
            proven ??= replacement?.Accepts(secret) == true ? replacement : null;
            return next => admit(next, proven == null ? null : Complete(next.World, loginType, loginId, login, proven));
        });
    }

    /// <summary>Refuses one who proves his identity again and again, which keeps a core busy.</summary>
    public static void RequireLeisure(Request request) => request.World.Spend(Tries, request.PlayerId);

    private static int? Complete(World world, string loginType, string loginId, Login login, Login proven)
    {
        var accounts = world.Get<AccountBook>();
        // It may have been replaced while the secret was checked.
        if (!login.Is(accounts.Find(loginType, loginId)))
            return null;
        accounts.Link(loginType, loginId, proven);
        if (loginType == Email)
            EmailArea.EndReset(world.GetPlayer(login.PlayerId));
        return login.PlayerId;
    }

    // A stranger's guesses must not keep the owner out, so a device that has been in the account counts apart.
    private static bool MayTry(Request request, int playerId)
    {
        var device = LogInArea.DeviceOf(request);
        var isKnown = request.World.Get<AccountBook>().Knows(device, playerId);
        return request.World.TrySpend(Tries, request.Session)
            && request.World.TrySpend(Tries, (playerId, isKnown ? device : ""));
    }
}
