/*
 * Holds the player's profile and fills it from JSON, both on construction and through UpdateUser.
 * Power, avatar, side and country live in reactive properties, and the plain properties of those
 * names read and write through them, so observers see either kind of change. The kingdom pass is
 * filled separately by SetKingdomPass, and decides which kingdom counts as home.
 */
namespace tovo.Core;

/// <summary>The player's own profile, built anew at each log-in.</summary>
public partial class User
{
    public const uint FirstAvatar = 101;

    // An avatar id carries its side in its hundreds.
    private const uint AvatarsPerSide = 100;

    /// <summary>
    /// Property initialisers have run by now, so the fallbacks in UpdateUser find their empty
    /// defaults.
    /// </summary>
    public User(JsonNode? data) => UpdateUser(data);

    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public int X { get; set; }
    public int Y { get; set; }
    /// <summary>
    /// A position in the whole world, as KingdomsHandler takes it, if X and Y are world
    /// coordinates.
    /// </summary>
    public Vector2 GridPosition => new(X, Y);
    public int KingdomId { get; private set; }

    /// <summary>0 outside an alliance.</summary>
    public int AllianceId { get; private set; }
    public int AllianceRank { get; private set; }
    public string AllianceAcronym { get; private set; } = "";
    /// <summary>
    /// Differs from being outside an alliance now: it is true only when the data has no allianceId
    /// at all.
    /// </summary>
    public bool NeverBeenInAlliance { get; private set; }
    public string Source { get; set; } = "";
    public DateTime CreatedAt { get; set; }
    public KingdomPassData KingdomPass { get; set; } = new();

    /// <summary>Pairs of kingdom id and title id.</summary>
    public List<KeyValuePair<int, int>> MyWonderTitles { get; set; } = [];

    public ReactiveProperty<ulong> PowerProperty { get; } = new();
    public ReactiveProperty<uint> AvatarProperty { get; } = new();
    public ReactiveProperty<PlayerSide> PlayerSideProperty { get; } = new();
    public ReactiveProperty<string> CountryCodeProperty { get; } = new("");

    public ulong Power
    {
        get => PowerProperty.Value;
        set => PowerProperty.Value = value;
    }

    public uint AvatarID
    {
        get => AvatarProperty.Value;
        set => AvatarProperty.Value = value;
    }

    public PlayerSide PlayerSide
    {
        get => PlayerSideProperty.Value;
        set => PlayerSideProperty.Value = value;
    }

    public string CountryCode
    {
        get => CountryCodeProperty.Value;
        set => CountryCodeProperty.Value = value;
    }

    public bool IsInAlliance => AllianceId != 0;
    public int DisplayKingdomId => KingdomsHandler.GetDisplayKingdomId(KingdomId);
    /// <summary>
    /// With an active pass, KingdomId is the kingdom visited and the pass holds the home one;
    /// without it, KingdomId is home.
    /// </summary>
    public int MyOrOriginalRealKingdom => KingdomPass.IsActive ? KingdomPass.OriginalKingdomId : KingdomId;
    public int MyOrOriginalDisplayKingdom => KingdomsHandler.GetDisplayKingdomId(MyOrOriginalRealKingdom);

    /// <summary>
    /// Pads the id to three digits: 7 gives "avatar_007", or "007" without the prefix. It does not
    /// check that the sprite exists; FindAvatarSprite does.
    /// </summary>
    public static string GetAvatarSpriteNameFromID(uint id, bool withPrefix) =>
        withPrefix ? $"avatar_{id:000}" : $"{id:000}";

    /// <summary>The same, or a stranger's picture for who has chosen none.</summary>
    public static string FindAvatarSprite(uint id, bool withPrefix) =>
        GetAvatarSpriteNameFromID(id, withPrefix) is var name && Sprites.TryGet(name, out _) ? name : "0";

    public string GetAvatarSpriteName() => GetAvatarSpriteNameFromID(AvatarID, true);

    public string GetAvatarIcon() => "0_advisor_circle";

    /// <summary>
    /// Starts with a blank, inactive pass. To keep the current one through an update, hand it to
    /// the other overload.
    /// </summary>
    public void UpdateUser(JsonNode? data) => UpdateUser(data, new KingdomPassData());

    public void UpdateUser(JsonNode? data, KingdomPassData existingKingdomPass)
    {
        // Holds the caller's object itself, so a later SetKingdomPass changes it for the caller
        // too.
        KingdomPass = existingKingdomPass;
        Id = data.Int("id");
        X = data.Int("x");
        Y = data.Int("y");
        Power = (ulong)data.Long("power");
        KingdomId = data.Int("k");
        CountryCode = data.Text("countryCode");
        AllianceAcronym = data.Text("allianceAcronym");
        AllianceRank = data.Int("allianceRank");
        // Name, Source and CreatedAt keep their present values when the data lacks them, so a
        // partial profile does not blank them.
        Name = data.Text("name", Name);
        PlayerSide = (PlayerSide)data.Int("side");
        // Lifts lower ids to the first avatar: 0 becomes 101, while 205 stays.
        AvatarID = Math.Max(FirstAvatar, data.UInt("avatarId"));
        AllianceId = data.Int("allianceId");
        NeverBeenInAlliance = !data.Has("allianceId");
        Source = data.Text("source", Source);
        CreatedAt = Utils.GetDateValue(data.GetValue("createdAt")) ?? CreatedAt;
        SetWonderTitles(data.GetValue("titles"));
    }

    /// <summary>
    /// Replaces the whole list, so titles missing from the new data are gone.
    /// </summary>
    public void SetWonderTitles(JsonNode? titles) => MyWonderTitles = [.. titles.ToIntMap()];

    public void SetKingdomPass(JsonNode? data)
    {
        // The presence of fromKingdomId alone marks a pass as active. Without it the old kingdom
        // and expiry stay in place, so check IsActive before reading them.
        KingdomPass.IsActive = data.Has("fromKingdomId");
        if (!KingdomPass.IsActive)
            return;
        KingdomPass.OriginalKingdomId = data.Int("fromKingdomId");
        KingdomPass.ExpireAt = Utils.GetDateValue(data.GetValue("expireAt")) ?? KingdomPass.ExpireAt;
    }
}
