/*
 * Ties a player's account to an outside identity in two stages. Connect looks the identity up,
 * leaves the token check to an Aside and finishes in a second step that looks again, because the
 * link may have changed meanwhile. A new identity is linked at once if the player has none of that
 * service; otherwise a Choice is stored on the player. Choose settles that Choice by moving the
 * identity and pointing the session's device at the chosen account, which the next log-in from
 * that device finds.
 */
using static Zund.LocalServer.Accounts.AccountBook;

namespace Zund.LocalServer.Accounts;

/// <summary>
/// Links an account to an identity of the social network or the games service. There is no service to ask, so an
/// identity's first token is trusted, and must be shown again from then on.
/// </summary>
public sealed class LinkArea : Area
{
    /// <summary>The identity of a link that ended in a question, under its service: the answer does not name it.</summary>
    public sealed class Choice
    {
        public string LoginId { get; set; } = "";

        /// <summary>Its player is 0 if the identity has no account yet.</summary>
        public Login Login { get; set; } = null!;
    }

    private const string ThisDevice = "mobile";
    private const int LongestId = 128;

    public override void Register(Registry on)
    {
        on.Route(
            "city.facebookHandler.connect",
            request =>
                Connect(
                    request,
                    Facebook,
                    request.Text("facebookUserId", LongestId),
                    request.OptionalText("facebookAccessToken") ?? request.Text("facebookAuthToken")
                )
        );
        on.Route(
            "city.googlePlayHandler.connect",
            request =>
                Connect(
                    request,
                    GooglePlay,
                    request.Text("googlePlayUserId", LongestId),
                    request.Text("googlePlayAccessToken")
                )
        );
        // This request names no side, so the service itself is passed as the answer: it stands for
        // the identity's account, not for this device's.
        on.Route("city.googlePlayHandler.switchAccount", request => Choose(request, GooglePlay, GooglePlay));
        foreach (var service in (string[])[Facebook, GooglePlay])
        {
            on.Route(
                $"city.{service}Handler.selectAccount",
                request => Choose(request, service, request.Text("account"))
            );
            on.Route(
                $"city.{service}Handler.disconnect",
                request => request.World.Get<AccountBook>().Unlink(request.PlayerId, service)
            );
        }
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        var accounts = player.World.Peek<AccountBook>();
        state.Merge(
            new
            {
                fbUserId = accounts?.LoginIdOf(player.Id, Facebook),
                gpUserId = accounts?.LoginIdOf(player.Id, GooglePlay),
            }
        );
    }

    private static object Connect(Request request, string service, string loginId, string token)
    {
        Require(loginId != "" && token != "");
        SigningIn.RequireLeisure(request);
        var known = request.World.Get<AccountBook>().Find(service, loginId);
        return new Aside(() =>
        {
            // An identity new to the book gets a login made from this token, with player 0; a
            // known one has to accept the token. A null is refused only in the step that follows.
            var login =
                known == null ? Login.For(0, token)
                : known.Accepts(token) ? known
                : null;
            return next => Connect(next, service, loginId, known, login ?? throw Refuse(InvalidRequest));
        });
    }

    private static JsonObject Connect(Request request, string service, string loginId, Login? known, Login login)
    {
        var (accounts, player) = (request.World.Get<AccountBook>(), request.Player);
        var owned = accounts.Find(service, loginId);
        // An identity that was free must still be free, and a known one must still have the login
        // that was checked.
        Require(known == null ? owned == null : known.Is(owned));
        // A new attempt voids the question left by an earlier one, so Choose cannot settle an
        // outdated identity.
        player.Remove<Choice>(service);
        if (known?.PlayerId == player.Id)
            return [];
        if (known == null && accounts.LoginIdOf(player.Id, service) == null)
        {
            accounts.Link(service, loginId, login with { PlayerId = player.Id });
            return [];
        }

        // Only the games service's screens can offer a second identity a new kingdom.
        Require(known != null || service == GooglePlay);
        var choice = player.Get<Choice>(service);
        (choice.LoginId, choice.Login) = (loginId, login);
        // An identity without an account has no owner to describe. The answer is empty, but the
        // stored Choice still lets Choose found an account.
        if (known == null)
            return [];
        var owner = request.World.Summary(known.PlayerId);
        return new()
        {
            [service] = Wire.ToJson(
                new
                {
                    owner.Name,
                    owner.Power,
                    k = owner.Castle.KingdomId,
                }
            ),
        };
    }

    private static void Choose(Request request, string service, string account)
    {
        var (accounts, player) = (request.World.Get<AccountBook>(), request.Player);
        var choice = player.Find<Choice>(service) ?? throw Refuse(InvalidRequest);
        Require(account == ThisDevice || account == service);
        // The identity may have changed hands since the question.
        Require((accounts.Find(service, choice.LoginId)?.PlayerId ?? 0) == choice.Login.PlayerId);
        player.Remove<Choice>(service);

        // Say player 5 was asked about an identity of player 9: "mobile" gives 5, the service's
        // name gives 9. Had the identity no player, the service's name would found a new account.
        var chosen =
            account == ThisDevice ? player.Id
            : choice.Login.PlayerId != 0 ? choice.Login.PlayerId
            : LogInArea.Found(request);
        // The chosen account may hold another identity of this service, which must go before the
        // new link is written, or it would have two.
        accounts.Unlink(chosen, service);
        accounts.Logins[KeyOf(service, choice.LoginId)] = choice.Login with { PlayerId = chosen };
        accounts.Devices[request.Session.Device] = chosen;
    }
}
