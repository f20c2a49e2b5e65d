/*
 * Compares how the player's account is linked: the mail address, the two outside logins and the
 * number of invited friends. The client's side comes from AccountManager and the game, the
 * server's from its AccountBook and the stored invitations.
 */
using Zund.LocalServer.Accounts;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class AccountLedger : Ledger
{
    public override bool ChangesByLogIn => true;

    /// <summary>
    /// The address is trimmed and put in lower case, so stray spaces or capitals on the client do
    /// not count as a difference.
    /// </summary>
    public override Entries OfClient() =>
        new()
        {
            ["address"] = AccountManager.accountEmail.Trim().ToLowerInvariant(),
            ["Facebook link"] = $"{AccountManager.IsFbAuthentificated}",
            ["games identity"] = AccountManager.GooglePlayUserId,
            ["invited friends"] = $"{Client.FacebookInvitedTokens.Count}",
        };

    public override Entries OfServer(Player player)
    {
        // A missing login is written as empty text, since "0" stands in only for a missing key.
        var accounts = player.World.Get<AccountBook>();
        return new()
        {
            ["address"] = accounts.LoginIdOf(player.Id, AccountBook.Email) ?? "",
            ["Facebook link"] = $"{accounts.LoginIdOf(player.Id, AccountBook.Facebook) != null}",
            ["games identity"] = accounts.LoginIdOf(player.Id, AccountBook.GooglePlay) ?? "",
            ["invited friends"] = $"{player.Get<FriendsArea.Invitations>().Tokens.Count}",
        };
    }
}
