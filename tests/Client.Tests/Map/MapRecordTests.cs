/*
 * Builds the client's map records from small JSON payloads and checks what they report, above all
 * after an update that leaves fields out. Which fields survive such an update differs by record
 * and by field. Fog and season are shared static state, so the scenarios that need them set them
 * before reading a record.
 */
namespace Zund.Client.Tests.Map;

public class MapRecordTests
{
    [Scenario]
    public void ACastleKeepsItsStateUntilAnUpdateNamesIt()
    {
        // The id is 2^32 + 2 and OwnerID is 2, its low 32 bits. Cells are 8 tiles wide, so tile
        // (17, 9) lies in cell (2, 1). XX is the country code when none is sent.
        var castle = new CastleCacheResource(
            Json("{'id':4294967298,'x':17,'y':9,'level':5,'name':'Ada','allianceAcronym':'ABC','castleState':'shield'}")
        );
        Assert.Equal((2, new Vector2(2, 1), "XX"), (castle.OwnerID, castle.Cell, castle.CountryCode));
        Assert.Equal("<b><ABC></b> Ada", castle.GetDisplayName_RichText());

        // An empty update keeps the state and the name, but the level falls back to -1 and the
        // alliance tag disappears.
        castle.UpdateCacheResource(Json("{}"));
        Assert.Equal((true, -1, "Ada"), (castle.HasShield, castle.Level, castle.GetDisplayName_RichText()));

        // An explicit null ends the shield, unlike the missing key above.
        castle.UpdateCacheResource(Json("{'castleState':null}"));
        Assert.False(castle.HasShield);
    }

    [Scenario]
    public void AFreeFieldForgetsWhatAnUpdateOmitsButAnOccupiedOneDoesNot()
    {
        var free = new GatherPointCacheResource(Json("{'type':2,'quantity':90,'player':{'name':'Ada'}}"));
        var occupied = new GatheringCacheResource(Json("{'resourceType':2,'resourceLevel':3,'amountLeft':90}"));
        Assert.Equal(
            (new("Ada", -1), "<b>Wood</b> ", 3),
            (free.OutpostRuins, free.GetDisplayName_RichText(), occupied.Level)
        );

        // The same empty update goes to both: the free field drops to -1, null and a generic name,
        // while the occupied one keeps its 90 Wood.
        free.UpdateCacheResource(Json("{}"));
        occupied.UpdateCacheResource(Json("{}"));

        Assert.Equal(
            (-1, null, "Resources"),
            (free.ResourceQuantity, free.OutpostRuins, free.GetResourceName_Localized())
        );
        Assert.Equal((90, "Wood"), (occupied.AmountLeft, occupied.GetResourceName_Localized()));
    }

    [Scenario]
    public void EitherFogSquareInFrontUncoversAVillage()
    {
        MapHelper.UseFogOfWar = true;
        var village = new VillageCacheResource(Json("{'x':16,'y':16}"));
        Assert.False(village.IsVisible);

        // Uncovers the left square alone; the right one must stay fogged for the check below to
        // prove that one is enough.
        MapHelper.RevealFogSquare(village.BottomLeftSquareCellId, village.BottomLeftFogSquareIndex, false);

        Assert.Equal((true, false), (village.IsVisible, village.BottomRightSquareStatus));
    }

    [Scenario]
    public void EveryKindHasANameInEverySeason()
    {
        using var game = Play.From(Saves.NewPlayer).LoadConfig("""{"monsters": {"1": {"type": 1}}}""");
        var details = Json("{'level':1,'type':1,'allianceId':3,'allianceAcronym':'ABC'}");

        Assert.Equal("<ABC> Lost Temple", new WonderCacheResource(details).GetDisplayName_RichText());
        Assert.NotEmpty(new RuneCacheResource(details).GetResourceName_Localized());
        foreach (var season in Enum.GetValues<SpecialEventType>())
        {
            // Set before the records are built, so the season applies whether a name is chosen on
            // construction or on reading.
            GameManager.Instance.SpecialEventType = season;
            Assert.NotEmpty(new MonsterFortCacheResource(details).Name);
            Assert.NotEmpty(new MonsterCacheResource(details).Name);
        }
    }

    /// <summary>
    /// Lets payloads be written with single quotes. Every apostrophe is replaced, so a value cannot
    /// contain one.
    /// </summary>
    private static JsonNode Json(string text) => JsonNode.Parse(text.Replace('\'', '"'))!;
}
