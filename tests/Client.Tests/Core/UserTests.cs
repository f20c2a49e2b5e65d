/*
 * Builds User from small JSON documents and checks what it assumes for absent fields and what a
 * later UpdateUser keeps. The kingdom pass is set apart from the other data and handed back in on
 * a refresh, so it outlives the update.
 */
namespace Zund.Client.Tests.Core;

public class UserTests
{
    [Theory]
    [InlineData("{}", 101, false, true)]
    [InlineData("""{ "avatarId": 7, "allianceId": null }""", 101, false, true)]
    [InlineData("""{ "avatarId": 205, "allianceId": 0 }""", 205, false, false)]
    [InlineData("""{ "allianceId": 5 }""", 101, true, false)]
    public void AvatarAndAllianceHaveTheirDefaults(string json, uint avatar, bool inAlliance, bool neverInOne)
    {
        var user = new User(JsonNode.Parse(json));
        Assert.Equal((avatar, inAlliance, neverInOne), (user.AvatarID, user.IsInAlliance, user.NeverBeenInAlliance));
    }

    [Fact]
    public void ARefreshKeepsTheNameAndThePassButNotTheSideOrTitles()
    {
        var user = new User(JsonNode.Parse("""{ "name": "Ada", "side": 2, "k": 4, "titles": { "4": 9 } }"""));
        user.SetKingdomPass(JsonNode.Parse("""{ "fromKingdomId": 1, "expireAt": "2030-01-02T03:04:05.678Z" }"""));
        // An unreadable date does not undo the pass: the kingdom moves from 1 to 2 while the
        // earlier expiry stays.
        user.SetKingdomPass(JsonNode.Parse("""{ "fromKingdomId": 2, "expireAt": "soon" }"""));
        Assert.Equal([new(4, 9)], user.MyWonderTitles);

        user.UpdateUser(JsonNode.Parse("""{ "k": 4 }"""), user.KingdomPass);

        Assert.Equal(("Ada", PlayerSide.None, 2), (user.Name, user.PlayerSide, user.MyOrOriginalRealKingdom));
        Assert.Equal(new DateTime(2030, 1, 2, 3, 4, 5, 678), user.KingdomPass.ExpireAt);
        Assert.Empty(user.MyWonderTitles);

        // With an empty pass the real kingdom falls back to k, here 4.
        user.SetKingdomPass(new JsonObject());
        Assert.Equal(4, user.MyOrOriginalRealKingdom);
    }
}
