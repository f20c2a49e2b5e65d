/*
 * Shows one kind of item as a card and, on a click, adds it to the city, records it in the
 * editor's store, moves the camera to it and closes the shop. SetSubCategory must come before the
 * click, as it decides what is placed.
 */
namespace tovo.City;

/// <summary>An entry of the offline editor's shop, which places its item in the city.</summary>
public sealed class SubCategoryItemScript : View
{
    private Label _name = null!;
    private Image _image = null!;
    private ShopWindowScript.SubCategory _subCategory;

    public void SetSubCategory(ShopWindowScript.SubCategory value)
    {
        _subCategory = value;
        // A kind without an item leaves the label and picture as they were.
        if (EditorItems.All.TryGetValue(value, out var item))
            (_name.Term, _image.SpriteName) = (item.Label, item.Picture);
    }

    public void OnClick()
    {
        var id = EditorItems.IdOf(_subCategory);
        // Store and camera need the new view, so both are skipped when the city returns none.
        if (CityManager.instance?.AddItem(id, immediate: true, ownedItem: true, force: true) is { } view)
        {
            DataBaseManager.instance?.UpdateItemData(view);
            CameraManager.instance.FocusItem(view.GetCenterPosition());
        }
        // The shop closes whether or not anything was placed.
        Node.GetInParents<ShopWindowScript>()?.Close();
    }

    protected override Node Build() =>
        Theme
            .Card(BuildingPicture.Framed(out _image, 198), _name = Theme.Strong().FontSize(28).Centered().Height(52))
            .Width(250)
            .OnClick(OnClick);
}
