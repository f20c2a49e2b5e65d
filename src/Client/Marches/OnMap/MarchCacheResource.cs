/*
 * Holds a march's record, read from the server's JSON, and turns its troops into the make-up of a
 * formation. MarchManager.AddMarch builds an instance from each message, and a March merges that
 * into a copy of its own through UpdateCache. Two counts run side by side: the soldiers as
 * reported, and the figures, which CheckTroops raises by those that are only there to be seen.
 * CheckTroops reads the march type, the country code and the troops, so it has to run after all
 * three are set.
 */
using Kind = tovo.Map.MapObjectsData.Type;

namespace tovo.Marches;

/// <summary>Anyone's march, as the map shows it.</summary>
public sealed partial class MarchCacheResource
{
    /// <summary>The troops without the figures that are only there to be seen.</summary>
    private int _soldiers;
    /// <summary>
    /// March.InitMarch compares this count between the old and the new record to decide whether the
    /// formation must be rebuilt.
    /// </summary>
    private int _troopsCount;
    private TroopsData? _troops = new();

    public MarchCacheResource() { }

    public MarchCacheResource(JsonNode? json)
    {
        TimeStamp = json.Text("updatedAt");
        UserName = json.Text("userName");
        ID = json.ULong("id");
        MarchType = (March.Type)json.Int("type");
        UserId = json.Int("userId");
        AllianceId = json.Int("userAllianceId");
        AllianceAcronym = json.Text("userAllianceAcronym");
        // Needs UserId and AllianceId, so it comes after both.
        Owner = OwnerOf(UserId, AllianceId);
        CoordInitMarch = json.Tile("xStart", "yStart", -1);
        CoordFinish = json.Tile("xFinish", "yFinish", -1);
        RealTime = json.Float("real_time");
        InitialTimeLeft = json.Float("time_left");

        // The details are JSON held as text inside the JSON, hence the second parse. When present
        // they supply the troops, under "amounts"; otherwise the record's own "troops" are used.
        // Assigning Troops counts the soldiers at that moment, before CheckTroops adds any figure.
        var details = json.Has("details") ? JsonReading.ParseObject(json.Text("details")) : null;
        Troops = TroopsData.Create(json.Has("details") ? details.GetValue("amounts") : json.GetValue("troops"));
        CommanderID = json.UInt("commanderId", details.UInt("commanderId"));
        CountryCode = json.Text("userCountryCode");
        // MarchManager.AddMarch ignores a record without time left if the march merely arrived; a
        // reason containing "cancel" gets it past that test, so that the march is taken down.
        ForceRemoveMapMarch = json.Text("reason").Contains("cancel");
        (TroopPower, InitialState) = (1, March.State.Moving);
        CheckTroops();
    }

    public ulong ID { get; set; }
    public March.Type MarchType { get; set; }
    public March.MarchOwner Owner { get; set; }
    public string UserName { get; set; } = "";
    public int UserId { get; set; }
    public int AllianceId { get; set; }
    public string AllianceAcronym { get; set; } = "";
    public string CountryCode { get; set; } = "";
    public uint CommanderID { get; set; }
    public Vector2 CoordInitMarch { get; set; }
    public Vector2 CoordFinish { get; set; }

    /// <summary>The seconds left when the record came.</summary>
    public float InitialTimeLeft { get; set; }

    /// <summary>The whole march's seconds; never 0.</summary>
    public float RealTime
    {
        get;
        // Zero and negative values become 1: 0 is stored as 1, while 42.5 stays 42.5.
        set => field = value > 0 ? value : 1;
    } = 1;

    /// <summary>The server's mark of this version of the record.</summary>
    public string TimeStamp { get; set; } = "";
    public float TroopPower { get; set; }
    public March.State InitialState { get; set; } = March.State.Idle;

    /// <summary>Take it off the map at once. The server says so of every march that moves no more.</summary>
    public bool ForceRemoveMapMarch { get; set; }

    public TroopsData? Troops
    {
        get => _troops;
        set => (_troops, _soldiers) = (value, value?.totalTroopsCount.Value ?? 0);
    }

    /// <summary>With the figures that <see cref="CheckTroops"/> adds, until a battle sets it.</summary>
    public int TroopsCount
    {
        get => _troopsCount;
        // Overwrites both counts but leaves the troops themselves alone, so setting 0 makes an
        // ordinary march count as defeated.
        set => _troopsCount = _soldiers = value;
    }

    public bool IsTradeTypeMarch => MarchType.IsTrading();
    public bool IsScoutTypeMarch => MarchType.IsScouting();
    public bool HasFlagCarier => CountryCode != "" && !IsScoutTypeMarch;
    /// <summary>
    /// Goes by the soldiers, because CheckTroops never leaves the figures at 0. Scouts and traders
    /// are exempt, since they can travel without soldiers.
    /// </summary>
    public bool IsDefeated => _soldiers == 0 && !IsScoutTypeMarch && !IsTradeTypeMarch;

    /// <summary>
    /// The user is tested first, so an own march is not taken for an ally's. Without the test for a
    /// positive alliance, two players who both have alliance 0 would pass as allies; they come out
    /// as Enemy.
    /// </summary>
    public static March.MarchOwner OwnerOf(int userId, int allianceId) =>
        userId == Game.Instance.User.Id ? March.MarchOwner.User
        : allianceId > 0 && allianceId == Game.Instance.User.AllianceId ? March.MarchOwner.Alliance
        : March.MarchOwner.Enemy;

    /// <summary>Takes over a newer record, and keeps what that leaves out.</summary>
    public void UpdateCache(MarchCacheResource? newCache)
    {
        if (newCache == null)
            return;
        (ID, TimeStamp, Owner) = (newCache.ID, newCache.TimeStamp, newCache.Owner);
        (AllianceId, AllianceAcronym) = (newCache.AllianceId, newCache.AllianceAcronym);
        (CoordInitMarch, CoordFinish) = (newCache.CoordInitMarch, newCache.CoordFinish);
        (RealTime, InitialTimeLeft) = (newCache.RealTime, newCache.InitialTimeLeft);
        // From here on a blank value (empty text, type None, an ID of 0 or less) keeps what was
        // known, whereas the fields above are replaced whatever they hold.
        UserName = newCache.UserName != "" ? newCache.UserName : UserName;
        MarchType = newCache.MarchType != March.Type.None ? newCache.MarchType : MarchType;
        UserId = newCache.UserId > 0 ? newCache.UserId : UserId;
        CountryCode = newCache.CountryCode != "" ? newCache.CountryCode : CountryCode;
        // Tests the type merged just above, so a record that has become a scout's loses the
        // commander it had.
        if (IsScoutTypeMarch)
            CommanderID = 0;
        else if (newCache.CommanderID != 0)
            CommanderID = newCache.CommanderID;
        // Copies the fields directly. The Troops setter would count the figures already added to
        // the newer record as soldiers.
        if (newCache.Troops != null)
            (_troops, _soldiers) = (newCache._troops, newCache._soldiers);
        CheckTroops();
    }

    /// <summary>Adds the flag carrier or the scout, and sees to it that there is at least one figure.</summary>
    public void CheckTroops()
    {
        var troops = _troops ??= new();
        // The same troops pass through here again after UpdateCache, and the test for the type
        // keeps a second flag carrier out.
        if (HasFlagCarier && !troops.HasTroopType((uint)Kind.FlagCarrier))
            troops.AddTroop(1, (uint)Kind.FlagCarrier, 1);
        if (IsScoutTypeMarch)
            troops.AddTroop(1, (uint)Kind.Scout, 1);
        // Comes after the flag carrier and the scout, as either already makes the total more than
        // 0. A trader's march with no troops and no country code gets one infantry figure: figures
        // 1, soldiers 0.
        if (troops.totalTroopsCount.Value == 0)
            troops.AddTroop(1, (uint)Kind.Infantry, 1);
        _troopsCount = troops.totalTroopsCount.Value;
    }

    public MarchCreator.MarchComposition GetGroupComposition()
    {
        // Matches missing troops as well as an empty total; after it Troops is not null, which the
        // result below relies on.
        if (Troops is not { totalTroopsCount.Value: not 0 })
            CheckTroops();
        // X is the number of rows and Y the figures in a full one. An attack with a total of 2000
        // gives 4 figures and so 2 columns; with three entries in troopsPerType it has 3 rows,
        // hence rows 3 and armySize 2.
        var size = TroopsCount < 2 ? Vector2.One : MarchManager.GetMarchSize(MarchType, Troops);
        return new()
        {
            troops = Troops!,
            rows = (int)size.X,
            armySize = (int)size.Y,
            countryCode = CountryCode,
            addTrader = IsTradeTypeMarch,
        };
    }

    /// <summary>
    /// The acronym stands in angle brackets, which are escaped so that they are shown and not read
    /// as markup.
    /// </summary>
    public string GetDisplayName_RichText() =>
        AllianceAcronym == "" ? UserName : $"<b>{Markup.Escape($"<{AllianceAcronym}>")}</b> {UserName}";

    /// <summary>An enemy's strength is hidden.</summary>
    public string GetTroopCount() =>
        Owner == March.MarchOwner.Enemy ? "?????"
        : Troops == null ? "141,421"
        : Utils.FormatNumber(_soldiers);
}
