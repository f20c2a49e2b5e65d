/*
 * Shows one shop category as a card with a picture and a caption. SetCategory fills the card, and
 * a tap climbs the node tree to the enclosing ShopWindowScript and hands it the stored category.
 */
using static tovo.City.ShopWindowScript;

namespace tovo.City;

/// <summary>A category's card in the offline editor's shop.</summary>
public sealed class CategoryItemScript : View
{
    private Label Name = null!;
    private Image Image = null!;
    private Category _category;

    /// <summary>
    /// Needs Name and Image, which Build assigns. A value outside the enum is still stored, but the
    /// caption and picture stay as they were.
    /// </summary>
    public void SetCategory(Category category)
    {
        _category = category;
        if (Enum.IsDefined(category))
            (Name.Text, Image.SpriteName) = ($"{category}", SpriteOf(category));
    }

    public void OnClick() => Node.GetInParents<ShopWindowScript>()?.OnClickCategory(_category);

    protected override Node Build() =>
        Theme
            .Card(
                Image = Theme.Icon(size: 190).Align(Align.Center),
                Name = Theme.Strong().FontSize(28).OneLine().Centered()
            )
            .Width(250)
            .OnClick(OnClick);

    /// <summary>
    /// A category without an arm of its own gets the builder's hut.
    /// </summary>
    private static string SpriteOf(Category category) =>
        category switch
        {
            Category.ARMY => "barracks_3",
            Category.DEFENCE => "watchtower_3",
            Category.RESOURCES => "farm_3",
            Category.TREASURE => "chest_open",
            Category.DECORATIONS => "tree_group_2",
            _ => "builders_hut_3",
        };
}
