namespace tovo.Map;

/// <summary>Lets the player stay in a foreign kingdom; home is then <see cref="OriginalKingdomId"/>.</summary>
public class KingdomPassData
{
    public bool IsActive { get; set; }
    public int OriginalKingdomId { get; set; }
    public DateTime ExpireAt { get; set; }
}
