namespace tovo.Items;

public sealed class ItemLordXp(JsonNode json) : ExperienceItem(json)
{
    public override bool IsOfUse => Game.Instance.HeroHandler.CanLordRise;

    protected override bool IsUsable => !Game.Instance.MultipleHeroesEnabled;

    public override void AfterUseItem(Item item, uint amount, Response response) =>
        UINotification.Instance.ShowReceived(
            WithQuantity("XpPointsAddedNotification", "{AMOUNT_XP_POINTS}", amount),
            GetIconSpriteName()
        );
}
