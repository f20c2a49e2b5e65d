namespace tovo.Store;

/// <summary>One thing that a subscription gives, in its details and in its chest.</summary>
public sealed class UiAutoRenewableSubscriptionMoreDetailsRowItem : View
{
    private Image icon = null!;
    private Label prizeName = null!;
    private Label multiplierText = null!;

    /// <param name="multiplier">Null for no badge.</param>
    public static Node Of(string? icon, string name, string? multiplier = null) =>
        Node.With<UiAutoRenewableSubscriptionMoreDetailsRowItem>().Do(row => row.SetDailyItem(multiplier, name, icon));

    public static Node OfPerk(StoreProductDisplay perk) =>
        Of(Perks.GetPerkSpriteName(Perks.GetPerkType(perk.id)), perk.displayText);

    /// <summary>The one row that is no bonus is the gold that grows.</summary>
    public static Node OfBonus(int id, string name, string? multiplier = null) =>
        Of((id < 0 ? null : Bonuses.GetBonusImageDetails(id)?.imageName) ?? "gold_l", name, multiplier);

    public void SetDailyItem(string? multiplierValue, string name, string? sprite)
    {
        (icon.SpriteName, prizeName.Text) = (sprite, name);
        multiplierText.Hidden(multiplierValue == null).Text = multiplierValue;
    }

    protected override Node Build() =>
        Ui.Row(
            Theme.Gap,
            icon = Theme.Icon(size: 68).Named("Icon"),
            prizeName = Theme.Body().FontSize(30).Grow().Named("Label"),
            multiplierText = Theme.Strong().Named("Amount")
        );
}
