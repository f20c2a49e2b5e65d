namespace tovo.Items;

/// <summary>A kind that building upgrades ask for; the player never uses one directly.</summary>
public abstract class RequirementItem(
    JsonNode json,
    string icon,
    string titleTerm,
    string descriptionTerm,
    string informationTerm
) : FixedItem(icon, titleTerm, descriptionTerm, json.UInt("amount"))
{
    public override bool CanUseMultiple => true;
    protected override Fillings Filling => Fillings.OnlyBought;
    protected override (string, string) Information => (base.GetTitle(), Localization.Get(informationTerm));
}
