namespace tovo.Items;

public sealed class ItemStamina(JsonNode json) : PointsItem(json.UInt("amount"))
{
    protected override Fillings Filling => Fillings.OnlyBought;

    public override string GetIconSpriteName() => "stamina";
}
