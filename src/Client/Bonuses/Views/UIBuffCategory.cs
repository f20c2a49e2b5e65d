namespace tovo.Boosts;

/// <summary>The header of a group in the bonus overview.</summary>
public sealed class UIBuffCategory : View
{
    private Label categoryLabel = null!;

    public void Set(string category) =>
        categoryLabel.Term =
            category == "Lord" && Game.Instance.MultipleHeroesEnabled ? "Commanders" : "BoostsMenu" + category;

    protected override Node Build() => Theme.Section(categoryLabel = Theme.Heading()).Margin(bottom: 6);
}
