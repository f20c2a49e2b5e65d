/*
 * Tests the changes a player makes to his own profile: name, side, avatar, country and
 * notification choices. xUnit builds a new instance for each test, so each has its own game, and a
 * refusal is checked by reading the profile afterwards.
 */
using Zund.LocalServer.Accounts;

namespace Zund.LocalServer.Tests;

public sealed class IdentityTests : IDisposable
{
    private const string City = "city.cityHandler.";

    private readonly TestGame _game = new();

    /// <summary>
    /// Fetched anew at each use, so an assertion sees the state after the last request.
    /// </summary>
    private Profile Profile => _game.With(player => player.Profile);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Only_the_given_name_is_replaced_for_nothing_and_only_by_a_free_one()
    {
        // Among the faults are a name of 2 characters, one of 13, markup, a double space and a
        // line break. These refusals must not use up the free change, which the next request
        // needs.
        foreach (
            var name in (string[])["ab", "Thirteen Char", "<RVN>Al", "[b]Ada", "A  da", "A\nda", "aldric", "Heir1003"]
        )
            Assert.StartsWith("ServerName", _game.Refused(City + "changePlayerName", new { name }));
        // The outer spaces are cut off, and this spends the free change.
        _game.Ask(City + "changePlayerName", new { name = " Åsa 2 " });
        Assert.Equal("ServerRenameNeedsItem", _game.Refused(City + "changePlayerName", new { name = "Ada" }));
        Assert.Equal("Åsa 2", Profile.Name);
    }

    [Fact]
    public void A_side_is_chosen_once()
    {
        // A side out of range is refused without using up the choice.
        _game.Refused(City + "setSide", new { side = 3 });
        _game.Ask(City + "setSide", new { side = 2 });
        Assert.Equal("ServerSideChosen", _game.Refused(City + "setSide", new { side = 1 }));
        Assert.Equal(2, Profile.Side);
    }

    [Fact]
    public void What_is_malformed_changes_nothing()
    {
        foreach (var avatarId in (int[])[1, 113, 202])
            _game.Refused(City + "changePlayerAvatar", new { avatarId });
        foreach (var code in (string[])["", "de", "DEU", "gold_big"])
            _game.Refused(City + "setCountryCode", new { code });
        // The entry for "8" is sound, so an empty result shows that one bad entry rejects the
        // whole request.
        foreach (var (kind, choice) in ((string, string)[])[("x", "on"), ("100", "on"), ("9", "loud")])
            _game.Refused(
                City + "changePushNotificationSettings",
                new { pushNotificationSettings = new Dictionary<string, string> { ["8"] = "off", [kind] = choice } }
            );
        Assert.Equal((101, ""), (Profile.AvatarId, Profile.CountryCode));
        Assert.Empty(_game.With(player => player.Get<NotificationsArea.NotificationChoices>().ByKind));
    }
}
