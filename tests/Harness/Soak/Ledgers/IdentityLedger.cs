/*
 * Writes the player's name, portrait, side and flag from the client's user and from the server's
 * profile, both through Of, so that keys and format cannot drift apart.
 */
using Zund.LocalServer.Accounts;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class IdentityLedger : Ledger
{
    public override Entries OfClient() =>
        Of(Client.User.Name, (int)Client.User.AvatarID, (int)Client.User.PlayerSide, Client.User.CountryCode);

    public override Entries OfServer(Player player) =>
        Of(player.Profile.Name, player.Profile.AvatarId, player.Profile.Side, player.Profile.CountryCode);

    /// <summary>
    /// One portrait goes by two ids. The older is written as its twin whichever side holds it, so
    /// the two ids count as equal.
    /// </summary>
    private static Entries Of(string name, int avatar, int side, string flag) =>
        new()
        {
            ["name"] = name,
            ["portrait"] = $"{(avatar == IdentityArea.OlderPortrait ? IdentityArea.OlderPortraitsTwin : avatar)}",
            ["side"] = $"{side}",
            ["flag"] = flag,
        };
}
