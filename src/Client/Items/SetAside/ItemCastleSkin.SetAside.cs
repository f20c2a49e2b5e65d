/*
 * Two default skins match whatever their Ids; otherwise the Ids decide.
 */
namespace tovo.Items;

// What nothing calls now.
public sealed partial class ItemCastleSkin
{
    public bool IsAsItem(ItemCastleSkin other) =>
        IsDefaultSkin || other.IsDefaultSkin ? IsDefaultSkin == other.IsDefaultSkin : Id == other.Id;
}
