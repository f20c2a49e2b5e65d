/*
 * Shows one shop entry and, when tapped, adds its item to the city and records it in the editor's
 * store. Both the picture and the item id come from EditorItems.
 */
namespace tovo.City;

/// <summary>An entry of the offline editor's shop, which places its item in the city.</summary>
public sealed class SubCategoryItemScript : View
{
    private Label _name = null!;
    private Image _image = null!;
    private ShopWindowScript.SubCategory _subCategory;

    /// <summary>
    /// Underscores become spaces in the caption, so GOLD_MINE reads "GOLD MINE".
    /// </summary>
    public void SetSubCategory(ShopWindowScript.SubCategory value)
    {
        _subCategory = value;
        if (EditorItems.SpriteOf(value) is { } sprite)
            (_name.Text, _image.SpriteName) = ($"{value}".Replace('_', ' '), sprite);
    }

    public void OnClick()
    {
        var id = EditorItems.IdOf(_subCategory);
        // An unknown kind has id 0, and nothing is placed if CityItems has no such item. The store
        // is updated only when AddItem returns a view; the shop closes either way.
        if (CityItems.GetItem(id) != null && CityManager.instance?.AddItem(id, true, true, true) is { } view)
            DataBaseManager.instance?.UpdateItemData(view);
        Node.GetInParents<ShopWindowScript>()?.Close();
    }

    protected override Node Build() =>
        Theme
            .Card(
                BuildingPicture.Framed(out _image, 198),
                _name = Theme.Strong().FontSize(28).OneLine().Shrink(0.6f).Centered()
            )
            .Width(250)
            .OnClick(OnClick);
}
