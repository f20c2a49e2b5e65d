/*
 * Shows one kind of troops as icon, name and count, on a background whose opacity tells
 * neighbouring rows apart. Build lays the parts out, and Set fills them in.
 */
namespace tovo.Alliances;

/// <summary>One kind of troops that stands in the embassy.</summary>
public sealed class UITroopReinforcementListing : View
{
    public Image troopIcon { get; } = Theme.Icon(size: 110);
    public Label troopName { get; } = Theme.Strong().OneLine().Grow();
    public Label troopAmount { get; } = Theme.Heading().OneLine();
    public Image background { get; } = Ui.Box(Palette.Cream, 16).Cover();

    public void Set(int tier, int type, long count, bool isShaded)
    {
        Node.Name = $"{count}";
        // Tier 2 and type 3 give "troop_tier_2_3".
        troopIcon.SpriteName = $"troop_tier_{tier}_{type}";
        troopName.Text = TroopTypes.GetNameFromTierAndType(tier, type);
        troopAmount.Text = Utils.FormatNumber(count);
        // Set for both cases, so that a row filled again does not keep its former shade.
        background.Opacity(isShaded ? 0.6f : 0);
    }

    protected override Node Build() => Ui.Row(Theme.Gap, background, troopIcon, troopName, troopAmount).Pad(24, 6);
}
