namespace tovo.Map;

/// <summary>The real id fixes where a kingdom lies in the world; players only ever see the display id.</summary>
public record KingdomData(int RealKingdomID, int DisplayKingdomID, string Name)
{
    public override string ToString() =>
        $"[KingdomData] realKId: {RealKingdomID}, displayKId: {DisplayKingdomID}, name: {Name}";
}
