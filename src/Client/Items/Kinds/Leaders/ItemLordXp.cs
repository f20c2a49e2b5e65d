/*
 * Gives the lord experience, and limits one use to what the lord's missing experience calls for.
 */
namespace tovo.Items;

public sealed class ItemLordXp(JsonNode json) : ExperienceItem(json)
{
    public override long MostOfUse => NeededFor(Game.Instance.HeroHandler.MissingLordXp);

    public override ItemAction BagAction => ItemAction.None;
    protected override (string, string) Information => (GetTitle(), Localization.Get("LordXpItemWhere"));
    /// <summary>
    /// Once several heroes are enabled, the item stops being usable here.
    /// </summary>
    protected override bool IsUsable => !Game.Instance.MultipleHeroesEnabled;

    public override string DescribeUse(uint amount) =>
        WithQuantity("XpPointsAddedNotification", "{AMOUNT_XP_POINTS}", amount);
}
