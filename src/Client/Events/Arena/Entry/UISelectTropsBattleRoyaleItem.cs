namespace tovo.Events;

/// <summary>One kind of arena troop, of which the player may take up to the whole allowance.</summary>
public sealed class UISelectTropsBattleRoyaleItem : UISelectMarchTroopsItem
{
    protected override string IconOf(Troop troop) => $"royale_troop_{troop.Tier}_{troop.Type}";
}
