/// <summary>A player's castle on the map.</summary>
public class CastleCacheResource(JsonNode? details) : BuildingCacheResource(details)
{
    public bool HasShield { get; set; }
    public bool HasFire { get; set; }
    public bool HasSmoke { get; set; }
    public PlayerSide PlayerSide { get; set; }
    public int Kills { get; set; }
    public uint Power { get; set; }
    public string SkinId { get; set; } = "";
    public uint AvatarId { get; set; }
    /// <summary>
    /// The kingdom id sent with the castle; unlike most values here, it is not kept when a message
    /// leaves it out.
    /// </summary>
    public int FromKingdomId { get; set; }

    /// <summary>Pairs of kingdom id and wonder title id.</summary>
    public List<KeyValuePair<int, int>> TitleIds { get; set; } = [];

    public override void ConstructResource(JsonNode? details)
    {
        base.ConstructResource(details);
        // A castle's id is its owner's user id. The cast keeps the low 32 bits and wraps instead
        // of throwing.
        OwnerID = unchecked((int)ID);
        OwnerName = details.Text("name", OwnerName);
        FromKingdomId = details.Int("fromKingdomId");
        Power = details.UInt("power", Power);
        PlayerSide = (PlayerSide)details.Int("side", (int)PlayerSide);
        SkinId = details.Text("activeSkin", SkinId);
        AvatarId = details.UInt("avatarId", AvatarId);
        Kills = details.Int("kills", Kills);
        // The whole list is replaced, so titles missing from the message are gone.
        TitleIds = [.. details.GetValue("titles").ToIntMap()];
        // Here a null differs from an absent key: it clears the state.
        if (details is JsonObject members && members.ContainsKey("castleState"))
            SetState(details.Text("castleState"));
    }

    /// <summary>
    /// At most one of the three flags is set; a text that matches none clears them all. Outside the
    /// main game "shield" does so too, as the shield counts only there.
    /// </summary>
    private void SetState(string state)
    {
        HasShield = state == "shield" && GameManager.gameType == GameType.MainGame;
        HasFire = state == "fire";
        HasSmoke = state == "smoke";
    }
}
