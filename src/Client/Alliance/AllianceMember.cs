namespace tovo.Alliances;

/// <summary>A player as a row of a member list or leaderboard, or as the owner of a castle on the map.</summary>
public sealed class AllianceMember
{
    public AllianceMember() { }

    public AllianceMember(JsonNode? json)
        : this(
            json.Long("power"),
            json.Text("name"),
            json.Int("realK"),
            json.Int("displayedX"),
            json.Int("displayedY"),
            json.Text("allianceStatus"),
            json.Int("allianceId"),
            json.Int("side")
        )
    {
        Rank = json.UInt("rank");
        UserId = json.Int("user_id");
        AvatarId = json.Int("avatarId");
        LastSeen = json.Int("last_seen");
        CountryCode = json.Text("countryCode") is { Length: > 0 } code ? code : Alliance.NoCountry;
        GridPosition = KingdomsHandler.GetGridPositionFromRealKingdom(DisplayX, DisplayY, RealK);
    }

    /// <summary>A leaderboard row of an alliance.</summary>
    public AllianceMember(long value, string name) => (Value, Name) = (value, name);

    /// <summary>A leaderboard row of a player.</summary>
    public AllianceMember(
        long value,
        string name,
        int avatarId,
        int userId,
        uint rank,
        string countryCode,
        string allianceStatus,
        int allianceId,
        int side
    )
        : this(value, name, 0, 0, 0, allianceStatus, allianceId, side) =>
        (AvatarId, UserId, Rank, CountryCode) = (avatarId, userId, rank, countryCode);

    /// <summary>The owner of a castle picked on the map.</summary>
    public AllianceMember(
        long value,
        string name,
        int realK,
        int displayX,
        int displayY,
        string allianceStatus,
        int allianceId,
        int side
    )
        : this(value, name)
    {
        (RealK, DisplayX, DisplayY) = (realK, displayX, displayY);
        (AllianceStatus, AllianceId, Side) = (allianceStatus, allianceId, side);
    }

    /// <summary>What the row ranks by: power, or a leaderboard's score.</summary>
    public long Value { get; }
    public string Name { get; } = "";
    public uint Rank { get; }
    public int UserId { get; }
    public int AvatarId { get; }
    public int DisplayX { get; }
    public int DisplayY { get; }
    public int RealK { get; }

    /// <summary>No march leads to another kingdom.</summary>
    public bool IsInReach => RealK == Game.Instance.User.KingdomId;

    /// <summary>Whole days since the player was last online.</summary>
    public int LastSeen { get; }
    public bool IsHighlighted { get; set; }
    public Vector2 GridPosition { get; set; }
    public string CountryCode { get; set; } = "";
    public string AllianceStatus { get; set; } = "";
    public int AllianceId { get; set; }
    public int Side { get; set; }

    public Vector2 GetBottomLeftFogSquarePosition => GridPosition - Vector2.One;
    public Vector2 GetBottomRightFogSquarePosition => GridPosition - Vector2.UnitY;

    /// <summary>The castle is drawn once either tile in front of it is clear of fog.</summary>
    public bool IsVisible =>
        !MapHelper.UseFogOfWar
        || MapHelper.CheckFogOnGridPosition(GetBottomLeftFogSquarePosition)
        || MapHelper.CheckFogOnGridPosition(GetBottomRightFogSquarePosition);
}
