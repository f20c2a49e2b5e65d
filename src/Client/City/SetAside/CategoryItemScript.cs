/*
 * Shows one category with its name and the picture of an emblem item, and passes the stored
 * category to the enclosing shop window on a click.
 */
using static tovo.City.ShopWindowScript;

namespace tovo.City;

/// <summary>A category's card in the offline editor's shop.</summary>
public sealed class CategoryItemScript : View
{
    private Label Name = null!;
    private Image Image = null!;
    private Category _category;

    public void SetCategory(Category category)
    {
        _category = category;
        // A value outside the enum leaves the name and picture unchanged, though a click still
        // passes it on.
        if (Enum.IsDefined(category))
            (Name.Term, Image.SpriteName) = ($"{category}", EditorItems.All[EmblemOf(category)].Picture);
    }

    /// <summary>
    /// Outside a shop window the click does nothing.
    /// </summary>
    public void OnClick() => Node.GetInParents<ShopWindowScript>()?.OnClickCategory(_category);

    protected override Node Build() =>
        Theme
            .Card(BuildingPicture.Framed(out Image, 198), Name = Theme.Strong().FontSize(28).OneLine().Centered())
            .Width(250)
            .OnClick(OnClick);

    private static SubCategory EmblemOf(Category category) =>
        category switch
        {
            Category.ARMY => SubCategory.BARRACK,
            Category.DEFENCE => SubCategory.CANNON,
            Category.RESOURCES => SubCategory.GOLD_STORAGE,
            Category.TREASURE => SubCategory.GEMS,
            Category.DECORATIONS => SubCategory.TREE3,
            _ => SubCategory.TOWN_CENTER,
        };
}
