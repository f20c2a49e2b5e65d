/*
 * Lets players change their portrait, name, side and flag, through routes and through the effects
 * of items. Each handler checks the request first and then writes to the player's Profile, so a
 * refused request leaves it as it was. The name and the side can be set by route only while they
 * are still as given or unchosen; after that, the item effects change them.
 */
using System.Text.RegularExpressions;
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Accounts;

/// <summary>What a player chooses to be known by: portrait, name, side and flag.</summary>
public sealed partial class IdentityArea : Area
{
    /// <summary>The older picker's number for a portrait. The client reads no number that low from us.</summary>
    public const int OlderPortrait = 100;
    public const int OlderPortraitsTwin = 106;

    private const int LastNorthernPortrait = 112;
    private const int SouthernPortrait = 201;
    private const int North = 1;
    private const int South = 2;

    /// <summary>The request's "code": a country, or one of the flags that belong to none.</summary>
    public static string FlagOf(Fields request)
    {
        // The code is returned exactly as sent, so "de" is refused and not turned into "DE".
        var code = request.Text("code");
        Require(FlagForm().IsMatch(code));
        return code;
    }

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.changePlayerAvatar", ChangeAvatar);
        on.Route("city.cityHandler.changePlayerName", ReplaceGivenName);
        on.Route("city.cityHandler.setSide", ChooseSide);
        on.Route("city.cityHandler.setCountryCode", SetFlag);
        on.ItemEffect("changeName", use => Rename(use.Player, use.Request));
        on.ItemEffect("changeSide", CrossOver);
    }

    private static void ChangeAvatar(Request request)
    {
        var id = request.Int("avatarId");
        // Accepts 100 to 112 and 201. 100 is stored as 106, so the profile never gets the older
        // number from here.
        Require(id is (>= OlderPortrait and <= LastNorthernPortrait) or SouthernPortrait);
        request.Player.Profile.AvatarId = id == OlderPortrait ? OlderPortraitsTwin : id;
    }

    private static void ReplaceGivenName(Request request)
    {
        // Works once: Rename accepts no name of the given form, so afterwards this check fails and
        // only the item is left.
        Require(GivenName().IsMatch(request.Player.Profile.Name), "ServerRenameNeedsItem");
        Rename(request.Player, request);
    }

    private static void Rename(Player player, Fields request)
    {
        var name = request.Text("name").Trim();
        Require(NameForm().IsMatch(name), "ServerNameMalformed");
        // A name that nobody bears counts as the player's own and passes the first test below; his
        // present name is then refused by the second.
        var bearer = player.World.FindSummary(name)?.Id ?? player.Id;
        Require(bearer == player.Id && name != player.Profile.Name && !GivenName().IsMatch(name), "ServerNameTaken");
        player.Profile.Name = name;
    }

    private static void ChooseSide(Request request)
    {
        Require(request.Player.Profile.Side == 0, "ServerSideChosen");
        request.Player.Profile.Side = request.Int("side", min: North, max: South);
    }

    private static void CrossOver(ItemUse use)
    {
        var profile = use.Player.Profile;
        // Without this check a side of 0 would become North, as everything but North does below.
        Require(profile.Side != 0, "ServerNoSideYet");
        profile.Side = profile.Side == North ? South : North;
    }

    private static void SetFlag(Request request) => request.Player.Profile.CountryCode = FlagOf(request);

    /// <summary>
    /// Three to twelve letters, digits, underscores or spaces, with no two spaces in a row. Rename
    /// trims first, so none stand at the ends.
    /// </summary>
    [GeneratedRegex(@"^(?!.*  )[\p{L}\p{Nd}_ ]{3,12}\z")]
    private static partial Regex NameForm();

    /// <summary>What new players are called, and so nobody may take.</summary>
    [GeneratedRegex(@"^(Heir|Lord)\d{4,}\z", RegexOptions.IgnoreCase)]
    private static partial Regex GivenName();

    [GeneratedRegex(@"^([A-Z]{2}|flag_[a-z]{3,11})\z")]
    private static partial Regex FlagForm();
}
